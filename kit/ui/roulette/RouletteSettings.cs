namespace Modules.UiKit;

/// <summary>How a game sets up the wheel, and where its prizes go.</summary>
public interface IRouletteSettings : IAdvertisedScreenSettings
{
    /// <summary>One for each slot; only their weights count.</summary>
    List<RouletteRewardContainer> RouletteRewardContainers { get; }

    /// <summary>From one free spin to the next.</summary>
    TimeSpan RouletteUpdateInterval { get; }

    /// <summary>Lists of the rewards pool from which a slot with things draws. The first of these slots is 0.</summary>
    Func<int, string[]> GetRewardPoolListsSlot { get; }

    /// <summary>Of a slot with money, or of one whose lists have nothing left.</summary>
    Func<int, Reward> GetRewardForSlot { get; }

    Func<int> GetCurrency { get; }

    /// <summary>Gives the player what he has won. Called as soon as the slot is drawn: nobody loses a prize by closing the window while the wheel turns.</summary>
    Action<Reward>? OnRewardClaimed { get; }

    Action? OnScreenHide { get; }

    /// <summary>The first spins end where <see cref="GetRewardOrder"/> says.</summary>
    bool IsRewardOrderReserved { get; }

    /// <summary>Is shown the wheel, and answers places on it.</summary>
    Func<List<Reward>, List<int>>? GetRewardOrder { get; }
}

public sealed class RouletteSettings : IRouletteSettings
{
    public string Placement { get; } = "RouletteReward";

    public List<RouletteRewardContainer> RouletteRewardContainers { get; set; } = [];
    public TimeSpan RouletteUpdateInterval { get; set; }
    public Func<int, string[]> GetRewardPoolListsSlot { get; set; } = static _ => [];
    public required Func<int, Reward> GetRewardForSlot { get; set; }
    public Func<int> GetCurrency { get; set; } = static () => 0;
    public Action<Reward>? OnRewardClaimed { get; set; }
    public Action? OnScreenHide { get; set; }
    public bool IsRewardOrderReserved { get; set; }
    public Func<List<Reward>, List<int>>? GetRewardOrder { get; set; }
}
