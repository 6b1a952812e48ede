/*
 * Gathers the channel texts and icon names that EngineNotificationManager reads when it registers
 * the channel and schedules a reminder.
 */
using Modules.General;

namespace Modules.Notification;

/// <summary>How a reminder looks where the system shows it.</summary>
public sealed class EngineNotificationSettings : ScriptableSingleton<EngineNotificationSettings>
{
    /// <summary>
    /// Used both for registering the channel and for each reminder, so the two stay in agreement.
    /// </summary>
    public const string ChannelId = "default_channel";
    public const string ChannelName = "Application Notifications";
    public const string ChannelDescription = "All application android notifications";

    [Authored] private string smallIconName = "app_icon_small";
    [Authored] private string largeIconName = "app_icon_large";
    [Authored] private bool showInForeground = true;

    public string SmallIconName => smallIconName;

    public string LargeIconName => largeIconName;

    public bool ShowInForeground => showInForeground;
}
