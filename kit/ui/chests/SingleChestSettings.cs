namespace Modules.UiKit;

/// <summary>What is in a chest that comes alone, and where it goes.</summary>
public interface ISingleChestSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    /// <summary>The prize is shown once more in the popup that everybody shares.</summary>
    bool ShouldUseUnlockPopup { get; }

    /// <summary>Lists of the rewards pool from which the prize is drawn. A game may name others each time it is asked.</summary>
    string[] RewardPoolLists { get; }

    /// <summary>What the chest calls its prize; nothing for the prize's own name.</summary>
    string? GiftName { get; }

    /// <summary>The prize where the lists have nothing left.</summary>
    Func<Reward> GetCurrencyForReward { get; }

    /// <summary>Gives the player his prize. Called as soon as he has paid: nobody loses it by closing the window while the chest opens.</summary>
    Action<Reward>? OnClaimedCallback { get; }

    /// <summary>Is told whether the player has won the prize.</summary>
    Action<bool>? OnScreenHide { get; }

    /// <summary>The lid moves.</summary>
    Action? OnGiftOpenStart { get; }
}

public sealed class SingleChestSettings : ISingleChestSettings
{
    public string Placement { get; } = "SingleChestReward";

    public bool ShouldSkipReservedReward { get; set; }
    public bool ShouldReserveReward { get; set; } = true;
    public bool ShouldUseUnlockPopup { get; set; }
    public string[] RewardPoolLists { get; set; } = [];
    public string? GiftName { get; set; }
    public required Func<Reward> GetCurrencyForReward { get; set; }
    public Action<Reward>? OnClaimedCallback { get; set; }
    public Action<bool>? OnScreenHide { get; set; }
    public Action? OnGiftOpenStart { get; set; }
}
