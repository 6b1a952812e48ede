using Modules.General;
using TaskExtensions = Http.TaskExtensions;

namespace Modules.CrossPromo;

public enum InGameVideoViewStatus
{
    NoAdAvailable = 0,
    WaitingForAdAvailable = 1,
    PreparingVideoPlayer = 2,
    Ready = 3,
    Failed = 4,
    Playing = 5,
}

#pragma warning disable CA1001 // A source of cancellations that has no timer holds nothing to give back.

/// <summary>A small window in a screen of the game, in which another game's film runs. A tap leads to its store.</summary>
public sealed partial class InGameVideoViewController : Component
{
    // Seconds.
    private const float LookForSourceEvery = 0.1f;
    private const float LookForAdEvery = 0.25f;
    private const int AfterClosing = 100;

    private const float WatchedPart = 0.8f;
    private const string ShowEvent = "XPROMO_WINDOW_SHOW";

    /// <summary>Seen while there is no film yet.</summary>
    [Authored] private SceneObject? preloader;
    [Authored] private CanvasRect view;
    [Authored] private CanvasRect header;
    [Authored] private CanvasRect content;
    [Authored] private CanvasRect footer;
    [Authored] private CanvasRect playButtonTransform;
    [Authored] private AdVideoPlayer videoPlayer;
    [Authored] private Image background;
    [Authored] private Image headerBack;
    [Authored] private Image footerBack;
    [Authored] private Image buttonImage;
    [Authored] private Label title;
    [Authored] private Label appNameText;
    [Authored] private Label playButtonText;

    /// <summary>The whole window.</summary>
    [Authored] private Button button;
    [Authored] private Button playButton;
    [Authored] private Placement placement = Placement.MainMenu;

    private InGameVideoAdSource? adSource;
    private InGameVideoAdContent? adContent;
    private bool isClicked;

    /// <summary>To be played as soon as there is a film.</summary>
    private bool isPlayInvoked;
    private Task? prepareAdTask;
    private EngineCancellationTokenSource? prepareAdCancellation;

    // Heard in the next frame.
    public event Action<InGameVideoViewController, bool>? OnVisibilityChanged;
    public event Action<InGameVideoViewController>? AdReady;
    public event Action<InGameVideoViewController>? AdStarted;
    public event Action<InGameVideoViewController>? AdClicked;
    public event Action<InGameVideoViewController, AdImpressionResult>? AdClosed;

    public InGameVideoViewStatus Status { get; private set; }

    public bool IsVisible { get; private set; } = true;

    public bool IsReady => Status == InGameVideoViewStatus.Ready;

    public bool IsPlaying => Status == InGameVideoViewStatus.Playing;

    public bool IsInPlacement => Data?.crossPromoInGameSettings.ContainsKey(placement) ?? false;

    public bool IsAdAvailable => Status is InGameVideoViewStatus.PreparingVideoPlayer or InGameVideoViewStatus.Ready || (Source?.IsAdAvailable ?? false);

    public bool IsAdByGameSettingsAvailable => Service.GameData is { IsPersonalDataDeleted: false };

    public bool IsCanShow =>
        Network.IsReachable && IsAdByGameSettingsAvailable && IsInPlacement && Service.GameData!.CurrentPlayerLevel >= Data!.xPromoInGameStartLevel;

    private static CrossPromoService Service => CrossPromoService.Instance;

    private static ICrossPromoAbTestData? Data => Service.AbTestData;

    private InGameVideoAdSource? Source => adSource ??= Service.GetAdSource(AdType.InGameVideo) as InGameVideoAdSource;

    private string PlacementName => $"{placement}";

    public void Play()
    {
        if (IsPlaying)
            return;
        if (!IsReady || adContent is null)
        {
            isPlayInvoked = true;
            Prepare();
            return;
        }
        isClicked = isPlayInvoked = false;
        appNameText.Text = adContent.AdData.AppName;
        ShowWindow(true);
        Status = InGameVideoViewStatus.Playing;
        Service.RaiseAdStartedEvent(AdType.InGameVideo);
        Service.Tracker?.TrackImpression(adContent.AdData, PlacementName, CrossPromoSettings.Instance.Version);
        Service.Tracker?.TrackAdShow(ShowEvent, "video_shown", adContent.AdData, null);
        TaskExtensions.PostToOnEngineThread(AdStarted, this);
        videoPlayer.Play();
    }

    public void Prepare() => PrepareAd(0, prepareAdCancellation?.Token ?? default);

    /// <param name="preDelay">Milliseconds.</param>
    public void PrepareAd(int preDelay, CancellationToken token)
    {
        if (Status == InGameVideoViewStatus.NoAdAvailable && prepareAdTask is not { IsCompleted: false })
            prepareAdTask = PrepareAsync(preDelay / 1000f, token);
    }

