using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// Gives something for a film. Where there is none it waits, counts down, and shows the first that comes by itself.
/// </summary>
public class SingleRewardedVideoButton : Component
{
    private const float ButtonTimerValue = 10;
    private const int ButtonLabelCounterValue = 9;

    [Authored] private Button? rewardButton;
    [Authored] private SceneObject videoImageComponent;

    /// <summary>Turns while it waits.</summary>
    [Authored] private SceneObject advertisingLoaderComponent;

    [Authored] private Label counter;

    private string placement = "";
    private bool isTimerStarted;
    private int currentCounterValue;

    /// <summary>How often it has gone: when it comes back, it may offer something else.</summary>
    private int farewells;
    private float remainingTime;
    private IAdvertisingManager? advertisingManager;
    private IUiManager? uiManager;

    /// <summary>Hears of every outcome; only a success earns something.</summary>
    public Action<AdActionResultType>? OnRewardedVideoShown { get; set; }

    protected Button? RewardButton => rewardButton;

    protected IAdvertisingManager? AdvertisingManager => advertisingManager ??= Services.GetService<IAdvertisingManager>();

    private IUiManager? UiManager => uiManager ??= Services.GetService<IUiManager>() ?? Modules.UiKit.UiManager.Instance;

    public virtual void Initialize(string buttonPlacement)
    {
        placement = buttonPlacement;
        ResetButtonCondition();
    }

    public virtual void SetInteractable(bool isOn)
    {
        if (rewardButton is not null)
            rewardButton.IsInteractable = isOn;
    }

    /// <summary>As if nothing had happened yet.</summary>
    public virtual void ResetButtonCondition()
    {
        ShowFilm();
        StopWaiting();
    }

    protected override void Enabled()
    {
        if (rewardButton is not null)
            rewardButton.Clicked += RewardButton_OnClick;
    }

    protected override void Disabled()
    {
        farewells++;
        if (rewardButton is not null)
            rewardButton.Clicked -= RewardButton_OnClick;
    }

    protected override void Update()
    {
        if (!isTimerStarted)
            return;
        TryToShowRewardedVideo();
        int seconds = (int)MathF.Floor(remainingTime);
        if (seconds < currentCounterValue)
        {
            currentCounterValue = seconds;
            ShowCounter();
        }
        remainingTime -= Time.Frame;
    }

    protected virtual void OnRewardedVideoShow(AdActionResultType type)
    {
        SetInteractable(true);
        switch (type)
        {
            case AdActionResultType.Success or AdActionResultType.Skip:
                ResetButtonCondition();
                break;
            case AdActionResultType.NoInternet:
                ResetButtonCondition();
                UiManager?.PopupManager.Show<NoInternetPopupBase>(UiPopupType.NoInternet, null, null);
                break;
            case AdActionResultType.Error or AdActionResultType.NotAvailable:
                if (isTimerStarted)
                    currentCounterValue = (int)MathF.Floor(remainingTime);
                else
                    StartWaiting();
                ShowCounter();
                break;
        }
        OnRewardedVideoShown.Raise(type);
    }

    protected void ShowFilm()
    {
        videoImageComponent.IsActive = true;
        counter.Owner.IsActive = true;
        advertisingLoaderComponent.IsActive = false;
    }

    protected void StopWaiting()
    {
        isTimerStarted = false;
        // Else it would go on saying how far it had counted.
        counter.Text = "";
        currentCounterValue = ButtonLabelCounterValue;
        remainingTime = ButtonTimerValue;
    }

    /// <summary>It waits no longer, and looks as it did.</summary>
    protected void StopTimer() => isTimerStarted = false;

    protected void RewardButton_OnClick()
    {
        if (AdvertisingManager is not { } advertising)
            return;
        SetInteractable(false);
        isTimerStarted = false;
        AskForFilm(advertising);
    }

    private void TryToShowRewardedVideo()
    {
        if (AdvertisingManager is { } advertising && advertising.IsAdModuleByPlacementAvailable(AdModule.RewardedVideo, placement))
        {
            isTimerStarted = false;
            AskForFilm(advertising);
        }
        else if (!isTimerStarted)
            StartWaiting();
    }

    private void AskForFilm(IAdvertisingManager advertising)
    {
        int? answeredAt = null;
        advertising.TryShowAdByModule(AdModule.RewardedVideo, placement, Hear);

        // A reward may be reported after its film was closed. It counts while the player could still ask for the same thing here.
        void Hear(AdActionResultType type)
        {
            if (answeredAt is { } then && (then != farewells || !IsRunning || rewardButton is { IsInteractable: false }))
                return;
            answeredAt = farewells;
            OnRewardedVideoShow(type);
        }
    }

    private void StartWaiting()
    {
        videoImageComponent.IsActive = false;
        advertisingLoaderComponent.IsActive = true;
        isTimerStarted = true;
    }

    private void ShowCounter()
    {
        if (currentCounterValue >= 0)
            counter.Text = $"{currentCounterValue}";
        else
            counter.Owner.IsActive = false;
    }
}
