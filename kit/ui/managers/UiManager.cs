using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IUiManager"/>
[InitQueueService(23, typeof(IUiManager))]
public sealed class UiManager : Component, IUiManager
{
    [Authored]
    private Camera uiCamera;

    [Authored]
    private UiScreenManager screenManager;

    [Authored]
    private UiPopupManager popupManager;

    [Authored]
    private FadeComponent fadeComponent;

    private ISoundManager? soundManager;

    static UiManager() => Runtime.AlsoReset(static () => Instance = null);

    /// <summary>The one that was created last.</summary>
    public static UiManager? Instance { get; private set; }

    public UiScreenManager ScreenManager => screenManager;

    public UiPopupManager PopupManager => popupManager;

    public Camera UiCamera => uiCamera;

    public IAdvertisingManager? UiAdvertisingInfo { get; set; }

    public ISoundManager? SoundManager => soundManager ??= Services.GetService<ISoundManager>();

    public void Show(string type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
    {
        if (screenManager.ContainsItem(type))
            screenManager.Show<UiScreen>(type, screenSettings, screenStateEvents);
        else
            popupManager.Show<UiPopup>(type, screenSettings, screenStateEvents);
    }

    public void Hide(string type, Action? hideCallback, Action? hiddenCallback)
    {
        if (screenManager.ContainsItem(type))
            screenManager.Hide(type, hideCallback, hiddenCallback);
        else
            popupManager.Hide(type, hideCallback, hiddenCallback);
    }

    public void FadeIn(Action? callback) => fadeComponent.FadeIn(callback);

    public void FadeOut(Action? callback) => fadeComponent.FadeOut(callback);

    public void FadeInOut(Action? inCallback, Action? outCallback) =>
        fadeComponent.FadeIn(() =>
        {
            inCallback?.Invoke();
            fadeComponent.FadeOut(outCallback);
        });

    protected override void Update()
    {
        if (!Keys.WasPressed(Key.Escape))
            return;
        if (popupManager.ActiveItem is { } popup)
            popup.GoBack();
        else
            screenManager.ActiveItem?.GoBack();
    }

    protected override void Created()
    {
        Instance = this;
        screenManager.Initialize(uiCamera);
        popupManager.Initialize(uiCamera);
    }
}
