using System.Globalization;
using Modules.General;

namespace Modules.UiKit;

/// <summary>When the wheel may be spun for free, as it is stored.</summary>
public static class RouletteService
{
    /// <summary>Whoever comes back after so many days begins anew. So does a player whose clock was so far ahead at the last visit.</summary>
    public const int DaysToUpdateRouletteTimer = 7;

    private const string TimeKey = "roulette_time";
    private const string FreeSpinKey = "roulette_free_spin";
    private const string UpdateRewardsKey = "should_update_rewards";
    private const string SpinsCountKey = "spins_count";
    private const string SpinsOrderKey = "spins_order";

    /// <summary>A new beginning brings a free spin and new prizes.</summary>
    public static DateTime RouletteStartTime
    {
        get => StoredObject.FindMoment(TimeKey);
        set
        {
            CustomPrefs.SetDateTime(TimeKey, value);
            ShouldUpdateRewards = true;
            IsFreeSpinAvailable = true;
        }
    }

    public static bool IsFreeSpinAvailable
    {
        get => CustomPrefs.GetBool(FreeSpinKey);
        set => CustomPrefs.SetBool(FreeSpinKey, value);
    }

    public static bool ShouldUpdateRewards
    {
        get => CustomPrefs.GetBool(UpdateRewardsKey);
        set => CustomPrefs.SetBool(UpdateRewardsKey, value);
    }

    /// <summary>All that were ever made.</summary>
    public static int SpinsCount
    {
        get => CustomPrefs.GetInt(SpinsCountKey);
        set => CustomPrefs.SetInt(SpinsCountKey, value);
    }

    /// <summary>Where the first spins end, as places on the wheel.</summary>
    public static List<int> SpinsOrder
    {
        get => CustomPrefs.GetObjectValue<List<int>>(SpinsOrderKey) ?? [];
        set => CustomPrefs.SetObjectValue(SpinsOrderKey, value);
    }

    /// <summary>To the next free spin, by the player's own clock.</summary>
    public static TimeSpan TimeLeft(TimeSpan interval) => RouletteStartTime + interval - Time.LocalNow;

    public static bool IsRouletteAvailable(TimeSpan interval) => TimeLeft(interval) <= TimeSpan.Zero;

    /// <summary>Never with the settings of another screen.</summary>
    public static bool IsRouletteAvailable(IScreenSettings? settings) => settings is IRouletteSettings roulette && IsRouletteAvailable(roulette.RouletteUpdateInterval);

    /// <summary>Goes on by whole intervals, so that the next free spin comes when it would have come anyway.</summary>
    public static void UpdateTimerStartTime(TimeSpan interval)
    {
        var elapsed = Time.LocalNow - RouletteStartTime;
        if (Math.Abs(elapsed.Days) >= DaysToUpdateRouletteTimer || interval <= TimeSpan.Zero)
            RouletteStartTime = Time.LocalNow;
        else if (elapsed >= interval)
            RouletteStartTime += Math.Floor(elapsed / interval) * interval;
    }
}

public static class RouletteUtil
{
    /// <summary>Whoever listens to it hears nothing where it is so already.</summary>
    public static void SetObjectActive(SceneObject thing, bool isActive) => thing.IsActive = isActive;

    /// <param name="mask">For hours, of which there may be more than 24, minutes and seconds.</param>
    public static string ToTotalHHMMSS(TimeSpan span, string mask)
    {
        if (span < TimeSpan.Zero)
            span = TimeSpan.Zero;
        return string.Format(CultureInfo.InvariantCulture, mask, (int)span.TotalHours, span.Minutes, span.Seconds);
    }
}
