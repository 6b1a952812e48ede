using Kvor.Services;
using Modules.General;

namespace Tests.Game;

public sealed class NotificationsTest : EngineTest
{
    [Fact]
    public void Two_reminders_wait_while_the_player_is_away()
    {
        var manager = new Reminders();
        Services.CreateServiceSingleton<INotificationManager, Reminders>(manager);
        new NotificationsController().Initialize();
        Assert.True(manager.AreNotificationsEnabled);

        Application.ReportBackground(true);
        Frame();
        Assert.Equal(["id0", "id1"], manager.Waiting.Select(static one => one.notificationId));
        Assert.Equal([1, 2], manager.Waiting.Select(static one => (int)Math.Round((one.fireDate - Time.LocalNow).TotalDays)));
        Assert.NotEqual(manager.Waiting[0].notificationText, manager.Waiting[1].notificationText);

        Application.ReportBackground(false);
        Frame();
        Assert.Empty(manager.Waiting);
    }

    private sealed class Reminders : INotificationManager
    {
        public List<NotificationData> Waiting { get; } = [];
        public bool AreNotificationsEnabled { get; set; }
        public IReadOnlyDictionary<string, List<string>> RegisteredNotificationsIdentifiers => new Dictionary<string, List<string>>();

        public void Initialize() { }

        public bool RegisterLocalNotification(NotificationData notificationData)
        {
            Waiting.Add(notificationData);
            return true;
        }

        public void UnregisterLocalNotification(string notificationId) => Waiting.RemoveAll(one => one.notificationId == notificationId);

        public void ClearAllNotifications() => Waiting.Clear();
    }
}
