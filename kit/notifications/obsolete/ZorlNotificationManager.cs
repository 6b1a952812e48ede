/*
 * Passes reminders to an older native library, with a common look taken from
 * ZorlNotificationSettings. Init copies the icon names and colours into static fields and calls
 * the library's own init; scheduling then adds them to each reminder, so Init has to come first.
 * Cancelling works by key and takes all reminders that share it.
 */
using Modules.General;

namespace Modules.Notification.Obsolete;

/// <summary>How reminders of the older library look.</summary>
public sealed class ZorlNotificationSettings : ScriptableSingleton<ZorlNotificationSettings>
{
    /// <summary>
    /// Only the texture's name goes to the native side; without a texture that name is null.
    /// </summary>
    [Authored] private Texture? notificationIconTexture;
    [Authored] private Texture? viewIconTexture;
    [Authored] private Texture? viewBackgroundTexture;
    [Authored] private Color titleColor = Color.Black;
    [Authored] private Color descriptionColor = Color.Black;

    public Texture? NotificationIconTexture => notificationIconTexture;

    public Texture? ViewIconTexture => viewIconTexture;

    public Texture? ViewBackgroundTexture => viewBackgroundTexture;

    public ColorBytes TitleColor => (ColorBytes)titleColor;

    public ColorBytes DescriptionColor => (ColorBytes)descriptionColor;
}

/// <summary>Leaves reminders to the makers' older native library. New code takes <see cref="INotificationManager"/>.</summary>
public sealed class ZorlNotificationManager
{
    /// <summary>
    /// Null and 0 until Init has run, and a reminder scheduled before that is sent with those.
    /// </summary>
    private static string? notificationIconTextureName;
    private static string? viewIconTextureName;
    private static string? viewBackgroundTextureName;
    private static int titleColor;
    private static int descriptionColor;

    static ZorlNotificationManager() =>
        Runtime.AlsoReset(static () =>
        {
            notificationIconTextureName = viewIconTextureName = viewBackgroundTextureName = null;
            titleColor = descriptionColor = 0;
        });

    /// <summary>A static class could not name its native one.</summary>
    private ZorlNotificationManager() { }

    public static void Init()
    {
        // Settings are read here alone, so a later change to them shows only after another Init.
        var settings = ZorlNotificationSettings.Instance;
        notificationIconTextureName = settings.NotificationIconTexture?.Name;
        viewIconTextureName = settings.ViewIconTexture?.Name;
        viewBackgroundTextureName = settings.ViewBackgroundTexture?.Name;
        (titleColor, descriptionColor) = (settings.TitleColor.ToInt(), settings.DescriptionColor.ToInt());
        Call("ZorlNotificationInit");
    }

    /// <summary>
    /// No drawing class can be named this way; it is sent as null.
    /// </summary>
    public static void ScheduleLocalNotification(string notificationKey, string notificationId, string title, string description, DateTime fireDate, int daysRepeat) =>
        ScheduleLocalNotification(
            new NotificationData { Key = notificationKey, Id = notificationId, Title = title, Description = description, FireDate = fireDate, DaysRepeat = daysRepeat }
        );

    /// <summary>
    /// The native method takes its arguments by position, so their order must stay. Nothing is
    /// checked here: incomplete data goes out as it is.
    /// </summary>
    public static void ScheduleLocalNotification(NotificationData data) =>
        Call(
            "ZorlNotificationScheduleLocalNotification",
            data.Key,
            data.Id,
            notificationIconTextureName,
            viewIconTextureName,
            viewBackgroundTextureName,
            data.Title,
            titleColor,
            data.Description,
            descriptionColor,
            $"{data.FireDate:G}",
            data.DaysRepeat,
            data.CustomViewFactoryClassName
        );

    /// <summary>
    /// One reminder can be cancelled alone only if it was given a key of its own.
    /// </summary>
    public static void CancelAllLocalNotification(string notificationKey) => Call("ZorlNotificationCancelAllLocalNotificationWithKey", notificationKey);

    private static void Call(string method, params object?[] arguments) => ZorlAndroidJavaSingletone<ZorlNotificationManager>.CallStatic(method, arguments);
}
