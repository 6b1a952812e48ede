/*
 * Holds reminders in memory while the game is in front and hands them to EngineNotificationManager
 * when it goes to the background. Initialize must run first, since it subscribes to that switch.
 * RegisterLocalNotification moves the date out of the night, takes the showings that fit and files
 * the reminder under its id; each departure works out the showings anew, and each return withdraws
 * them from the system. DaysOf checks each showing against the times already taken in
 * notificationDates.
 */
using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.Notification;

/// <summary>
/// Keeps the game's reminders, and gives them to the system only while the player is away. None comes at night, or close behind another.
/// </summary>
[InitQueueService(6, typeof(INotificationManager))]
public sealed partial class NotificationManager : INotificationManager, IInitializableService
{
    private const string AreNotificationsEnabledKey = "are_notifications_enabled";

    private static INotificationManager? instance;

    private readonly List<NotificationData> registeredNotifications = [];
    /// <summary>
    /// Reminder id to the system's numbers. The list is empty from registration until the game
    /// first goes to the background.
    /// </summary>
    private readonly Dictionary<string, List<string>> registeredNotificationsIdentifiers = [];
    private bool areNotificationsEnabled = true;
    private Action? onCompleteCallback;

    static NotificationManager() => Runtime.AlsoReset(static () => instance = null);

    public static INotificationManager Instance => instance ??= new NotificationManager();

    public bool AreNotificationsEnabled
    {
        get => areNotificationsEnabled;
        // Takes effect at the next switch to the background; what is registered is kept while
        // reminders are off.
        set
        {
            if (value == areNotificationsEnabled)
                return;
            areNotificationsEnabled = value;
            CustomPrefs.SetBool(AreNotificationsEnabledKey, value);
        }
    }

    public IReadOnlyDictionary<string, List<string>> RegisteredNotificationsIdentifiers => registeredNotificationsIdentifiers;

    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        onCompleteCallback = onComplete;
        Initialize();
    }

    public void Initialize()
    {
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += Application_OnEnteredBackground;
        areNotificationsEnabled = CustomPrefs.GetBool(AreNotificationsEnabledKey, true);
        // Taken out before use, so that a later Initialize does not report completion a second
        // time.
        var callback = onCompleteCallback;
        onCompleteCallback = null;
        if (areNotificationsEnabled)
        {
            EngineNotificationManager.Initialize(callback);
            ClearAllNotifications();
        }
        else
        {
            callback?.Invoke();
        }
    }

    public bool RegisterLocalNotification(NotificationData notificationData)
    {
        string id = notificationData.notificationId;
        var fire = VerifyDate(notificationData.fireDate);
        if (registeredNotificationsIdentifiers.ContainsKey(id))
        {
            CustomDebug.LogError($"Notification id already exists, notification {id} won't be set!");
            return false;
        }
        bool isAnyDayTaken = false;
        // DaysOf is lazy: adding each day inside the loop lets it check the next showing against
        // this one.
        foreach (var day in DaysOf(notificationData with { fireDate = fire }))
        {
            notificationDates.Add(day);
            isAnyDayTaken = true;
        }
        // No showing fitted, so the id stays free for another try.
        if (!isAnyDayTaken)
            return false;
        registeredNotificationsIdentifiers.Add(id, []);
        registeredNotifications.Add(notificationData with { fireDate = fire });
        return true;
    }

    public void UnregisterLocalNotification(string notificationId)
    {
        if (registeredNotificationsIdentifiers.Remove(notificationId, out var identifiers))
            identifiers.ForEach(EngineNotificationManager.ClearNotification);
        foreach (var gone in registeredNotifications.FindAll(one => one.notificationId == notificationId))
        {
            registeredNotifications.Remove(gone);
            notificationDates.Remove(gone.fireDate);
        }
    }

    public void ClearAllNotifications()
    {
        notificationDates.Clear();
        registeredNotifications.Clear();
        registeredNotificationsIdentifiers.Clear();
        EngineNotificationManager.ClearAllNotifications();
    }

    private void Application_OnEnteredBackground(bool isEnteredBackground)
    {
        EngineNotificationManager.ClearAllNotifications();
        // The dates of registration must go, or each reminder would find its own time already
        // taken, at a distance of zero, and be refused.
        notificationDates.Clear();
        if (isEnteredBackground && areNotificationsEnabled)
            registeredNotifications.ForEach(ScheduleLocalNotification);
    }

    private void ScheduleLocalNotification(NotificationData notificationData)
    {
        string title = string.IsNullOrEmpty(notificationData.notificationTitle) ? Application.ProductName : notificationData.notificationTitle;
        // Showings already past drop out here: registered for Monday 12:00 over 7 days, a reminder
        // still has 4 left when the player leaves on Wednesday at 13:00.
        foreach (var day in DaysOf(notificationData))
        {
            string id = EngineNotificationManager.ScheduleLocalNotification(title, notificationData.notificationText, day);
            registeredNotificationsIdentifiers[notificationData.notificationId].Add(id);
            notificationDates.Add(day);
        }
    }
}
