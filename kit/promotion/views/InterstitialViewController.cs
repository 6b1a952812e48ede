namespace Modules.CrossPromo;

/// <summary>What a promotion over the whole screen consists of.</summary>
public enum TypeOfCreative
{
    None = 0,
    Video = 1,
    PlayableAd = 2,

    /// <summary>The picture at the end.</summary>
    Banner = 3,
}

/// <summary>Shows a promotion over the whole screen: its film, its page and its picture, one after another. It is made for each showing, and ends with it.</summary>
public sealed class InterstitialViewController : Component
{
    private const float WatchedPart = 0.8f;

    [Authored] private AspectFitter aspectFitter;
    [Authored] private AdVideoPlayer videoPlayer;
    [Authored] private Button closeButton;
    [Authored] private Button skipButton;
    [Authored] private Button openStoreButton;
    [Authored] private Button videoOverlayButton;
    [Authored] private Button playButton;
    [Authored] private RawImage bannerImage;
    [Authored] private Image background;
    [Authored] private Label warningText;
    [Authored] private Label appNameText;
    [Authored] private Label appNameTextShadow;
    [Authored] private TypeOfCreative[] displaySequence = [];

    private readonly AdWebView webView = new();
    private readonly List<Action> queue = [];
    private int currentQueueIndex;
    private ICrossPromoAbTestData abTestData = new CrossPromoAbTestData();
    private InterstitialAdContent? adContent;
    private bool isClicked;
    private bool needSendImpression;
    private bool isPageBroken;

    /// <summary>The film has come to its end.</summary>
    public event Action<InterstitialViewController>? VideoPlayComplete;

    private static ICrossPromoTracker? Tracker => CrossPromoService.Instance.Tracker;

    /// <summary>There is something after the film.</summary>
    private bool IsNeedShowSkipButton => adContent is { VideoFile: not null } and not { PlayableAdFile: null, ImageFile: null };

    public void ShowAd(InterstitialAdContent content)
    {
        abTestData = CrossPromoService.Instance.AbTestData ?? abTestData;
        (adContent, isClicked, needSendImpression, currentQueueIndex) = (content, false, true, 0);
        appNameText.Text = appNameTextShadow.Text = content.AdData.AppName;
        appNameText.Color = abTestData.xPromoInterstitialAppNameColor;
        appNameTextShadow.Color = abTestData.xPromoInterstitialAppNameShadowColor;
        background.Color = abTestData.xPromoInterstitialBackgroundColor;
        foreach (var hidden in (Component[])[warningText, closeButton, skipButton, bannerImage])
            hidden.Owner.IsActive = false;
        ShowUiItems(false);
        BuildQueue(content);
        if (queue.Count == 0)
            closeButton.Owner.IsActive = true;
        else
            ShowCurrentCreative();
    }

    protected override void Enabled()
    {
        skipButton.Clicked += SkipButton_OnClick;
        closeButton.Clicked += CloseButton_OnClick;
        openStoreButton.Clicked += OpenStore;
        videoOverlayButton.Clicked += OpenStore;
        playButton.Clicked += OpenStore;
        videoPlayer.VideoPlayStarted += SendImpression;
        videoPlayer.LoopPointReached += VideoPlayer_LoopPointReached;
        videoPlayer.ErrorReceived += VideoPlayer_ErrorReceived;
        webView.OnClosedWebView += WebView_OnClosed;
        webView.OnErrorReceived += WebView_OnErrorReceived;
        webView.OnOpenStore += OpenStore;
    }

    protected override void Disabled()
    {
        skipButton.Clicked -= SkipButton_OnClick;
        closeButton.Clicked -= CloseButton_OnClick;
        openStoreButton.Clicked -= OpenStore;
        videoOverlayButton.Clicked -= OpenStore;
        playButton.Clicked -= OpenStore;
        videoPlayer.VideoPlayStarted -= SendImpression;
        videoPlayer.LoopPointReached -= VideoPlayer_LoopPointReached;
        videoPlayer.ErrorReceived -= VideoPlayer_ErrorReceived;
        webView.OnClosedWebView -= WebView_OnClosed;
        webView.OnErrorReceived -= WebView_OnErrorReceived;
        webView.OnOpenStore -= OpenStore;
    }

    /// <summary>Escape presses the button that leads out, where there is one.</summary>
    protected override void Update()
    {
        if (!Keys.WasPressed(Key.Escape))
            return;
        if (closeButton.Owner.IsActive)
            CloseButton_OnClick();
        else if (skipButton.Owner.IsActive)
            SkipButton_OnClick();
    }

    protected override void Destroyed()
    {
        CloseAd();
        bannerImage.Texture?.Unload();
    }

    // ---- the steps

    private void BuildQueue(InterstitialAdContent content)
    {
        queue.Clear();
        foreach (var creative in displaySequence)
            switch (creative)
            {
                case TypeOfCreative.Video when content.VideoFile is { } video:
                    if (File.Exists(video.Path))
                        videoPlayer.OpenUrl(video.Path);
                    queue.Add(ShowVideo);
                    break;
                case TypeOfCreative.PlayableAd when content.PlayableAdFile is { } page && File.Exists(page.Path):
                    webView.Create((CanvasRect)Transform);
                    webView.LoadFromFile(page.Path);
                    queue.Add(ShowPlayableAd);
                    break;
                case TypeOfCreative.Banner when content.ImageFile is { } image:
                    LoadBanner(image.Path);
                    queue.Add(ShowBanner);
                    break;
            }
    }

