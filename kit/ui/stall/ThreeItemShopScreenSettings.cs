namespace Modules.UiKit;

/// <summary>What lies on a stall with three cards, what it costs, and where it goes.</summary>
public interface IThreeItemShopScreenSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    /// <summary>One for each card; only their prices count.</summary>
    ThreeItemShopRewardInfo[] RewardInfos { get; }

    /// <summary>Where the stall is put up.</summary>
    Transform? Root { get; }

    /// <summary>What the player cannot pay costs him a film instead.</summary>
    bool CanUseAdsButtonAgainstInactive { get; }

    /// <summary>Lists of the rewards pool from which a card draws. A visit begins with the last card, and ends with the first, 0.</summary>
    Func<int, string[]> GetRewardsPoolListsSlot { get; }

    /// <summary>Money for a card whose lists have nothing left.</summary>
    Func<int, Reward> GetRewardForSlot { get; }

    Func<int> GetMoney { get; }

    Action<int> SpendMoney { get; }

    /// <summary>Gives the player what he has paid for.</summary>
    Action<Reward>? OnOpen { get; }

    Action? OnClose { get; }
}

public sealed class ThreeItemShopScreenSettings : IThreeItemShopScreenSettings
{
    public string Placement { get; set; } = "ThreeItemShopReward";
    public bool ShouldSkipReservedReward { get; set; } = true;
    public bool ShouldReserveReward { get; set; } = true;
    public ThreeItemShopRewardInfo[] RewardInfos { get; set; } = [new(0), new(0), new(0)];
    public Transform? Root { get; set; }
    public bool CanUseAdsButtonAgainstInactive { get; set; }
    public Func<int, string[]> GetRewardsPoolListsSlot { get; set; } = static _ => [];
    public required Func<int, Reward> GetRewardForSlot { get; set; }
    public Func<int> GetMoney { get; set; } = static () => 0;
    public Action<int> SpendMoney { get; set; } = static _ => { };
    public Action<Reward>? OnOpen { get; set; }
    public Action? OnClose { get; set; }
}
