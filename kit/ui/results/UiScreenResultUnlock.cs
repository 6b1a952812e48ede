using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// What a level has paid. First its coins, and more of them for a film; then its stars go into what they build or win, and a film adds some.
/// The settings may turn the two parts round. What is chosen is paid at once; the rest only shows it.
/// </summary>
public partial class UiScreenResultUnlock : UiScreen
{
    private const string CoinsPlacement = "ResultCoinsReward";

    /// <summary>Whoever presses sooner still means what was here before, and would start a film.</summary>
    private const float UnseenSeconds = 0.4f;

    [Authored] private List<LevelCompleteStar> stars = [];
    [Authored] private Curve? starsScaleCurve;

    /// <summary>In which a star comes.</summary>
    [Authored] private float starsAnimationDuration = 0.3f;

    /// <summary>From one star to the next.</summary>
    [Authored] private float starsAnimationTimeOffset = 0.1f;

    /// <summary>From the first picture to the stars.</summary>
    [Authored] private float starsAppearanceDelay = 1.5f;

    /// <summary>One for each star. There may be fewer.</summary>
    [Authored] private List<SoundSettings> starSounds = [];

    [Authored] private SoundSettings? fireworks;
    [Authored] private List<ParticleEffect> startParticles = [];
    [Authored] private SoundSettings? confettiDropSound;
    [Authored] private float buttonShowHideDelay = 0.2f;

    /// <summary>From the payment to the end, or to the stars.</summary>
    [Authored] private float screenHideDelay = 1;
    [Authored] private float screenSwitchDelay = 1;

    /// <summary>Buttons say how much more there is, not how many times as much.</summary>
    [Authored] private bool showValuesOnButtons;

    [Authored] private SceneObject moneyRewardComponent;
    [Authored] private Label moneyRewardLabel;
    [Authored] private Label moneyRewardMultiplierLabel;

    /// <summary>The same on the button that asks for no film.</summary>
    [Authored] private Label? coinsFreeCount;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private ParticleEffect rewardParticle;
    [Authored] private CanvasGroup coinsRewardButtonGroup;
    [Authored] private CompositeRewardedVideoButton coinsRewardedButton;

    protected IResultUnlockSettings Settings { get; private set; } = new ResultUnlockSettings();

    protected IReadOnlyList<LevelCompleteStar> Stars => stars;

    /// <summary>With what a film has made of them.</summary>
    protected int CoinsReward { get; private set; }

    protected MoneyWidget MoneyWidget => moneyWidget;

    protected Label MoneyRewardLabel => moneyRewardLabel;

    /// <summary>As many as there are places for.</summary>
    protected int ShownStars => Math.Clamp(Settings.StarsReward, 0, stars.Count);

