namespace Modules.UiKit;

/// <summary>What is in a room full of chests, and which keys open them.</summary>
public interface IChestRoomSettings : IRewardedScreenSettings
{
    /// <summary>What is in eight of the nine chests. They come out in any order.</summary>
    List<Reward> CurrencyRewards { get; }

    /// <summary>Lists of the rewards pool from which the best prize is drawn. A game may name others each time it is asked.</summary>
    string[] RewardsPoolLists { get; }

    /// <summary>Whichever chest is opened as that one, counted from 0, has the best prize.</summary>
    int BestPrizeOpenIndex { get; }

    /// <summary>The best prize where the lists have nothing left.</summary>
    Func<Reward> GetCurrencyForBestReward { get; }

    Func<int> GetMoney { get; }

    Func<int> GetKeys { get; }

    /// <summary>A chest costs one: -1.</summary>
    Action<int> AddKeys { get; }

    /// <summary>Gives the player a prize. Called as soon as he has chosen a chest.</summary>
    Action<Reward>? OnClaimedCallback { get; }

    Action? OnScreenHide { get; }
}

public sealed class ChestRoomSettings : IChestRoomSettings
{
    public bool ShouldSkipReservedReward { get; set; } = true;
    public bool ShouldReserveReward { get; set; } = true;
    public List<Reward> CurrencyRewards { get; set; } = [];
    public string[] RewardsPoolLists { get; set; } = [];
    public int BestPrizeOpenIndex { get; set; }
    public required Func<Reward> GetCurrencyForBestReward { get; set; }
    public Func<int> GetMoney { get; set; } = static () => 0;
    public Func<int> GetKeys { get; set; } = static () => 0;
    public Action<int> AddKeys { get; set; } = static _ => { };
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action? OnScreenHide { get; set; }
}
