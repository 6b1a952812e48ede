using Modules.Builder;
using Modules.General;

namespace Modules.UiKit;

// What the stars are for: they fill a shape, and what is full can be built, or is given at once.
public partial class UiScreenResultUnlock
{
    private const string StarsPlacement = "ResultStarsReward";

    /// <summary>What a film adds.</summary>
    private const int StarsRewardCount = 3;

    [Authored] private SceneObject starsRewardRoot;

    /// <summary>Brings a star into the shape.</summary>
    [Authored] private CoinsFlightController starsFlightController;

    /// <summary>Swells at each star.</summary>
    [Authored] private Transform? shapeImageTransform;
    [Authored] private Curve? receiveCurve;
    [Authored] private float receiveScale = 1.15f;
    [Authored] private float receiveDuration = 0.6f;

    [Authored] private Image rewardImage;
    [Authored] private Image rewardBackImage;
    [Authored] private Slider? starsBar;
    [Authored] private Label starsCountLabel;

    /// <summary>Stars beyond the price are shown, too.</summary>
    [Authored] private bool canOverChargeProgress;

    /// <summary>Before and after: the next building, which has no pictures of its own.</summary>
    [Authored] private Sprite? hammerFrontImage;
    [Authored] private Sprite? hammerBackImage;

    /// <summary>For a prize without pictures.</summary>
    [Authored] private Sprite? errorSpriteFront;
    [Authored] private Sprite? errorSpriteBack;

    [Authored] private Label? starsRewardedCount;
    [Authored] private Label? starsFreeCount;
    [Authored] private CanvasGroup starsRewardButtonGroup;
    [Authored] private CompositeRewardedVideoButton starsRewardedButton;
    [Authored] private Button starsContinueButton;
    [Authored] private Button builderButton;
    [Authored] private SceneObject builderButtonRoot;
    [Authored] private float unlockPopupDelay = 1;

    private RewardImageSettings images = new();
    private int currentStarsCount;
    private int starsToUnlock;

    /// <summary>No prize is on its way.</summary>
    private bool canSwitchStars;

    /// <summary>The player has answered what was offered for his stars.</summary>
    private bool wasStarsGot;

    /// <summary>Where the stars build nothing there are only coins.</summary>
    private bool isStarsFirst;

    protected bool IsStarsPart { get; private set; }

    /// <summary>A target costs a star at least. When the town is complete there is none.</summary>
    private bool HasTarget => Settings.StarsRewardType != StarsRewardType.None && starsToUnlock > 0;

    private bool IsFull => HasTarget && currentStarsCount >= starsToUnlock;

    private Button? StarsBackButton =>
        starsContinueButton.Owner.IsActive ? starsContinueButton
        : builderButtonRoot.IsActive ? builderButton
        : starsRewardedButton.SkipButton;

    /// <summary>The level's stars go into what they are for.</summary>
    protected virtual void StarsProgress()
    {
        for (int i = 0; i < ShownStars; i++)
        {
            int star = i;
            At(starsAnimationDuration + starsAnimationTimeOffset * i, () => UpdateProgress(star));
        }
        At(starsAnimationDuration + starsAnimationTimeOffset * ShownStars + starsFlightController.AnimationTime, SetStarsRewardAvailability);
    }

    /// <summary>One of the level's stars flies into the shape.</summary>
    protected virtual void UpdateProgress(int starIndex)
    {
        PlayStarsEffect(starIndex);
        FlyStar(stars[starIndex].Icon.Transform);
        stars[starIndex].Leave();
    }

    /// <summary>One of the film's does.</summary>
    protected virtual void StartBonusStarsAnimation() => FlyStar(starsRewardedButton.Transform);

    protected virtual void FillRewardProgress(int starsCount)
    {
        bool wasFull = IsFull;
        currentStarsCount += starsCount;
        if (wasFull && !canOverChargeProgress)
            return;
        ShowProgress();
        ShowStar();
        if (wasFull || !IsFull)
            return;
        ShowFull();
        if (Settings.StarsRewardType == StarsRewardType.Content)
            GiveRewardToUser();
    }

    /// <summary>The shape takes a star.</summary>
    protected virtual void ShowStar()
    {
        if (shapeImageTransform is null)
            return;
        Tweens.Kill(shapeImageTransform);
        shapeImageTransform.LocalScale = Vector3.One;
        shapeImageTransform.ScaleTo(receiveScale, receiveDuration, receiveCurve).Loops(2, LoopKind.ThereAndBack).Unscaled();
    }

    /// <summary>What the stars are for is paid in full.</summary>
    protected virtual void ShowFull() { }

    /// <summary>The prize is paid with its stars, and presented; then the next one is aimed at.</summary>
    protected virtual void GiveRewardToUser()
    {
        canSwitchStars = false;
        rewardParticle.Play();
        confettiDropSound?.Play();
        At(unlockPopupDelay, () =>
        {
            currentStarsCount -= starsToUnlock;
            Settings.OnGetStars?.Invoke(-starsToUnlock);
            UiManager?.Show(UiPopupType.Unlock, new PopupUnlockSettings { RewardSprite = images.RewardImage ?? errorSpriteFront, OnScreenHide = GoOn }, null);
        });

        void GoOn()
        {
            Settings.OnRewardComplete?.Invoke();
            SetTarget(Settings.NextShapeStarsCount?.Invoke() ?? 0, Settings.NextRewardImageSettings?.Invoke());
            starsRewardRoot.IsActive = HasTarget;
            canSwitchStars = true;
            if (isStarsFirst && !wasStarsGot)
                SetStarsRewardAvailability();
            else
                LeaveStars();
        }
    }

