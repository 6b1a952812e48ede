using Kvor.Services;
using Modules.General;

namespace Kvor.Gui;

// For popups of this kind alone: the interface's own settings ask for themselves, and nobody is interrupted twice.

/// <summary>Asks for an interruption when the settings open. Remote tests allow it; without one it never comes.</summary>
public sealed class InterstitialOnOpenSettingsPresenter : Component
{
    protected override void Enabled() => PopupBase.OnShowPopup += Popup_OnShow;

    protected override void Disabled() => PopupBase.OnShowPopup -= Popup_OnShow;

    private static void Popup_OnShow(PopupType type)
    {
        if (type == PopupType.Settings)
            KitServices.AdvertisingManager?.TryShowAdByModule(AdModule.Interstitial, AdPlacementType.SettingsOpen);
    }
}

/// <summary>The same when they close.</summary>
public sealed class InterstitialOnCloseSettingsPresenter : Component
{
    protected override void Enabled() => PopupBase.OnClosePopup += Popup_OnClose;

    protected override void Disabled() => PopupBase.OnClosePopup -= Popup_OnClose;

    private static void Popup_OnClose(PopupType type)
    {
        if (type == PopupType.Settings)
            KitServices.AdvertisingManager?.TryShowAdByModule(AdModule.Interstitial, AdPlacementType.SettingsClose);
    }
}
