using Modules.General;

namespace Modules.Notification;

// When a reminder may come.
public sealed partial class NotificationManager
{
    private const int MinNotificationHour = 10;
    private const int MaxNotificationHour = 22;
    private const int HoursInDay = 24;

    public int minHoursBetweenNotifications = 1;

    /// <summary>Those that are taken.</summary>
    private readonly List<DateTime> notificationDates = [];

    /// <summary>All showings for which there is room, each looked at when the one before it has been taken.</summary>
    private IEnumerable<DateTime> DaysOf(NotificationData notification)
    {
        for (int i = 0; i < notification.notificationShowCount; i++)
        {
            var day = notification.fireDate.AddDays(i);
            if (CanRegisterNotificationForDate(day, notification.notificationId))
                yield return day;
        }
    }

    /// <summary>What would come at night comes in the morning after it.</summary>
    private DateTime VerifyDate(DateTime time)
    {
        if (time.Hour is >= MinNotificationHour and < MaxNotificationHour)
            return time;
        time = time.AddHours(MinNotificationHour - time.Hour + (time.Hour >= MaxNotificationHour ? HoursInDay : 0));
        var free = time;
        var sameDay = notificationDates.FindAll(one => (one.Day, one.Month) == (time.Day, time.Month));
        return FindEmptyHour(sameDay, ref free) && free.Hour < MaxNotificationHour ? free : time;
    }

    /// <summary>Moves later until it is far enough from all others. False where the day is over before.</summary>
    private bool FindEmptyHour(List<DateTime> taken, ref DateTime time)
    {
        bool isFound = true;
        foreach (var other in taken)
        {
            if (!IsTooClose(time, other))
                continue;
            time = time.AddHours(minHoursBetweenNotifications);
            if (other.Day != time.Day)
                return false;
            isFound = FindEmptyHour(taken, ref time);
        }
        return isFound;
    }

    private bool CanRegisterNotificationForDate(DateTime time, string notificationId)
    {
        var now = Time.LocalNow;
        if (time <= now)
            CustomDebug.LogWarning($"Notification date {time} is less than {now}, notification {notificationId} won't be set!");
        else if (time >= now.AddYears(1))
            CustomDebug.LogError($"Notification date is to big, notification {notificationId} won't be set!");
        else if (notificationDates.Exists(other => IsTooClose(time, other)))
            CustomDebug.LogError($"Time between notifications less, then minimal, notification {notificationId} won't be set!");
        else
            return true;
        return false;
    }

    private bool IsTooClose(DateTime one, DateTime other) => (one - other).Duration() < TimeSpan.FromHours(minHoursBetweenNotifications);
}
