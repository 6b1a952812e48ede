namespace Modules.UiKit;

/// <summary>Shows and hides screens and popups by their keys, and covers the picture while they change.</summary>
public interface IUiManager
{
    UiScreenManager ScreenManager { get; }

    UiPopupManager PopupManager { get; }

    Camera UiCamera { get; }

    /// <summary>The screen with this key; where there is none, the popup.</summary>
    void Show(string type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents);

    /// <summary>Only what is open can be hidden; else nobody is called.</summary>
    void Hide(string type, Action? hideCallback, Action? hiddenCallback);

    /// <summary>Covers the picture.</summary>
    void FadeIn(Action? callback);

    void FadeOut(Action? callback);

    /// <param name="inCallback">While the picture is covered: change here what lies below.</param>
    void FadeInOut(Action? inCallback, Action? outCallback);
}