    /// <summary>Without a film the window waits for one, and shows that it does.</summary>
    public void ShowAndPlay()
    {
        if (!IsAdAvailable)
            view.Owner.IsActive = false;
        Play();
    }

    /// <param name="destroying">Nothing comes after it.</param>
    public void CloseAd(bool destroying)
    {
        Status = InGameVideoViewStatus.NoAdAvailable;
        isPlayInvoked = false;
        if (destroying)
        {
            prepareAdCancellation?.Cancel();
            prepareAdCancellation?.Dispose();
            // Whoever comes back within the same frame begins anew.
            (prepareAdCancellation, prepareAdTask) = (null, null);
        }
        if (adContent is { } shown)
        {
            bool isWatched = videoPlayer.IsWatched || videoPlayer.Progress > WatchedPart;
            videoPlayer.Stop();
            view.Owner.IsActive = false;
            adContent = null;
            var result = new AdImpressionResult(AdImpressionStatus.Ok, shown.Placement) { IsWatched = isWatched, IsClicked = isClicked };
            shown.SetImpressionResult(result);
            TaskExtensions.PostToOnEngineThread(AdClosed, this, result);
        }
        if (!destroying)
            PrepareAd(AfterClosing, prepareAdCancellation?.Token ?? default);
    }

    public void ChangeVisibility(bool visible)
    {
        if (visible == IsVisible)
            return;
        IsVisible = content.Owner.IsActive = background.Owner.IsActive = visible;
        TaskExtensions.PostToOnEngineThread(OnVisibilityChanged, this, visible);
    }

    protected override void Enabled()
    {
        if (!IsCanShow)
        {
            ShowWindow(false);
            return;
        }
        prepareAdCancellation = new EngineCancellationTokenSource();
        button.Clicked += OpenStore;
        playButton.Clicked += OpenStore;
        videoPlayer.PrepareCompleted += VideoPlayer_PrepareCompleted;
        videoPlayer.ErrorReceived += VideoPlayer_ErrorReceived;
        ShowPreloader(true);
        ShowAndPlay();
        Arrange();
    }

    protected override void Disabled()
    {
        button.Clicked -= OpenStore;
        playButton.Clicked -= OpenStore;
        videoPlayer.PrepareCompleted -= VideoPlayer_PrepareCompleted;
        videoPlayer.ErrorReceived -= VideoPlayer_ErrorReceived;
        CloseAd(destroying: true);
    }

    private async Task PrepareAsync(float delay, CancellationToken token)
    {
        try
        {
            if (delay > 0)
                await Pause.For(delay, token);
            while (Source is null)
                await Pause.For(LookForSourceEvery, token);
            Status = InGameVideoViewStatus.WaitingForAdAvailable;
            while (!Source.IsAdAvailable || !TakeFilm(Source))
                await Pause.For(LookForAdEvery, token);
        }
        catch (OperationCanceledException) { }
    }

    private bool TakeFilm(InGameVideoAdSource source)
    {
        if (source.CheckoutAdContentToShowInternal(PlacementName) is not { } taken)
            return false;
        adContent = taken;
        taken.Placement = PlacementName;
        Status = InGameVideoViewStatus.PreparingVideoPlayer;
        view.Owner.IsActive = videoPlayer.Owner.IsActive = true;
        videoPlayer.OpenUrl(taken.VideoFile.Path);
        return true;
    }

    private void OpenStore()
    {
        if (adContent is null)
            return;
        isClicked = true;
        Service.Tracker?.TrackClickAndOpenStore(adContent.AdData, PlacementName, CrossPromoSettings.Instance.Version);
        TaskExtensions.PostToOnEngineThread(AdClicked, this);
        if (Data?.xPromoInGameCloseOnClick ?? false)
            view.Owner.IsActive = false;
    }

    private void VideoPlayer_PrepareCompleted(AdVideoPlayer player)
    {
        if (Status != InGameVideoViewStatus.PreparingVideoPlayer)
            return;
        Status = InGameVideoViewStatus.Ready;
        if (isPlayInvoked)
            ShowAndPlay();
        TaskExtensions.PostToOnEngineThread(AdReady, this);
    }

    private void VideoPlayer_ErrorReceived(AdVideoPlayer player, string message)
    {
        bool wasExpected = Status != InGameVideoViewStatus.NoAdAvailable;
        if (wasExpected)
            Status = InGameVideoViewStatus.Failed;
        if (adContent is not null)
            Service.Tracker?.TrackAdShow(ShowEvent, $"{Status}", adContent.AdData, null);
        if (!wasExpected)
            return;
        CloseAd(destroying: false);
        // The next one runs where this one should have.
        isPlayInvoked = true;
    }

    private void ShowWindow(bool isShown)
    {
        view.Owner.IsActive = isShown;
        ShowPreloader(false);
    }

    private void ShowPreloader(bool isShown)
    {
        if (preloader is not null)
            preloader.IsActive = isShown;
    }
}
