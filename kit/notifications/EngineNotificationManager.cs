/*
 * Passes reminders on to ScheduledNotifications with the channel and icons from the settings, and
 * turns its whole-number ids into text and back for the callers.
 */
using System.Globalization;

namespace Modules.Notification;

/// <summary>Hands single reminders to the system, which knows them by numbers.</summary>
public static class EngineNotificationManager
{
    public static void Initialize(Action? onCompleteCallback)
    {
        ScheduledNotifications.RegisterChannel(
            EngineNotificationSettings.ChannelId,
            EngineNotificationSettings.ChannelName,
            EngineNotificationSettings.ChannelDescription
        );
        onCompleteCallback?.Invoke();
    }

    /// <summary>Answers the system's number.</summary>
    public static string ScheduleLocalNotification(string title, string text, DateTime fireDate)
    {
        var settings = EngineNotificationSettings.Instance;
        int id = ScheduledNotifications.Add(EngineNotificationSettings.ChannelId, title, text, fireDate, settings.SmallIconName, settings.LargeIconName);
        // Written and parsed with the same culture, so that ClearNotification reads back the same
        // number.
        return id.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// A text that is no number becomes 0, which matches nothing because Add counts up from 1.
    /// </summary>
    public static void ClearNotification(string identifier) =>
        ScheduledNotifications.Cancel(int.TryParse(identifier, CultureInfo.InvariantCulture, out int id) ? id : 0);

    public static void ClearAllNotifications() => ScheduledNotifications.CancelAll();

    /// <summary>No permission is needed.</summary>
    public static Task SendAuthorizationRequest() => Task.CompletedTask;
}
