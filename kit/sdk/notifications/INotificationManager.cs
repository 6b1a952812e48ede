namespace Modules.General;

/// <summary>A reminder that the system shows while the game does not run.</summary>
/// <param name="notificationId">The caller's own key.</param>
/// <param name="fireDate">Local time of the first showing.</param>
/// <param name="notificationShowCount">On how many days in a row it comes.</param>
/// <param name="notificationTitle">The game's name where it is empty.</param>
public record struct NotificationData(
    string notificationId,
    string notificationText,
    DateTime fireDate,
    int notificationShowCount,
    string? notificationTitle = null,
    string? intentData = null
);

/// <summary>Keeps reminders and gives them to the system when the player leaves.</summary>
public interface INotificationManager
{
    bool AreNotificationsEnabled { get; set; }

    /// <summary>For each reminder the system's numbers of its showings.</summary>
    IReadOnlyDictionary<string, List<string>> RegisteredNotificationsIdentifiers { get; }

    void Initialize();

    /// <summary>False where it was refused: its time is past, too far away, or taken.</summary>
    bool RegisterLocalNotification(NotificationData notificationData);

    void UnregisterLocalNotification(string notificationId);

    void ClearAllNotifications();
}
