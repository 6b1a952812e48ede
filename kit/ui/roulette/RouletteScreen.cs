using Modules.General;

namespace Modules.UiKit;

/// <summary>A wheel with prizes: once free in a while, and again for a film.</summary>
public partial class RouletteScreen : UiScreen
{
    private const string CountdownMask = "{0:D2}:{1:D2}:{2:D2}";

    /// <summary>Seconds in which everybody sees what was won, before the wheel can be spun again.</summary>
    private const float PauseAfterSpin = 1;

    [Authored] private Transform rotateTransform;
    [Authored] private ParticleEffect spinEffect;
    [Authored] private RouletteData rouletteData;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private SceneObject reloadTimer;
    [Authored] private Label timeForNextRefreshText;
    [Authored] private Button closeButton;
    [Authored] private Button freeSpinButton;
    [Authored] private SingleRewardedVideoButton rewardedVideoButton;

    /// <summary>In the order in which they pass the pointer.</summary>
    [Authored] private RouletteElement[] elements = [];

    [Authored] private SoundSettings? spinSound;
    [Authored] private SoundSettings? screenEnterSound;
    [Authored] private SoundSettings? rewardGetSound;
    [Authored] private SoundSettings? flyingCollectSound;

    private IRouletteSettings settings = null!;
    private RouletteElement? lastWinElement;
    private IAudioSourceWrapper? spinSoundWrapper;
    private int shownSeconds = -1;

    protected override Button? BackButton => closeButton;

    /// <summary>No spin is on its way.</summary>
    protected bool IsInIdle { get; private set; }

    protected RouletteData Data => rouletteData;

    protected Transform Wheel => rotateTransform;

    private TimeSpan TimeLeft => RouletteService.TimeLeft(settings.RouletteUpdateInterval);

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = (IRouletteSettings)settings!;
        rewardedVideoButton.Initialize(this.settings.Placement);
        spinEffect.Stop();
        lastWinElement?.HideWinEffect();
        moneyWidget.Initialize(this.settings.GetCurrency());
        screenEnterSound?.Play();
        RouletteService.UpdateTimerStartTime(this.settings.RouletteUpdateInterval);
        if (RouletteService.ShouldUpdateRewards)
        {
            RefreshRouletteItems();
        }
        else
        {
            RefreshSpinButtons();
            SetReward(GetRouletteRewards(refresh: false));
        }
        IsInIdle = true;
    }

    protected override void Enabled()
    {
        base.Enabled();
        closeButton.Clicked += CloseButton_OnClicked;
        rewardedVideoButton.OnRewardedVideoShown += RewardedVideoButton_OnRewardedVideoButtonShow;
        freeSpinButton.Clicked += FreeSpinButton_OnClicked;
    }

    protected override void Disabled()
    {
        base.Disabled();
        DisposeSpinSound();
        closeButton.Clicked -= CloseButton_OnClicked;
        rewardedVideoButton.OnRewardedVideoShown -= RewardedVideoButton_OnRewardedVideoButtonShow;
        freeSpinButton.Clicked -= FreeSpinButton_OnClicked;
    }

    protected override void Update()
    {
        SetUpdateTimer();
        if (IsInIdle && TimeLeft <= TimeSpan.Zero)
            RefreshRouletteItems();
    }

    /// <summary>Tells how long the next free spin will take to come.</summary>
    protected virtual void SetUpdateTimer()
    {
        var left = TimeLeft;
        if ((int)left.TotalSeconds == shownSeconds)
            return;
        shownSeconds = (int)left.TotalSeconds;
        timeForNextRefreshText.Text = RouletteUtil.ToTotalHHMMSS(left, CountdownMask);
    }

    protected virtual void Hide()
    {
        Tweens.Kill(this);
        UiManager?.Hide(ItemType!, null, null);
        settings.OnScreenHide?.Invoke();
    }

    /// <summary>Does nothing while the wheel turns.</summary>
    protected virtual void CloseButton_OnClicked()
    {
        if (IsInIdle)
            Hide();
    }

    protected virtual void FreeSpinButton_OnClicked()
    {
        // Not with a film's: while that ran, the next free one may have come.
        RouletteService.IsFreeSpinAvailable = false;
        Spin();
    }

    protected virtual void RewardedVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success)
            Spin();
    }

    protected virtual void RefreshSpinButtons()
    {
        bool isFree = RouletteService.IsFreeSpinAvailable;
        freeSpinButton.Owner.IsActive = isFree;
        rewardedVideoButton.Owner.IsActive = !isFree;
        reloadTimer.IsActive = !isFree;
        closeButton.Owner.IsActive = true;
    }

    protected virtual void HideSpinButtons()
    {
        freeSpinButton.Owner.IsActive = false;
        rewardedVideoButton.Owner.IsActive = false;
        reloadTimer.IsActive = true;
        closeButton.Owner.IsActive = false;
    }
}
