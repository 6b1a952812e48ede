using Modules.General;

namespace Modules.Advertising;

/// <summary>Shows pretend advertisements over everything else: a joke with a countdown, which earns what was promised once it is over, or a banner.</summary>
public sealed class AdvertisingEditorCanvas : Component
{
    private const string Path = "AdvertisingEditorCanvas";
    private const string Identifier = "adIdentifier";

    /// <summary>In which a full screen leaves.</summary>
    private const float LeaveSeconds = 0.2f;

    private static readonly int leave = Animator.Parameter("Leave");
    private static readonly int noise = Animator.Parameter("Noise");

    [Authored] private Button closeButton;
    [Authored] private BannerView bannerView;
    [Authored] private SceneObject fullScreenAdView;

    /// <summary>One of its children is shown, each time the next.</summary>
    [Authored] private Transform adverts;
    [Authored] private Label fullScreenAdText;
    [Authored] private Label placementText;
    [Authored] private Label timerText;

    /// <summary>Its parent is the whole clock.</summary>
    [Authored] private Image countdown;

    /// <summary>Plays the noises, while all other sounds are silent.</summary>
    [Authored] private AudioSource noises;

    /// <summary>Plays as long as the full screen is there.</summary>
    [Authored] private AudioSource tune;

    private readonly SimpleTimer timer = new(0, null);
    private readonly SimpleTimer interstitialCloseButtonTimer = new(0, null);
    private AdModuleSettings? moduleSettings;
    private AdModule currentModule;
    private float duration;
    private int shownSeconds = -1;
    private bool isUnscaled;
    private bool isShown;
    private int lastAdvert = -1;

    static AdvertisingEditorCanvas() => Runtime.AlsoReset(static () => (Template, OnEditorAdHide, OnEditorAdClick) = (new(Path), null, null));

    public static event Action<AdModule, AdActionResultType>? OnEditorAdHide;

    /// <summary>Somebody has pressed the button on one. It makes a noise, and leads nowhere.</summary>
    public static event Action<AdModule>? OnEditorAdClick;

    public static ResourceSceneObject Template { get; private set; } = new(Path);

    private bool IsUp => currentModule == AdModule.Banner ? bannerView.IsShown : isShown;

    /// <summary>The template, loaded when it is first asked for.</summary>
    public class ResourceAsset(string path)
    {
        private AdvertisingEditorCanvas? asset;

        public AdvertisingEditorCanvas Value =>
            asset = asset.OrNone() ?? Assets.Load<AdvertisingEditorCanvas>(path) ?? throw new InvalidOperationException($"There is no template {path}.");
    }

    /// <summary>With its one copy in the scene. Where that is gone, another is made.</summary>
    public sealed class ResourceSceneObject(string path) : ResourceAsset(path)
    {
        private AdvertisingEditorCanvas? instance;

        public AdvertisingEditorCanvas Instance => instance = instance.OrNone() ?? Value.Copy();
    }

    public void ShowBanner(string placementName, CustomBannerSettings settings, Action<AdActionResultType, int, string, string> showCallback)
    {
        (currentModule, moduleSettings) = (AdModule.Banner, settings);
        bannerView.Show(settings, placementName);
        Tell(showCallback);
    }

    public void ShowInterstitial(string placementName, VideoSettings video, AdModuleSettings settings, Action<AdActionResultType, int, string, string> showCallback) =>
        ShowFullScreen(AdModule.Interstitial, placementName, video, settings, video.interstitialCloseButtonDelay, showCallback);

    public void ShowRewardedVideo(string placementName, VideoSettings video, AdModuleSettings settings, Action<AdActionResultType, int, string, string> showCallback) =>
        ShowFullScreen(AdModule.RewardedVideo, placementName, video, settings, 0, showCallback);

    public void HideAdView(AdModule module, AdActionResultType resultStatus)
    {
        if (module == AdModule.Banner)
        {
            bannerView.Hide();
        }
        else if (module is AdModule.RewardedVideo or AdModule.Interstitial)
        {
            isShown = false;
            fullScreenAdView.Get<Animator>()?.SetTrigger(leave);
            Tween.After(LeaveSeconds, () => fullScreenAdView.IsActive = isShown).Unscaled().EndsWith(this);
        }
        else
        {
            CustomDebug.LogError("Try to hide advertising with unknown type!");
            return;
        }
        Scheduler.Instance.CallMethodWithDelay(this, () => OnEditorAdHide.Raise(module, resultStatus), 0);
    }

