using Modules.General;
using Modules.Notification;

namespace Tests.Kit;

/// <summary>When reminders come, and when they do not.</summary>
public sealed class NotificationManagerTest : EngineTest
{
    private readonly NotificationManager manager = new();

    public NotificationManagerTest()
    {
        Time.Calendar = new Clock("2030-05-06 12:00");
        manager.Initialize();
    }

    /// <summary>The second one of each line is asked for when the first has its place.</summary>
    [Theory]
    [InlineData("07 07:30", "07 10:30")]
    [InlineData("07 21:59", "07 21:59")]
    [InlineData("07 22:00", "08 10:00")]
    [InlineData("07 23:15", "08 10:15")]
    [InlineData("07 10:00, 07 08:00", "07 10:00, 07 11:00")]
    [InlineData("07 10:00, 07 10:30", "07 10:00")]
    [InlineData("07 10:00, 07 11:00, 07 08:20", "07 10:00, 07 11:00, 07 12:20")]
    [InlineData("06 11:59", "")]
    public void A_reminder_comes_by_day_and_an_hour_from_all_others(string wanted, string expected)
    {
        int number = 0;
        foreach (string time in wanted.Split(", "))
            manager.RegisterLocalNotification(Reminder($"{number++}", time));
        Leave();
        Assert.Equal(expected, string.Join(", ", ScheduledNotifications.All.Select(static one => one.Time.ToString("dd HH:mm"))));
        TakeErrors();
    }

    [Fact]
    public void Reminders_wait_with_the_system_only_while_the_player_is_away()
    {
        Assert.True(manager.RegisterLocalNotification(Reminder("week", "07 12:00") with { notificationShowCount = 3 }));
        Assert.True(manager.RegisterLocalNotification(Reminder("titled", "08 15:00") with { notificationTitle = "Come back!" }));
        Assert.False(manager.RegisterLocalNotification(Reminder("week", "12 12:00")));
        Assert.False(manager.RegisterLocalNotification(Reminder("never", "12 12:00") with { notificationShowCount = 0 }));
        Assert.False(manager.RegisterLocalNotification(Reminder("in years", "12 12:00") with { fireDate = new DateTime(2032, 1, 1, 12, 0, 0) }));
        Assert.Equal(2, TakeErrors().Count);
        Assert.Empty(ScheduledNotifications.All);
        Leave();
        Assert.Equal(["Skarnel", "Skarnel", "Skarnel", "Come back!"], ScheduledNotifications.All.Select(static one => one.Title));
        Return();
        Assert.Empty(ScheduledNotifications.All);

        // Numbers of an earlier absence must not take away what came later.
        Leave();
        Assert.Equal(6, manager.RegisteredNotificationsIdentifiers["week"].Count);
        manager.UnregisterLocalNotification("titled");
        Assert.Equal(3, ScheduledNotifications.All.Count);
        Return();
        manager.AreNotificationsEnabled = false;
        Leave();
        Assert.Empty(ScheduledNotifications.All);
        Assert.False(CustomPrefs.GetBool("are_notifications_enabled", true));
    }

    private static NotificationData Reminder(string id, string time) =>
        new(id, "We miss you", DateTime.Parse($"2030-05-{time[..2]} {time[3..]}"), notificationShowCount: 1);

    private static void Leave() => Move(true);

    private static void Return() => Move(false);

    private static void Move(bool isAway)
    {
        Application.ReportBackground(isAway);
        Frame();
    }
}
