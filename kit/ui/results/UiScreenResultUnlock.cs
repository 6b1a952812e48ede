using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// What a level has paid. First its coins, and more of them for a film; then its stars go into what they build or win, and a film adds some.
/// The settings may turn the two parts round. What is chosen is paid at once; the rest only shows it.
/// </summary>
public partial class UiScreenResultUnlock : UiScreen
{
    private const string CoinsPlacement = "ResultCoinsReward";

    [Authored] private List<Animator> stars = [];
    [Authored] private float starsAnimationTimeOffset = 0.1f;

    /// <summary>From the first picture to the first star.</summary>
    [Authored] private float starsAppearanceDelay = 1.5f;
    [Authored] private float buttonShowHideDelay = 0.2f;
    [Authored] private float screenHideDelay = 1;
    [Authored] private List<ParticleEffect> startParticles = [];
    [Authored] private SoundSettings? confettiDropSound;
    [Authored] private SoundSettings? fireworks;

    /// <summary>One for each star. There may be fewer.</summary>
    [Authored] private List<SoundSettings> starSounds = [];

    /// <summary>Buttons say how much more there is, not how many times as much.</summary>
    [Authored] private bool showValuesOnButtons;

    [Authored] private SceneObject moneyRewardComponent;
    [Authored] private Label moneyRewardLabel;
    [Authored] private Label moneyRewardMultiplierLabel;
    [Authored] private Label? coinsFreeCount;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private ParticleEffect rewardParticle;
    [Authored] private CanvasGroup coinsRewardButtonGroup;
    [Authored] private RewardedVideoButton coinsRewardedButton;

    private int coinsReward;

    protected IResultUnlockSettings Settings { get; private set; } = new ResultUnlockSettings();

    protected IReadOnlyList<Animator> Stars => stars;

    protected MoneyWidget MoneyWidget => moneyWidget;

    protected Label MoneyRewardLabel => moneyRewardLabel;

    /// <summary>As many as there are places for.</summary>
    protected int ShownStars => Math.Clamp(Settings.StarsReward, 0, stars.Count);

    protected override Button? BackButton => coinsRewardedButton.SkipButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        Settings = (IResultUnlockSettings)settings!;
        coinsReward = Settings.CoinsReward;
        moneyRewardLabel.Text = $"{coinsReward}";
        string more = $"+{coinsReward * (Settings.CoinsRewardMultiplier - 1)}";
        moneyRewardMultiplierLabel.Text = showValuesOnButtons ? more : $"×{Settings.CoinsRewardMultiplier}";
        coinsFreeCount?.Text = more;
        moneyWidget.Initialize(Settings.GetCurrency?.Invoke() ?? 0);
        coinsRewardedButton.Initialize(CoinsPlacement);
        Close(coinsRewardButtonGroup, coinsRewardedButton);
        PrepareStars();
        moneyRewardComponent.IsActive = !Settings.FirstShowStarsReward;
        Settings.OnGetStars?.Invoke(Settings.StarsReward);
    }

    /// <summary>Hides the screen, and tells who has shown it.</summary>
    public virtual void Hide()
    {
        UiManager?.Hide(ItemType!, null, null);
        Settings.OnHide?.Invoke();
    }

    protected override void Enabled()
    {
        base.Enabled();
        coinsRewardedButton.OnRewardedVideoButtonShow += CoinsRewardedButton_OnRewardButtonClick;
        coinsRewardedButton.OnSkipButtonClick += CoinsRewardedButton_OnSkipButtonClick;
        ListenToStars(true);
    }

    protected override void Disabled()
    {
        coinsRewardedButton.OnRewardedVideoButtonShow -= CoinsRewardedButton_OnRewardButtonClick;
        coinsRewardedButton.OnSkipButtonClick -= CoinsRewardedButton_OnSkipButtonClick;
        ListenToStars(false);
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Services.GetService<IUiAdsController>()?.TryShowBeforeResultInterstitial(null);
        foreach (var effect in startParticles)
        {
            effect.Play();
            confettiDropSound?.Play();
        }
        At(starsAppearanceDelay, () => fireworks?.Play());
        for (int i = 0; i < ShownStars; i++)
        {
            int star = i;
            At(starsAppearanceDelay + starsAnimationTimeOffset * i, () => PlayStarsEffect(star));
        }
        At(starsAppearanceDelay + starsAnimationTimeOffset * Math.Max(1, ShownStars), StarsHaveLanded);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Services.GetService<IUiAdsController>()?.TryShowAfterResultInterstitial(null);
    }

    protected virtual void PlayStarsEffect(int index)
    {
        stars[index].SetTrigger("land");
        starSounds.ElementAtOrDefault(index)?.Play();
    }

    /// <summary>The player may go on.</summary>
    protected virtual void StarsHaveLanded()
    {
        if (Settings.FirstShowStarsReward)
            StarsProgress();
        else
            Offer(coinsRewardButtonGroup, coinsRewardedButton);
    }

    protected virtual void CoinsRewardedButton_OnRewardButtonClick(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success)
            return;
        if (offer == RewardedVideoShowingAdsState.Rewarded)
            moneyRewardLabel.Text = $"+{coinsReward *= Settings.CoinsRewardMultiplier}";
        CoinsRewardedButton_OnSkipButtonClick();
    }

    /// <summary>The coins as they are now are paid, once.</summary>
    protected virtual void CoinsRewardedButton_OnSkipButtonClick()
    {
        if (!coinsRewardButtonGroup.IsInteractable)
            return;
        Close(coinsRewardButtonGroup, coinsRewardedButton);
        Settings.OnGetCoins?.Invoke(coinsReward);
        rewardParticle.Play();
        ShowPayment();
        moneyWidget.CreateVisualMoney(moneyRewardLabel.Transform, 0);
        moneyWidget.SetValueWithBounce(Settings.GetCurrency?.Invoke() ?? 0);
        At(screenHideDelay, SwitchCoinsToStars);
    }

    protected virtual void ShowPayment() { }

    /// <summary>On to what the stars build, if that was not seen yet.</summary>
    protected virtual void SwitchCoinsToStars()
    {
        if (!Settings.FirstShowStarsReward && HasTarget)
            StarsProgress();
        else
            Hide();
    }

    /// <summary>After some seconds, while the screen is there.</summary>
    protected void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);

    private void Offer(CanvasGroup group, RewardedVideoButton button)
    {
        Tweens.Kill(group);
        group.FadeTo(1, buttonShowHideDelay).Unscaled().EndsWith(this);
        group.IsInteractable = true;
        button.SetInteractable(true);
    }

    private void Close(CanvasGroup group, RewardedVideoButton button)
    {
        button.SetInteractable(false);
        group.IsInteractable = false;
        // A quick press comes while it still appears.
        Tweens.Kill(group);
        if (group.Alpha > 0)
            group.FadeTo(0, 0.12f).Unscaled().EndsWith(this);
    }
}
