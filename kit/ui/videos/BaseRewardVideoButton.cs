using Modules.General;

namespace Modules.UiKit;

/// <summary>With a way to decline.</summary>
public class BaseRewardVideoButton : SingleRewardedVideoButton
{
    [Authored] private Button? skipButton;

    /// <summary>Declines.</summary>
    public virtual Button? SkipButton => skipButton;

    public event Action? OnSkipButtonClick;

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        if (skipButton is not null)
            skipButton.IsInteractable = isOn;
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (skipButton is not null)
            skipButton.Clicked += SkipButton_OnClick;
    }

    protected override void Disabled()
    {
        if (skipButton is not null)
            skipButton.Clicked -= SkipButton_OnClick;
        base.Disabled();
    }

    protected void SkipButton_OnClick()
    {
        OnSkipButtonClick.Raise();
        ResetButtonCondition();
    }
}

/// <summary>Tells how it went, and can be told to wait no longer.</summary>
public class RewardedVideoAdvertisingButton : BaseRewardVideoButton
{
    public event Action<AdActionResultType>? OnRewardedVideoButtonShow;

    public virtual void StopRewardRequest() => StopTimer();

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow.Raise(type);
    }
}
