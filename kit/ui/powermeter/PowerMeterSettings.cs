namespace Modules.UiKit;

/// <summary>What the strength tester gives: money for the first strike, and things for the two that cost a film.</summary>
public interface IPowerMeterSettings : IAdvertisedScreenSettings, IRewardedScreenSettings
{
    Reward CurrencyReward { get; }

    /// <summary>Lists of the rewards pool from which the second (0) and the third strike (1) draw.</summary>
    Func<int, string[]> GetRewardPoolListsSlot { get; }

    /// <summary>Money for the second (1) or the third strike (2), where there is nothing to draw.</summary>
    Func<int, Reward> GetRewardForSlot { get; }

    Action? OnScreenHide { get; }

    /// <summary>Gives the player his prize. Called when the strike lands.</summary>
    Action<Reward>? OnRewardGet { get; }

    Func<int> GetMoney { get; }
}

public class PowerMeterSettings : IPowerMeterSettings
{
    public string Placement { get; set; } = "PowerMeterReward";
    public bool ShouldSkipReservedReward { get; set; }
    public bool ShouldReserveReward { get; set; } = true;
    public required Reward CurrencyReward { get; set; }
    public Func<int, string[]> GetRewardPoolListsSlot { get; set; } = static _ => [];
    public required Func<int, Reward> GetRewardForSlot { get; set; }
    public Action? OnScreenHide { get; set; }
    public Action<Reward>? OnRewardGet { get; set; }
    public Func<int> GetMoney { get; set; } = static () => 0;
}

/// <summary>The prizes of the three strikes.</summary>
internal static class PowerMeterRewards
{
    private const string RewardsPoolSlot1 = "power_meter_1";
    private const string RewardsPoolSlot2 = "power_meter_2";

    /// <summary>A single thing is always the prize of the last strike.</summary>
    public static IReadOnlyList<Reward> Draw(IPowerMeterSettings settings)
    {
        var first = Draw(settings, RewardsPoolSlot1, 0);
        var second = Draw(settings, RewardsPoolSlot2, 1);
        return first is not null && second is not null
            ? [settings.CurrencyReward, first, second]
            : [settings.CurrencyReward, settings.GetRewardForSlot(1), first ?? second ?? settings.GetRewardForSlot(2)];
    }

    private static Reward? Draw(IPowerMeterSettings settings, string meta, int slot) =>
        Reward.CreateFromPool(meta, settings.GetRewardPoolListsSlot(slot), settings.ShouldSkipReservedReward, settings.ShouldReserveReward);
}
