using Modules.UiKit;

namespace Modules.Builder;

/// <summary>Tells which trophy has been won, or that it has become a better one.</summary>
public class NewTrophyUnlockPanel : Component
{
    [Authored] private string headerLabelPrefix = "";
    [Authored] private string headerLabelPostfix = " TROPHY";
    [Authored] private string headerLabelUpgrade = "TROPHY UPGRADE";
    [Authored] private Label headerLabel;
    [Authored] private Button continueButton;

    private ScreenAnimations screenAnimations = null!;

    public event Action<NewTrophyUnlockPanel>? Continue;

    internal Button ContinueButton => continueButton;

    /// <summary>On the town's screen; none while another one is shown.</summary>
    public static NewTrophyUnlockPanel? Create(string trophyType)
    {
        if (UiManager.Instance?.ScreenManager.ActiveItem is not BuilderScreen screen)
            return null;
        var panel = screen.NewTrophyUnlockPanel.Copy(screen.Transform);
        panel.Owner.IsActive = true;
        panel.Initialize(trophyType);
        return panel;
    }

    public virtual void Initialize(string trophyType) =>
        headerLabel.Text =
            BuilderService.Service!.TrophiesService.GetLevelTrophy(trophyType) == 1
                ? $"{headerLabelPrefix}{BuilderData.Instance.GetTrophyData(trophyType)!.Title}{headerLabelPostfix}"
                : headerLabelUpgrade;

    public void Show() => screenAnimations.Show(null);

    /// <param name="callback">When it is gone.</param>
    public void Hide(Action<NewTrophyUnlockPanel>? callback) =>
        screenAnimations.Hide(_ =>
        {
            Owner.IsActive = false;
            callback?.Invoke(this);
        });

    /// <summary>Clips that are made for other popups, too, call it.</summary>
    public void Animator_OnItemShow_Internal() { }

    protected override void Created() => screenAnimations = Get<ScreenAnimations>()!;

    protected override void Enabled() => continueButton.Clicked += GoOn;

    protected override void Disabled() => continueButton.Clicked -= GoOn;

    private void GoOn() => Continue.Raise(this);
}
