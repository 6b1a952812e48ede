using Modules.UiKit;

namespace Scenes;

/// <summary>Stands in for any screen: it has a name and can be closed.</summary>
public sealed class PaperScreen : UiScreen
{
    [Authored] private Button closeButton;

    protected override Button? BackButton => closeButton;

    protected override void Created()
    {
        base.Created();
        closeButton.Clicked += () => UiManager?.ScreenManager.HideCurrent(null, null);
    }
}

/// <summary>The same for popups.</summary>
public sealed class PaperPopup : UiPopup
{
    [Authored] private Button closeButton;

    protected override Button? BackButton => closeButton;

    protected override void Created()
    {
        base.Created();
        closeButton.Clicked += () => UiManager?.Hide(ItemType!, null, null);
    }
}

/// <summary>A level that is won by going home. On the way there its bar fills.</summary>
public sealed class PaperLevel : IngameScreenBase
{
    public ISequencer? Flow { get; set; }

    protected override void Enabled()
    {
        base.Enabled();
        ProgressBar.Progress = 0;
    }

    protected override void SettingsButton_OnClick() => ProgressBar.Progress += 0.25f;

    protected override void HomeButton_OnClick() => Flow?.ExecuteTransition(Modules.UiKit.Transition.ToResult);
}
