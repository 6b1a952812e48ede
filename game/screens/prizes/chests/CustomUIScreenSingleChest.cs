using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Somebody knocks in a chest. A film lets him out.</summary>
public sealed class CustomUIScreenSingleChest : UiScreenSingleChest
{
    /// <summary>Seconds after "Open".</summary>
    private const float PrizeIsOut = 0.56f;
    private const float LidClaps = 0.75f;

    [Service] private IVibrationService vibration;

    /// <summary>Buttons and words: they move with the chest.</summary>
    [Authored] private Animator sheet;
    [Authored] private Label cry;

    private ChestSurprise? surprise;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        surprise = Chest?.Get<ChestSurprise>();
        surprise?.Hide(Prize);
        cry.Text = Prize.Type == RewardType.Currency ? $"+{Prize.Amount}" : $"{Prize.DisplayName.ToUpperInvariant()}!";
    }

    protected override void Enabled()
    {
        base.Enabled();
        Application.Quitting += OpenAtLast;
    }

    protected override void Disabled()
    {
        Application.Quitting -= OpenAtLast;
        base.Disabled();
    }

    protected override void OnShow()
    {
        sheet.Rebind();
        sheet.SetTrigger("Initialize");
        base.OnShow();
    }

    protected override void SetState(State state)
    {
        // When the chest opens, the buttons leave with the sheet.
        if (state != State.None)
            base.SetState(state);
    }

    protected override void OpenChest()
    {
        base.OpenChest();
        sheet.SetTrigger("Open");
        At(PrizeIsOut, () => surprise?.Rejoice());
        At(LidClaps, () => vibration.PlayVibration(HapticType.MediumImpact));
    }

    protected override void RewardedVideoButton_OnSkipButtonClick()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        base.RewardedVideoButton_OnSkipButtonClick();
    }

    /// <summary>What costs nothing is the player's, also when he closes the game instead of opening it.</summary>
    private void OpenAtLast()
    {
        if (KitServices.AdvertisingManager?.GetPlacementSettings(CustomSingleChestSettings.ChestPlacement).showAdsState == RewardedVideoShowingAdsState.FreeReward)
            RewardedVideoButton_OnRewardedVideoButtonShow(RewardedVideoShowingAdsState.FreeReward, AdActionResultType.Success, 0);
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));
}