    protected virtual void StarsRewardedButton_OnRewardButtonClick(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success)
            return;
        wasStarsGot = true;
        Close(starsRewardButtonGroup, starsRewardedButton);
        Settings.OnGetStars?.Invoke(StarsRewardCount);
        for (int i = 0; i < StarsRewardCount; i++)
            At(starsAnimationTimeOffset * i, StartBonusStarsAnimation);
        At(starsAnimationTimeOffset * StarsRewardCount + starsFlightController.AnimationTime, SetStarsRewardAvailability);
    }

    /// <summary>Declines, or goes on.</summary>
    protected virtual void StarsRewardedButton_OnSkipButtonClick()
    {
        wasStarsGot = true;
        Close(starsRewardButtonGroup, starsRewardedButton);
        LeaveStars();
    }

    /// <summary>Whoever builds at once gets his coins, too.</summary>
    protected virtual void BuilderButton_OnClick() => StarsRewardedButton_OnSkipButtonClick();

    /// <summary>The coins come now, unless a prize comes first.</summary>
    protected virtual void SwitchStarsToCoins()
    {
        if (!canSwitchStars || !wasStarsGot)
            return;
        SwitchScreenComponents(false);
        Offer(coinsRewardButtonGroup, coinsRewardedButton);
    }

    /// <summary>Shows one of the two parts. Stars that build nothing have none.</summary>
    protected virtual void SwitchScreenComponents(bool isStarsPart)
    {
        if (isStarsPart && !HasTarget)
        {
            Hide();
            return;
        }
        IsStarsPart = isStarsPart;
        moneyRewardComponent.IsActive = coinsRewardedButton.Owner.IsActive = !isStarsPart;
        starsRewardRoot.IsActive = starsRewardedButton.Owner.IsActive = isStarsPart;
        starsContinueButton.Owner.IsActive = builderButtonRoot.IsActive = false;
        if (isStarsPart && !isStarsFirst)
            StarsProgress();
    }

    /// <summary>What the player can do now: take more stars, build, or go on. A prize comes by itself.</summary>
    protected virtual void SetStarsRewardAvailability()
    {
        if (!canSwitchStars)
            return;
        if (IsFull && Settings.StarsRewardType == StarsRewardType.Content)
            GiveRewardToUser();
        else if (HasTarget && !IsFull && !wasStarsGot)
            Offer(starsRewardButtonGroup, starsRewardedButton);
        else
            (builderButtonRoot.IsActive, starsContinueButton.Owner.IsActive) = (IsFull, !IsFull);
    }

    protected virtual void SetRewardImage(Sprite? rewardSprite, Sprite? rewardBackSprite) =>
        (rewardImage.Sprite, rewardBackImage.Sprite) = (rewardSprite ?? errorSpriteFront, rewardBackSprite ?? errorSpriteBack);

    private void PrepareStars()
    {
        (canSwitchStars, wasStarsGot, currentStarsCount) = (true, false, Settings.CurrentStarsCount);
        bool isBuilding = Settings is { StarsRewardType: StarsRewardType.Builder, FillBuilderRewardSettings: true };
        if (isBuilding)
            SetTarget(BuilderService.Service?.UnlockService.GetNextUnlockPrice() ?? 0, new RewardImageSettings(hammerFrontImage, hammerBackImage));
        else
            SetTarget(Settings.CurrentShapeStarsCount, Settings.RewardImageSettings);
        isStarsFirst = Settings.FirstShowStarsReward && HasTarget;
        starsRewardedCount?.Text = $"+{StarsRewardCount}";
        starsFreeCount?.Text = $"+{StarsRewardCount}";
        stars.ForEach(static star => star.Clear());
    }

    private void ListenToStars(bool isOn)
    {
        if (isOn)
        {
            starsRewardedButton.OnRewardedVideoButtonShow += StarsRewardedButton_OnRewardButtonClick;
            starsRewardedButton.OnSkipButtonClick += StarsRewardedButton_OnSkipButtonClick;
            starsContinueButton.Clicked += StarsRewardedButton_OnSkipButtonClick;
            builderButton.Clicked += BuilderButton_OnClick;
            return;
        }
        starsRewardedButton.OnRewardedVideoButtonShow -= StarsRewardedButton_OnRewardButtonClick;
        starsRewardedButton.OnSkipButtonClick -= StarsRewardedButton_OnSkipButtonClick;
        starsContinueButton.Clicked -= StarsRewardedButton_OnSkipButtonClick;
        builderButton.Clicked -= BuilderButton_OnClick;
    }

    private void LeaveStars()
    {
        if (isStarsFirst)
            SwitchStarsToCoins();
        else
            Hide();
    }

    /// <summary>A star that is still on its way when the screen goes is the player's already.</summary>
    private void FlyStar(Transform from) =>
        starsFlightController.ProcessCoinsAnimation(from, () =>
        {
            if (IsRunning)
                FillRewardProgress(1);
        });

    private void SetTarget(int price, RewardImageSettings? pictures)
    {
        starsToUnlock = price;
        images = pictures ?? new RewardImageSettings();
        if (HasTarget)
            SetRewardImage(images.RewardImage, images.RewardBackImage);
        ShowProgress();
    }

    private void ShowProgress()
    {
        float part = starsToUnlock > 0 ? Math.Clamp(currentStarsCount / (float)starsToUnlock, 0, 1) : 0;
        rewardImage.FillAmount = part;
        starsBar?.Value = part;
        starsCountLabel.Text = $"{currentStarsCount}/{starsToUnlock}";
    }
}
