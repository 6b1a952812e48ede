using Modules.General;

namespace Kvor.Gui;

/// <summary>The game's buttons for a film. They can be declined where a template says so, a little later than they come.</summary>
public class CancellableRewardVideoButton : Modules.UiKit.SingleRewardedVideoButton
{
    [Authored] private NoThanksButton? skipButton;

    public event Action? OnSkipButtonClick;
    public event Action<CancellableRewardVideoButton, AdActionResultType>? OnRewardedVideoButtonShow;

    /// <summary>Declines.</summary>
    public Button? SkipButton => skipButton?.Button;

    public string Placement { get; private set; } = "";

    public override void Initialize(string buttonPlacement)
    {
        Placement = buttonPlacement;
        base.Initialize(buttonPlacement);
    }

    public void StopRewardRequest() => StopTimer();

    /// <summary>Off: it looks the same and does nothing.</summary>
    public void SetEnabled(bool isOn)
    {
        if (RewardButton is { } button)
            button.IsEnabled = isOn;
    }

    protected override void Enabled()
    {
        base.Enabled();
        skipButton?.AddListener(SkipButton_OnClick);
        skipButton?.SetVisible(true);
    }

    protected override void Disabled()
    {
        skipButton?.RemoveListener(SkipButton_OnClick);
        skipButton?.SetVisible(false);
        base.Disabled();
    }

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow.Raise(this, type);
    }

    private void SkipButton_OnClick()
    {
        OnSkipButtonClick.Raise();
        ResetButtonCondition();
    }
}
