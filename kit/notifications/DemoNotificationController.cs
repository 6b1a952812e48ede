/*
 * Wires four buttons to the notification manager, where each fixed test id can be registered once
 * until the clear button frees it.
 */
using Modules.General;

namespace Modules.Notification;

/// <summary>Four buttons with which reminders are tried by hand.</summary>
public sealed class DemoNotificationController : Component
{
    private const string TestText = "Test notification text";

    [Authored] private Button sendMinuteNotificationButton;
    [Authored] private Button sendHourNotificationButton;
    [Authored] private Button sendRepeatableMinuteNotificationButton;
    [Authored] private Button clearNotificationsButton;

    private static INotificationManager Manager => NotificationManager.Instance;

    protected override void Started()
    {
        Manager.Initialize();
        // At 23:00 this asks for 23:01, and the manager moves it to 10:01 the next morning.
        sendMinuteNotificationButton.Clicked += static () => Register("testId0", TimeSpan.FromMinutes(1), 1);
        // With the first button pressed at 12:00:00 and this one at 12:00:30, the times are
        // 12:01:00 and 13:00:30, less than the default hour apart, so this one is refused.
        sendHourNotificationButton.Clicked += static () => Register("testId1", TimeSpan.FromHours(1), 1);
        sendRepeatableMinuteNotificationButton.Clicked += static () => Register("testId2", TimeSpan.FromMinutes(1), 7);
        clearNotificationsButton.Clicked += static () => Manager.ClearAllNotifications();
    }

    private static void Register(string id, TimeSpan delay, int days) =>
        Manager.RegisterLocalNotification(new NotificationData(id, TestText, Time.LocalNow + delay, days));
}
