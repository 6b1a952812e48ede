using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Opens the settings over whatever is seen. The menu's own button goes through the flow, which keeps the menu waiting.</summary>
public sealed class SettingsButton : Component
{
    [Authored] private Button settingsButton;

    protected override void Enabled() => settingsButton.Clicked += Open;

    protected override void Disabled() => settingsButton.Clicked -= Open;

    private static void Open() => UiManager.Instance?.PopupManager.Show<UiPopup>(UiPopupType.Settings, null, null);
}
