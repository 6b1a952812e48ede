using Kvor.Services;

namespace Kvor.Gui;

/// <summary>A popup outside the interface's own order. Whoever wants to know hears when one comes and goes.</summary>
public class PopupBase : Component
{
    [Authored] private Button[] closeButtons = [];
    [Authored] private PopupType popupType;

    static PopupBase() => Runtime.AlsoReset(static () => (OnShowPopup, OnClosePopup) = (null, null));

    public static event Action<PopupType>? OnShowPopup;

    public static event Action<PopupType>? OnClosePopup;

    public PopupType PopupType
    {
        get => popupType;
        set => popupType = value;
    }

    protected override void Enabled()
    {
        foreach (var button in closeButtons)
            button.Clicked += CloseButton_OnClick;
    }

    protected override void Disabled()
    {
        foreach (var button in closeButtons)
            button.Clicked -= CloseButton_OnClick;
    }

    protected override void Started() => OnShowPopup.Raise(PopupType);

    protected override void Destroyed() => OnClosePopup.Raise(PopupType);

    /// <summary>Each popup leaves in its own way.</summary>
    protected virtual void CloseButton_OnClick() { }
}
