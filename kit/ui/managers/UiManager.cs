using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IUiManager"/>
[InitQueueService(23, typeof(IUiManager))]
public class UiManager : Component, IUiManager
{
    [Authored] private Camera uiCamera;
    [Authored] private UiScreenManager screenManager;
    [Authored] private UiPopupManager popupManager;
    [Authored] private FadeComponent fadeComponent;

    private ISoundManager? soundManager;

    static UiManager() => Runtime.AlsoReset(static () => Instance = null);

    /// <summary>The one that was created last.</summary>
    public static UiManager? Instance { get; private set; }

    public virtual UiScreenManager ScreenManager => screenManager;

    public virtual UiPopupManager PopupManager => popupManager;

    public virtual Camera UiCamera => uiCamera;

    public IAdvertisingManager? UiAdvertisingInfo { get; set; }

    public virtual ISoundManager? SoundManager => soundManager ??= Services.GetService<ISoundManager>();

    public virtual void Show(string type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
    {
        if (screenManager.ContainsItem(type))
            screenManager.Show<UiScreen>(type, screenSettings, screenStateEvents);
        else
            popupManager.Show<UiPopup>(type, screenSettings, screenStateEvents);
    }

    public virtual void Hide(string type, Action? hideCallback, Action? hiddenCallback)
    {
        if (screenManager.ContainsItem(type))
            screenManager.Hide(type, hideCallback, hiddenCallback);
        else
            popupManager.Hide(type, hideCallback, hiddenCallback);
    }

    public virtual void FadeIn(Action? callback) => fadeComponent.FadeIn(callback);

    public virtual void FadeOut(Action? callback) => fadeComponent.FadeOut(callback);

    public virtual void FadeInOut(Action? inCallback, Action? outCallback) =>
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