    private void LoadBanner(string path)
    {
        if (!File.Exists(path) || PictureFile.Read(File.ReadAllBytes(path)) is not { } picture)
        {
            Log($"End Card file not found by URL: {path}");
            return;
        }
        bannerImage.Texture = picture;
        aspectFitter.Ratio = (float)picture.Width / picture.Height;
    }

    private void ShowCurrentCreative()
    {
        if (currentQueueIndex < queue.Count)
            queue[currentQueueIndex]();
    }

    private void ShowNextCreative(bool toCloseIfLast)
    {
        currentQueueIndex++;
        if (toCloseIfLast && currentQueueIndex >= queue.Count)
            CloseAd();
        else
            ShowCurrentCreative();
    }

    private bool IsCurrent(Action step) => currentQueueIndex < queue.Count && queue[currentQueueIndex] == step;

    private void ShowVideo()
    {
        ShowUiItems(true);
        var (button, delay) = IsNeedShowSkipButton
            ? (skipButton, abTestData.xPromoInterstitialSkipButtonShowDelay)
            : (closeButton, abTestData.xPromoInterstitialCloseButtonShowDelay);
        int step = currentQueueIndex;
        // After the last step it stays where it is.
        Tween.After(delay, () => button.Owner.IsActive |= Math.Min(currentQueueIndex, queue.Count - 1) == step && !closeButton.Owner.IsActive).EndsWith(this);
        videoPlayer.Play();
    }

    private void ShowPlayableAd()
    {
        closeButton.Owner.IsActive = skipButton.Owner.IsActive = false;
        ShowUiItems(false);
        videoPlayer.Stop();
        if (isPageBroken)
            ShowNextCreative(toCloseIfLast: true);
        else
            webView.Show(SendImpression);
    }

    private void ShowBanner()
    {
        ShowUiItems(false);
        skipButton.Owner.IsActive = false;
        closeButton.Owner.IsActive = bannerImage.Owner.IsActive = true;
        videoPlayer.Stop();
        SendImpression();
    }

    private void ShowUiItems(bool areShown)
    {
        foreach (var item in (Component[])[playButton, openStoreButton, appNameText, appNameTextShadow])
            item.Owner.IsActive = areShown;
    }

    // ---- what happens

    private void SendImpression()
    {
        if (!needSendImpression || adContent is null)
            return;
        needSendImpression = false;
        Tracker?.TrackImpression(adContent.AdData, adContent.Placement, CrossPromoSettings.Instance.Version);
    }

    private void OpenStore()
    {
        if (adContent is null)
            return;
        isClicked = true;
        Tracker?.TrackClickAndOpenStore(adContent.AdData, adContent.Placement, CrossPromoSettings.Instance.Version);
        if (abTestData.xPromoInterstitialCloseOnCLick)
            CloseAd();
        else
            ShowNextCreative(toCloseIfLast: false);
    }

    private void SkipButton_OnClick()
    {
        Log("SkipButton Pressed");
        SkipVideo();
    }

    private void CloseButton_OnClick()
    {
        Log("CloseButton Pressed");
        CloseAd();
    }

    private void SkipVideo()
    {
        skipButton.Owner.IsActive = false;
        closeButton.Owner.IsActive = true;
        videoPlayer.Pause();
        ShowNextCreative(toCloseIfLast: false);
    }

    private void VideoPlayer_LoopPointReached(AdVideoPlayer player)
    {
        if (!abTestData.xPromoInterstitialIsVideoLooped)
            SkipVideo();
        VideoPlayComplete.Raise(this);
    }

    /// <summary>Nobody waits in front of a film that does not come.</summary>
    private void VideoPlayer_ErrorReceived(AdVideoPlayer player, string message)
    {
        if (IsCurrent(ShowVideo))
            SkipVideo();
    }

    private void WebView_OnClosed()
    {
        ShowNextCreative(toCloseIfLast: true);
        webView.Hide(webView.DestroyWebView);
    }

    /// <summary>Pages are read while the film runs, and their turn may be yet to come.</summary>
    private void WebView_OnErrorReceived()
    {
        isPageBroken = true;
        if (IsCurrent(ShowPlayableAd))
            ShowNextCreative(toCloseIfLast: true);
    }

    private void CloseAd()
    {
        if (adContent is not { } content)
            return;
        adContent = null;
        bool isWatched = videoPlayer.IsWatched || videoPlayer.Progress >= WatchedPart;
        queue.Clear();
        videoPlayer.Stop();
        webView.DestroyWebView();
        content.SetImpressionResult(new AdImpressionResult(AdImpressionStatus.Ok, content.Placement) { IsWatched = isWatched, IsClicked = isClicked });
        Tracker?.TrackAdShow("XPROMO_INTER_SHOW", "video_shown", content.AdData, $"{isWatched}");
        Owner.Destroy();
    }

    private static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.Interstitial, message);
}
