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
    [Authored] private Image rewardImage;
    [Authored] private Image rewardBackImage;
    [Authored] private Slider starsBar;
    [Authored] private Label starsCountLabel;
    [Authored] private Label? starsRewardedCount;
    [Authored] private Label? starsFreeCount;
    [Authored] private CanvasGroup starsRewardButtonGroup;
    [Authored] private RewardedVideoButton starsRewardedButton;
    [Authored] private Button starsContinueButton;
    [Authored] private Button builderButton;
    [Authored] private SceneObject builderButtonRoot;

    /// <summary>From one star to the next on their way.</summary>
    [Authored] private float starFlightStep = 0.25f;
    [Authored] private float starFlightTime = 0.55f;
    [Authored] private float unlockPopupDelay = 1;

    /// <summary>For a prize without a picture.</summary>
    [Authored] private Sprite? errorSprite;

    private RewardImageSettings images = new();
    private int currentStarsCount;
    private int starsToUnlock;

    /// <summary>A target costs a star at least. When the town is complete there is none.</summary>
    protected bool HasTarget => Settings.StarsRewardType != StarsRewardType.None && starsToUnlock > 0;

    /// <summary>Shows the part in which the stars are spent.</summary>
    protected virtual void StarsProgress()
    {
        if (!HasTarget)
        {
            SwitchStarsToCoins();
            return;
        }
        moneyRewardComponent.IsActive = false;
        starsRewardRoot.IsActive = true;
        ShowProgress();
        for (int i = 0; i < ShownStars; i++)
        {
            int star = i;
            At(starFlightTime + starFlightStep * i, () => FlyStar(stars[star].Transform, starFlightTime));
            At(2 * starFlightTime + starFlightStep * i, () => FillRewardProgress(1));
        }
        At(2 * starFlightTime + starFlightStep * Math.Max(1, ShownStars), SetStarsRewardAvailability);
    }

    /// <summary>A star is on its way from there into the shape.</summary>
    protected virtual void FlyStar(Transform from, float seconds) { }

    /// <summary>The shape takes a star.</summary>
    protected virtual void ShowStar() { }

    /// <summary>What the stars are for is paid in full.</summary>
    protected virtual void ShowFull() { }

    protected virtual void FillRewardProgress(int starsCount)
    {
        bool wasFull = currentStarsCount >= starsToUnlock;
        currentStarsCount += starsCount;
        ShowProgress();
        ShowStar();
        if (wasFull || currentStarsCount < starsToUnlock)
            return;
        ShowFull();
        if (Settings.StarsRewardType == StarsRewardType.Content)
            GiveRewardToUser();
    }

    /// <summary>The prize is paid with its stars, and presented; then the next one is aimed at.</summary>
    protected virtual void GiveRewardToUser()
    {
        rewardParticle.Play();
        confettiDropSound?.Play();
        At(unlockPopupDelay, () =>
        {
            currentStarsCount -= starsToUnlock;
            Settings.OnGetStars?.Invoke(-starsToUnlock);
            UiManager?.Show(UiPopupType.Unlock, new PopupUnlockSettings { RewardSprite = images.RewardImage ?? errorSprite, OnScreenHide = GoOn }, null);
        });

        void GoOn()
        {
            Settings.OnRewardComplete?.Invoke();
            SetTarget(Settings.NextShapeStarsCount?.Invoke() ?? 0, Settings.NextRewardImageSettings?.Invoke());
            SwitchStarsToCoins();
        }
    }

    protected virtual void StarsRewardedButton_OnRewardButtonClick(RewardedVideoShowingAdsState offer, AdActionResultType result, float reward)
    {
        if (result != AdActionResultType.Success || !starsRewardButtonGroup.IsInteractable)
            return;
        Close(starsRewardButtonGroup, starsRewardedButton);
        Settings.OnGetStars?.Invoke(StarsRewardCount);
        for (int i = 0; i < StarsRewardCount; i++)
        {
            At(starFlightStep * i, () => FlyStar(starsRewardedButton.Transform, starFlightTime));
            At(starFlightTime + starFlightStep * i, () => FillRewardProgress(1));
        }
        At(starFlightTime + starFlightStep * StarsRewardCount, ShowWayOn);
    }

    protected virtual void StarsRewardedButton_OnSkipButtonClick()
    {
        Close(starsRewardButtonGroup, starsRewardedButton);
        SwitchStarsToCoins();
    }

    protected virtual void BuilderButton_OnClick() => Hide();

    /// <summary>The coins come now, where they have not come before.</summary>
    protected virtual void SwitchStarsToCoins()
    {
        starsContinueButton.Owner.IsActive = false;
        if (!Settings.FirstShowStarsReward)
        {
            Hide();
            return;
        }
        starsRewardRoot.IsActive = false;
        moneyRewardComponent.IsActive = true;
        Offer(coinsRewardButtonGroup, coinsRewardedButton);
    }

    private void PrepareStars()
    {
        currentStarsCount = Settings.CurrentStarsCount;
        bool isBuilding = Settings is { StarsRewardType: StarsRewardType.Builder, FillBuilderRewardSettings: true };
        SetTarget(isBuilding ? BuilderService.Service?.UnlockService.GetNextUnlockPrice() ?? 0 : Settings.CurrentShapeStarsCount, Settings.RewardImageSettings);
        starsRewardedButton.Initialize(StarsPlacement);
        starsRewardedCount?.Text = $"+{StarsRewardCount}";
        starsFreeCount?.Text = $"+{StarsRewardCount}";
        (starsRewardButtonGroup.Alpha, starsRewardButtonGroup.IsInteractable) = (0, false);
        starsRewardedButton.SetInteractable(false);
        starsRewardRoot.IsActive = starsContinueButton.Owner.IsActive = builderButtonRoot.IsActive = false;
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

    private void SetTarget(int price, RewardImageSettings? pictures)
    {
        starsToUnlock = price;
        images = pictures ?? new RewardImageSettings();
        // The next building has a picture of its own already.
        if (Settings.StarsRewardType == StarsRewardType.Content)
            (rewardImage.Sprite, rewardBackImage.Sprite) = (images.RewardImage ?? errorSprite, images.RewardBackImage ?? images.RewardImage ?? errorSprite);
        ShowProgress();
    }

    private void ShowProgress()
    {
        float part = starsToUnlock > 0 ? Math.Clamp(currentStarsCount / (float)starsToUnlock, 0, 1) : 0;
        rewardImage.FillAmount = starsBar.Value = part;
        starsCountLabel.Text = $"{currentStarsCount}/{starsToUnlock}";
    }

    protected virtual void SetStarsRewardAvailability()
    {
        if (currentStarsCount < starsToUnlock)
            Offer(starsRewardButtonGroup, starsRewardedButton);
        else
            ShowWayOn();
    }

    /// <summary>To the building that is paid, or on; a prize shows its own way.</summary>
    private void ShowWayOn()
    {
        bool isFull = currentStarsCount >= starsToUnlock;
        builderButtonRoot.IsActive = isFull && Settings.StarsRewardType == StarsRewardType.Builder;
        starsContinueButton.Owner.IsActive = !isFull;
    }
}