    public void ChangeCloseButtonActivity(bool isActive) => closeButton.Owner.IsActive = isActive;

    protected override void Created()
    {
        fullScreenAdView.IsActive = bannerView.Owner.IsActive = false;
        foreach (var button in Buttons("Noise"))
            button.Clicked += () => MakeNoise(button);
    }

    protected override void Enabled()
    {
        closeButton.Clicked += Leave;
        Application.Quitting += EarnAtLast;
    }

    protected override void Disabled()
    {
        closeButton.Clicked -= Leave;
        Application.Quitting -= EarnAtLast;
    }

    protected override void Update()
    {
        if (isShown)
            CountDown();
        foreach (var key in moduleSettings?.hotKeys ?? [])
            if (IsUp && Keys.WasPressed(key.hotkey))
                HideAdView(currentModule, key.closeResultType);
        if (isShown && closeButton.CanBeUsed && Keys.WasPressed(Key.Escape))
            Pointer.Press(closeButton);
    }

    private void CountDown()
    {
        float passed = isUnscaled ? Time.UnscaledFrame : Time.Frame;
        interstitialCloseButtonTimer.CustomUpdate(passed);
        timer.CustomUpdate(passed);
        int seconds = (int)MathF.Ceiling(timer.RemainingTime);
        if (seconds != shownSeconds)
            timerText.Text = $"{shownSeconds = seconds}";
        // What has run down can only be closed.
        countdown.Transform.Parent!.Owner.IsActive = seconds > 0;
        countdown.FillAmount = duration > 0 ? timer.RemainingTime / duration : 0;
    }

    private void ShowFullScreen(
        AdModule module,
        string placementName,
        VideoSettings video,
        AdModuleSettings settings,
        float closeDelay,
        Action<AdActionResultType, int, string, string> showCallback
    )
    {
        (currentModule, moduleSettings, isShown) = (module, settings, true);
        duration = video.fullScreenAdDuration;
        timer.ResetTimer(duration, null);
        isUnscaled = video.shouldUseUnscaledDeltaTime;
        ChangeCloseButtonActivity(false);
        interstitialCloseButtonTimer.ResetTimer(closeDelay, () => ChangeCloseButtonActivity(true));
        (fullScreenAdText.Text, placementText.Text) = ($"{module}", placementName);
        fullScreenAdText.Owner.IsActive = placementText.Owner.IsActive = Application.HasDeveloperTools;
        lastAdvert = lastAdvert < 0 ? Chance.Between(0, adverts.ChildCount) : (lastAdvert + 1) % adverts.ChildCount;
        ShowOne(adverts, lastAdvert);
        fullScreenAdView.IsActive = true;
        if (Services.SoundManager is not { IsMusicEnabled: false })
            tune.Play();
        fullScreenAdView.Get<Animator>()?.Rebind();
        Tell(showCallback);
    }

    private void Leave()
    {
        if (isShown)
            HideAdView(currentModule, timer.RemainingTime <= 0 ? AdActionResultType.Success : AdActionResultType.Skip);
    }

    /// <summary>A film that has run down was seen, also by a player who then closes the whole game instead of the film.</summary>
    private void EarnAtLast()
    {
        if (isShown && timer.RemainingTime <= 0)
            OnEditorAdHide.Raise(currentModule, AdActionResultType.Success);
    }

    private void MakeNoise(Button button)
    {
        OnEditorAdClick.Raise(isShown ? currentModule : AdModule.Banner);
        button.GetAbove<Animator>()?.SetTrigger(noise);
        // The manager of sounds is blocked while a film runs: the player's own switch counts.
        if (Services.StatisticsManager is { IsSoundEnabled: false })
            return;
        noises.Stop();
        noises.Play();
    }

    private List<Button> Buttons(string name)
    {
        var all = new List<Button>();
        GetBelow(all, evenInactive: true);
        return all.FindAll(one => one.Owner.Name == name);
    }

    internal static void ShowOne(Transform many, int index)
    {
        for (int i = 0; i < many.ChildCount; i++)
            many.Child(i).Owner.IsActive = i == index;
    }

    private void Tell(Action<AdActionResultType, int, string, string> showCallback) =>
        Scheduler.Instance.CallMethodWithDelay(this, () => showCallback(AdActionResultType.Success, 0, "", Identifier), 0);
}
