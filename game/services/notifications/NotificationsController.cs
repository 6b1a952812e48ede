/*
 * Schedules local notifications when the application goes to the background and cancels them when
 * it comes back. Initialize must run first, as it subscribes to that change; each round then picks
 * random texts, registers them and remembers them in a list, from which the cancelling takes its
 * ids.
 */
using Modules.General;

namespace Kvor.Services;

/// <summary>Invites the player back: one day after they left, and once more a day later.</summary>
public sealed class NotificationsController
{
    /// <summary>
    /// Also the number of texts taken per round, so it must not exceed the number of entries in the
    /// list below.
    /// </summary>
    private const int daysCount = 2;

    private readonly List<NotificationInfo> notifications =
    [
        new("New client!", "💁 Waiting for your help!"),
        new("New cute pet!", "🦄 Get it now!"),
        new("New cool hero!", "😎 Get it now!"),
        new("New town decoration!", "🏠 Build now!"),
        new("Rob the Bank!", "😎 Get a ton of coins!"),
        new("Fish needs water!", "🐟 Help! Now!"),
        new("Leakage!!!", "🌊 Help! Now!"),
        new("New cool prizes!", "🎁 Get it now!"),
        new("Let's Play!", "😀 Have QUICK FUN!"),
    ];

    private readonly List<NotificationData> notificationsData = [];

    private static INotificationManager? Manager => KitServices.NotificationManager;

    public void Initialize()
    {
        // Call Initialize once: a second call would subscribe again, and each departure would
        // register everything twice.
        ZorlApplicationStateRegister.OnApplicationEnteredBackground += OnApplicationEnteredBackground;
        if (Manager is { } manager)
        {
            manager.AreNotificationsEnabled = true;
            manager.Initialize();
        }
        UnregisterLocalNotifications();
    }

    public void OnApplicationEnteredBackground(bool isEnteredBackground)
    {
        if (isEnteredBackground)
            RegisterLocalNotifications();
        else
            UnregisterLocalNotifications();
    }

    public void RegisterLocalNotifications()
    {
        // Taking the first entries of a shuffled list gives a random choice in which no entry
        // comes twice in a round.
        notifications.Shuffle();
        for (int i = 0; i < daysCount; i++)
        {
            var (title, text) = notifications[i];
            // Left on Monday at 18:00, the player gets id0 on Tuesday and id1 on Wednesday, both
            // at 18:00 local time.
            var notification = new NotificationData(
                notificationId: $"id{i}",
                notificationText: text,
                fireDate: Time.LocalNow.AddDays(i + 1),
                notificationShowCount: 1,
                notificationTitle: title
            );
            notificationsData.Add(notification);
            Manager?.RegisterLocalNotification(notification);
        }
    }

    public void UnregisterLocalNotifications()
    {
        foreach (var notification in notificationsData)
            Manager?.UnregisterLocalNotification(notification.notificationId);
        // Forgets the cancelled ones, so that the next round starts with an empty list.
        notificationsData.Clear();
    }

    public readonly record struct NotificationInfo(string Title, string Text);
}
