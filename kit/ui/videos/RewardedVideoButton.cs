using Modules.General;

namespace Modules.UiKit;

/// <summary>What it offers is planned by level: a reward for a film, a present, or nothing. The present does not lock the button: its screen does.</summary>
public class RewardedVideoButton : BaseRewardVideoButton
{
    [Authored] private Button freeRewardButton;
    [Authored] private SceneObject? rewardButtonComponent;
    [Authored] private SceneObject? secondaryButtonComponent;
    [Authored] private SceneObject? freeRewardButtonComponent;

    private RewardedVideoPlacementSettings placementSettings = new();

    /// <summary>What was offered, how it went, and how much it is worth.</summary>
    public event Action<RewardedVideoShowingAdsState, AdActionResultType, float>? OnRewardedVideoButtonShow;

    protected RewardedVideoShowingAdsState Offer => placementSettings.showAdsState;

    public override void Initialize(string buttonPlacement)
    {
        placementSettings = SettingsOf(buttonPlacement);
        base.Initialize(buttonPlacement);
    }

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        freeRewardButton.IsInteractable = isOn;
    }

    public override void ResetButtonCondition()
    {
        ShowChoices(Offer == RewardedVideoShowingAdsState.Rewarded, secondary: Offer != RewardedVideoShowingAdsState.FreeReward, Offer == RewardedVideoShowingAdsState.FreeReward);
        base.ResetButtonCondition();
    }

    protected void ShowChoices(bool film, bool secondary, bool present)
    {
        rewardButtonComponent?.IsActive = film;
        secondaryButtonComponent?.IsActive = secondary;
        freeRewardButtonComponent?.IsActive = present;
    }

    protected override void Enabled()
    {
        base.Enabled();
        freeRewardButton.Clicked += FreeRewardButton_OnClick;
    }

    protected override void Disabled()
    {
        freeRewardButton.Clicked -= FreeRewardButton_OnClick;
        base.Disabled();
    }

    protected override void OnRewardedVideoShow(AdActionResultType type)
    {
        base.OnRewardedVideoShow(type);
        OnRewardedVideoButtonShow.Raise(RewardedVideoShowingAdsState.Rewarded, type, placementSettings.reward);
    }

    protected virtual void FreeRewardButton_OnClick() =>
        OnRewardedVideoButtonShow.Raise(RewardedVideoShowingAdsState.FreeReward, AdActionResultType.Success, placementSettings.reward);

    /// <summary>A placement that nobody has listed offers a film, and the screen stays usable.</summary>
    private RewardedVideoPlacementSettings SettingsOf(string placement)
    {
        try
        {
            return AdvertisingManager?.GetPlacementSettings(placement) ?? new RewardedVideoPlacementSettings();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            return new RewardedVideoPlacementSettings();
        }
    }
}

/// <summary>Where nothing is offered one button leads on.</summary>
public class CompositeRewardedVideoButton : RewardedVideoButton
{
    [Authored] private Button compositeSkipButton;
    [Authored] private SceneObject compositeSkipButtonComponent;

    public override Button? SkipButton => Offer == RewardedVideoShowingAdsState.None ? compositeSkipButton : base.SkipButton;

    public override void SetInteractable(bool isOn)
    {
        base.SetInteractable(isOn);
        compositeSkipButton.IsInteractable = isOn;
    }

    public override void ResetButtonCondition()
    {
        bool isFilm = Offer == RewardedVideoShowingAdsState.Rewarded;
        ShowChoices(isFilm, secondary: isFilm, Offer == RewardedVideoShowingAdsState.FreeReward);
        compositeSkipButtonComponent.IsActive = Offer == RewardedVideoShowingAdsState.None;
        if (isFilm)
            ShowFilm();
        StopWaiting();
    }

    protected override void Enabled()
    {
        base.Enabled();
        compositeSkipButton.Clicked += SkipButton_OnClick;
    }

    protected override void Disabled()
    {
        compositeSkipButton.Clicked -= SkipButton_OnClick;
        base.Disabled();
    }
}
