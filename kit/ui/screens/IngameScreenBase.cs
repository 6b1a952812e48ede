namespace Modules.UiKit;

/// <summary>What lies over a running level. Games say what its buttons do.</summary>
public abstract class IngameScreenBase : UiScreen
{
    [Authored] private ProgressBar progressBar;
    [Authored] private Button settingsButton;
    [Authored] private Button? homeButton;

    protected ProgressBar ProgressBar => progressBar;

    protected override void Enabled()
    {
        base.Enabled();
        settingsButton.Clicked += SettingsButton_OnClick;
        homeButton?.Clicked += HomeButton_OnClick;
    }

    protected override void Disabled()
    {
        settingsButton.Clicked -= SettingsButton_OnClick;
        homeButton?.Clicked -= HomeButton_OnClick;
        base.Disabled();
    }

    protected virtual void SettingsButton_OnClick() { }

    protected virtual void HomeButton_OnClick() { }
}
