using Modules.General;

namespace Modules.UiKit;

/// <summary>One chest, which a film opens.</summary>
public partial class UiScreenSingleChest : PrizeScreen
{
    /// <summary>What the player is offered.</summary>
    public enum State
    {
        None = 0,
        Gifts = 1,

        /// <summary>A film.</summary>
        AdsClaim = 2,

        /// <summary>The prize, which lies before him.</summary>
        Claim = 3,
    }

    /// <summary>Then everybody sees what was in it.</summary>
    private const float OpeningSeconds = 1;

    [Authored] private RewardedVideoButton rewardButton;
    [Authored] private ChestAnimator chestModel;
    [Authored] private Transform chestRoot;

    /// <summary>From the film to the moment in which the lid moves.</summary>
    [Authored] private float lidDelay;
    [Authored] private SoundSettings? openChestSoundSettings;

    /// <summary>They greet the prize.</summary>
    [Authored] private List<ParticleEffect> chestParticleSystems = [];
    [Authored] private ParticleEffect? shineSystem;

    private ISingleChestSettings settings = null!;
    private State state;
    private bool isReceived;

    protected override Button? BackButton => state == State.Claim ? claimButton : rewardButton.SkipButton;

    /// <summary>What is in the chest.</summary>
    protected Reward Prize { get; private set; } = null!;

    /// <summary>A new one each time the screen is shown.</summary>
    protected ChestAnimator? Chest { get; private set; }

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = (ISingleChestSettings)settings!;
        isReceived = false;
        Prize = this.settings.DrawPrize();
        Chest.OrNone()?.Owner.DestroyNow();
        Chest = chestModel.Copy(chestRoot);
        rewardButton.Initialize(this.settings.Placement);
        rewardButton.SetInteractable(true);
        Announce();
        SetState(State.AdsClaim);
    }

    protected override void Enabled()
    {
        base.Enabled();
        claimButton.Clicked += ClaimButton_OnClick;
        rewardButton.OnSkipButtonClick += RewardedVideoButton_OnSkipButtonClick;
        rewardButton.OnRewardedVideoButtonShow += RewardedVideoButton_OnRewardedVideoButtonShow;
        shineSystem?.Play();
    }

    protected override void Disabled()
    {
        claimButton.Clicked -= ClaimButton_OnClick;
        rewardButton.OnSkipButtonClick -= RewardedVideoButton_OnSkipButtonClick;
        rewardButton.OnRewardedVideoButtonShow -= RewardedVideoButton_OnRewardedVideoButtonShow;
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Chest?.Initialize();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Chest.OrNone()?.Owner.Destroy();
        Chest = null;
        settings.OnScreenHide?.Invoke(isReceived);
    }

    protected virtual void SetState(State state)
    {
        this.state = state;
        rewardButton.Owner.IsActive = state == State.AdsClaim;
        claimButton.Owner.IsActive = state == State.Claim;
        giftClaimPanel.IsActive = state != State.Gifts && !settings.ShouldUseUnlockPopup;
        if (state != State.Gifts && giftOpenConfetti is not null)
            giftOpenConfetti.IsActive = true;
    }

    protected virtual void ClaimButton_OnClick() => Leave();

    protected virtual void RewardedVideoButton_OnSkipButtonClick() => Leave();

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(RewardedVideoShowingAdsState adsState, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success || isReceived)
            return;
        // Paid once: from here on there is nothing left to open.
        isReceived = true;
        settings.OnClaimedCallback?.Invoke(Prize);
        Prize.MarkAsReceived();
        OpenChest();
    }

    protected virtual void OpenChest()
    {
        rewardButton.SetInteractable(false);
        SetState(State.None);
        Chest!.Open();
        openChestSoundSettings?.Play();
        At(lidDelay, () => settings.OnGiftOpenStart?.Invoke());
        At(OpeningSeconds, ShowPrize);
    }

    private void ShowPrize()
    {
        foreach (var effect in chestParticleSystems)
        {
            effect.Clear();
            effect.Play();
        }
        if (settings.ShouldUseUnlockPopup)
            Present(Prize, ClaimButton_OnClick);
        else
            ShowRewardPanel();
    }
}
