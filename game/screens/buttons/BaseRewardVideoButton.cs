namespace Kvor.Gui;

/// <summary>The game's buttons for a film, which can also be pressed by others.</summary>
public class SingleRewardedVideoButton : Modules.UiKit.SingleRewardedVideoButton
{
    public void PerformClick() => RewardButton_OnClick();
}

/// <summary>It can be declined where a template says so, a little later than it comes.</summary>
public class BaseRewardVideoButton : SingleRewardedVideoButton
{
    [Authored] private NoThanksButton? skipButton;

    public event Action? OnSkipButtonClick;

    /// <summary>Declines.</summary>
    public Button? SkipButton => skipButton?.Button;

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

    private void SkipButton_OnClick()
    {
        OnSkipButtonClick.Raise();
        ResetButtonCondition();
    }
}
