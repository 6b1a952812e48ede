using Kvor.Services;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Somebody knocks in a chest. A film lets him out.</summary>
public sealed class CustomUIScreenSingleChest : PrizeScreen
{
    /// <summary>Seconds after "Open".</summary>
    private const float LidMoves = 0.54f;
    private const float PrizeIsOut = 0.56f;
    private const float AllIsSeen = 1;
    private const float AMomentForHim = 1.2f;

    [Service] private IVibrationService vibration;

    [Authored] private CustomCompositeRewardVideoButton rewardButton;

    /// <summary>Buttons and words: they move with the chest.</summary>
    [Authored] private Animator sheet;
    [Authored] private ChestAnimator chestModel;
    [Authored] private Transform chestRoot;
    [Authored] private Label cry;
    [Authored] private List<ParticleEffect> cannons = [];

    private ISingleChestSettings? chestSettings;
    private ChestAnimator? chest;
    private ChestSurprise? surprise;
    private Reward? prize;

    protected override Button? BackButton => rewardButton.SkipButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        chestSettings = (ISingleChestSettings)settings!;
        prize = chestSettings.DrawPrize();
        rewardButton.Initialize(chestSettings.Placement);
        rewardButton.SetInteractable(true);
        Furnish(prize);
    }

    protected override void Enabled()
    {
        base.Enabled();
        rewardButton.OnSkipButtonClick += Decline;
        rewardButton.OnRewardedVideoButtonShow += Open;
    }

    protected override void Disabled()
    {
        rewardButton.OnSkipButtonClick -= Decline;
        rewardButton.OnRewardedVideoButtonShow -= Open;
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        sheet.Rebind();
        sheet.SetTrigger("Initialize");
        chest?.Initialize();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        chest.OrNone()?.Owner.Destroy();
        (chest, surprise) = (null, null);
        chestSettings?.OnScreenHide?.Invoke(prize is null);
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));

    private void Furnish(Reward prize)
    {
        chest.OrNone()?.Owner.DestroyNow();
        chest = chestModel.Copy(chestRoot);
        surprise = chest.Get<ChestSurprise>();
        surprise?.Hide(prize);
        cry.Text = prize.Type == RewardType.Currency ? $"+{prize.Amount}" : $"{(chestSettings!.GiftName ?? prize.DisplayName).ToUpperInvariant()}!";
    }

    private void Decline()
    {
        vibration.PlayVibration(HapticType.LightImpact);
        Leave();
    }

    private void Open(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success || prize is not { } won || chestSettings is not { } settings)
            return;
        // Paid once: from here on there is nothing left to open.
        prize = null;
        settings.OnClaimedCallback?.Invoke(won);
        rewardButton.SetInteractable(false);
        chest!.Open();
        sheet.SetTrigger("Open");
        At(LidMoves, () => settings.OnGiftOpenStart?.Invoke());
        At(PrizeIsOut, () => surprise?.Rejoice());
        At(0.75f, () => vibration.PlayVibration(HapticType.MediumImpact));
        At(AllIsSeen, () => cannons.ForEach(static cannon => cannon.Play()));
        if (settings.ShouldUseUnlockPopup)
            At(AllIsSeen + AMomentForHim, () => Present(won, Leave));
        else
            At(AllIsSeen + AMomentForHim, Leave);
    }
}
