namespace Modules.Notification.Obsolete;

/// <summary>The desktop's older library of reminders: nothing appears on the player's desktop, and a developer can read what would.</summary>
internal sealed class NativeOlderNotifications
{
    public Dictionary<(string Key, string Id), string> Scheduled { get; } = [];

    public void ZorlNotificationInit() { }

    public void ZorlNotificationScheduleLocalNotification(
        string key,
        string id,
        string? icon,
        string? viewIcon,
        string? viewBackground,
        string title,
        int titleColor,
        string? description,
        int descriptionColor,
        string fireDate,
        int daysRepeat,
        string? viewFactory
    ) => Scheduled[(key, id)] = $"{fireDate}, {daysRepeat} times: {title}. {description}";

    public void ZorlNotificationCancelAllLocalNotificationWithKey(string key)
    {
        foreach (var reminder in Scheduled.Keys.Where(one => one.Key == key).ToList())
            Scheduled.Remove(reminder);
    }
}
