using Modules.General;

namespace Modules.Analytics;

/// <summary>Reports sessions, and who comes back on the days after the first.</summary>
public static class CommonGameAnalyticsTracker
{
    private const string FirstLaunchKey = "first_launch";
    private const int FirstDayRetentionHoursOffset = 4;
    private const long NoDay = -1;

    private static readonly long[] retentionsDays = [1, 2];

    /// <summary>The first session begins with the program.</summary>
    private static double sessionStartTimeInSeconds;

    static CommonGameAnalyticsTracker() => Runtime.AlsoReset(static () => sessionStartTimeInSeconds = 0);

    public static DateTime FirstLaunchDate
    {
        get => StoredObject.FindMoment(FirstLaunchKey);
        set => CustomPrefs.SetDateTime(FirstLaunchKey, value, isSaveImmediately: true);
    }

    /// <summary>Counted by the calendar, but whoever plays past midnight has not come back.</summary>
    public static long CurrentRetentionDay
    {
        get
        {
            var (first, now) = (FirstLaunchDate, Time.LocalNow);
            if (first == DateTime.MinValue || (now - first).TotalHours < FirstDayRetentionHoursOffset)
                return NoDay;
            long day = (now - first.Date).Days;
            return retentionsDays.Contains(day) ? day : NoDay;
        }
    }

    public static void Initialize()
    {
        TrySendRetentionEvent();
        CommonEvents.SendSessionStart();
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += Application_OnEnteredBackground;
    }

    public static void TrySendRetentionEvent()
    {
        long day = CurrentRetentionDay;
        string name = RetentionEventName(day);
        if (day != NoDay && IsRetentionEventAvailable(name))
        {
            Services.AnalyticsManager?.SendEvent(name);
            SaveRetentionEvent(name);
        }
        else if (FirstLaunchDate == DateTime.MinValue)
        {
            FirstLaunchDate = Time.LocalNow;
        }
    }

    public static string RetentionEventName(long day) => $"retention_{day}";

    public static bool IsRetentionEventAvailable(string eventName) => !CustomPrefs.GetBool(eventName);

    public static void SaveRetentionEvent(string eventName) => CustomPrefs.SetBool(eventName, true);

    private static void Application_OnEnteredBackground(bool isEnteredBackground)
    {
        if (isEnteredBackground)
        {
            CommonEvents.SendSessionFinish((int)(Time.UnscaledNow - sessionStartTimeInSeconds));
            return;
        }
        sessionStartTimeInSeconds = Time.UnscaledNow;
        CommonEvents.SendSessionStart();
    }
}
