using Modules.General;

namespace Modules.Notification;

/// <summary>One showing of a reminder.</summary>
/// <param name="Time">Local time.</param>
public sealed record ScheduledNotification(int Id, string Channel, string Title, string Text, DateTime Time, string SmallIcon, string LargeIcon);

/// <summary>
/// The desktop's service for reminders. Nothing runs here while the game does not, so nobody shows them: they stand in this list,
/// which outlives the program among the player's preferences, and each one is told in the log.
/// </summary>
public static class ScheduledNotifications
{
    private const string Key = "scheduled_notifications";

    private static List<ScheduledNotification>? all;
    private static int lastId;

    static ScheduledNotifications() => Runtime.AlsoReset(static () => (all, lastId) = (null, 0));

    public static IReadOnlyList<ScheduledNotification> All => Stored;

    private static List<ScheduledNotification> Stored
    {
        get
        {
            if (all is null)
            {
                all = [.. (CustomPrefs.GetObjectValue<List<ScheduledNotification?>>(Key) ?? []).OfType<ScheduledNotification>()];
                lastId = all.Select(static one => one.Id).DefaultIfEmpty().Max();
            }
            return all;
        }
    }

    public static void RegisterChannel(string id, string name, string description) => CustomDebug.Log($"Reminders have the channel {id}, \"{name}\": {description}");

    /// <summary>Answers a number that no other one has had in this run: callers keep those of reminders that are gone.</summary>
    public static int Add(string channel, string title, string text, DateTime time, string smallIcon, string largeIcon)
    {
        Stored.Add(new ScheduledNotification(++lastId, channel, title, text, time, smallIcon, largeIcon));
        Save();
        CustomDebug.Log(FormattableString.Invariant($"Reminder {lastId} for {time:yyyy-MM-dd HH:mm}: {title} {text}"));
        return lastId;
    }

    public static void Cancel(int id)
    {
        if (Stored.RemoveAll(one => one.Id == id) > 0)
            Save();
    }

    public static void CancelAll()
    {
        if (Stored.Count == 0)
            return;
        Stored.Clear();
        Save();
    }

    private static void Save() => CustomPrefs.SetObjectValue(Key, Stored);
}