    protected override Button? BackButton => IsStarsPart ? StarsBackButton : coinsRewardedButton.SkipButton;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        Settings = (IResultUnlockSettings)settings!;
        CoinsReward = Settings.CoinsReward;
        moneyRewardLabel.Text = $"{CoinsReward}";
        string more = showValuesOnButtons ? $"+{CoinsReward * (Settings.CoinsRewardMultiplier - 1)}" : $"×{Settings.CoinsRewardMultiplier}";
        moneyRewardMultiplierLabel.Text = more;
        coinsFreeCount?.Text = more;
        moneyWidget.Initialize(Settings.GetCurrency?.Invoke() ?? 0);
        coinsRewardedButton.Initialize(CoinsPlacement);
        starsRewardedButton.Initialize(StarsPlacement);
        coinsRewardButtonGroup.Alpha = starsRewardButtonGroup.Alpha = 0;
        Close(coinsRewardButtonGroup, coinsRewardedButton);
        Close(starsRewardButtonGroup, starsRewardedButton);
        PrepareStars();
        SwitchScreenComponents(isStarsFirst);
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
        moneyWidget.OnFlightEnd += MoneyWidget_OnFlightEnd;
        ListenToStars(true);
    }

    protected override void Disabled()
    {
        coinsRewardedButton.OnRewardedVideoButtonShow -= CoinsRewardedButton_OnRewardButtonClick;
        coinsRewardedButton.OnSkipButtonClick -= CoinsRewardedButton_OnSkipButtonClick;
        moneyWidget.OnFlightEnd -= MoneyWidget_OnFlightEnd;
        ListenToStars(false);
        base.Disabled();
    }

    protected override void OnShow()
    {
        base.OnShow();
        Services.GetService<IUiAdsController>()?.TryShowBeforeResultInterstitial(ResultOpenAd_OnShow);
        foreach (var effect in startParticles)
        {
            effect.Play();
            confettiDropSound?.Play();
        }
        At(starsAppearanceDelay, SetStars);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Services.GetService<IUiAdsController>()?.TryShowAfterResultInterstitial(GalleryHideAd_OnShow);
    }

    protected virtual void ResultOpenAd_OnShow(AdActionResultType result) { }

    protected virtual void GalleryHideAd_OnShow(AdActionResultType result) { }

    /// <summary>The level's stars land one after another, and where they come first they fly on at once. Then the player may go on.</summary>
    protected virtual void SetStars()
    {
        fireworks?.Play();
        stars.ForEach(star => star.ShowPlace(starsAnimationDuration, this));
        for (int i = 0; i < ShownStars; i++)
        {
            int star = i;
            float start = starsAnimationDuration + starsAnimationTimeOffset * i;
            At(start, () => stars[star].Land(starsAnimationDuration, starsScaleCurve, this));
            At(start + starsAnimationDuration, () => ShowLanding(star));
        }
        At(starsAnimationDuration * 2 + starsAnimationTimeOffset * Math.Max(0, ShownStars - 1), StarsHaveLanded);

        void ShowLanding(int star)
        {
            if (isStarsFirst)
                UpdateProgress(star);
            else
                PlayStarsEffect(star);
        }
    }

    /// <summary>One lands, or flies on.</summary>
    protected virtual void PlayStarsEffect(int starIndex)
    {
        starSounds.ElementAtOrDefault(starIndex)?.Play();
        stars[starIndex].Particle.Play();
    }

    protected virtual void StarsHaveLanded()
    {
        if (isStarsFirst)
            At(starsFlightController.AnimationTime, SetStarsRewardAvailability);
        else
            Offer(coinsRewardButtonGroup, coinsRewardedButton);
    }

    protected virtual void CoinsRewardedButton_OnRewardButtonClick(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success)
            return;
        moneyRewardLabel.Text = $"{CoinsReward *= Settings.CoinsRewardMultiplier}";
        CoinsRewardedButton_OnSkipButtonClick();
    }

    /// <summary>The coins as they are now are paid, once.</summary>
    protected virtual void CoinsRewardedButton_OnSkipButtonClick()
    {
        if (!coinsRewardButtonGroup.IsInteractable)
            return;
        Close(coinsRewardButtonGroup, coinsRewardedButton);
        Settings.OnGetCoins?.Invoke(CoinsReward);
        rewardParticle.Play();
        ShowPayment();
        moneyWidget.CreateVisualMoney(moneyRewardLabel.Transform, 0);
        if (isStarsFirst)
            At(screenHideDelay, Hide);
        else
            At(screenSwitchDelay, SwitchCoinsToStars);
    }

    /// <summary>The coins are about to fly.</summary>
    protected virtual void ShowPayment() { }

    protected virtual void MoneyWidget_OnFlightEnd() => moneyWidget.SetValueWithBounce(Settings.GetCurrency?.Invoke() ?? 0);

    /// <summary>On to what the stars build.</summary>
    protected virtual void SwitchCoinsToStars() => SwitchScreenComponents(true);

    /// <summary>After some seconds, while the screen is there.</summary>
    protected void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);

    private void Offer(CanvasGroup group, RewardedVideoButton button)
    {
        Tweens.Kill(group);
        group.FadeTo(1, buttonShowHideDelay).Unscaled().EndsWith(this);
        Tween.After(UnseenSeconds, Unlock).For(group).EndsWith(this);

        void Unlock()
        {
            group.IsInteractable = true;
            button.SetInteractable(true);
        }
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
