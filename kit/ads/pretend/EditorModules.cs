using Modules.General;

namespace Modules.Advertising;

/// <summary>Whether a pretend advertisement of one kind is ready. It is there again some seconds after each end.</summary>
internal sealed class PretendLoading
{
    private const string Identifier = "adIdentifier";

    private readonly EventAdsImplementor module;
    private readonly AdModuleSettings settings;
    private bool isShown;

    public PretendLoading(EventAdsImplementor module, AdModuleSettings settings)
    {
        (this.module, this.settings) = (module, settings);
        // First of all who listen: they may ask at once whether there is one.
        module.OnAdRespond += (_, _, _, result, _, _) => IsReady |= result == AdActionResultType.Success;
        module.OnAdShow += (_, _, result, _, _, _) =>
        {
            isShown = result == AdActionResultType.Success;
            IsReady &= !isShown;
        };
    }

    public bool IsReady { get; set; }

    public void Begin()
    {
        AdvertisingEditorCanvas.OnEditorAdHide += Canvas_OnEditorAdHide;
        Load(settings.firstLoadDelay);
    }

    private void Load(int seconds) =>
        Scheduler.Instance.CallMethodWithDelay(this, () => module.Invoke_OnAdRespond(seconds, AdActionResultType.Success, "", ""), seconds);

    private void Canvas_OnEditorAdHide(AdModule hidden, AdActionResultType result)
    {
        // Others show theirs on the same canvas.
        if (hidden != module.AdModule || !isShown)
            return;
        isShown = false;
        // Whoever waited for the end may fail: the next one is on its way before he hears of it.
        Load(settings.reloadDelay);
        module.Invoke_OnAdHide(result, "", Identifier);
    }
}

public sealed class AdvertisingEditorBannerModuleImplementor : BannerModuleImplementor, IAdsInitializer
{
    private readonly CustomBannerSettings settings;
    private readonly PretendLoading loading;

    public AdvertisingEditorBannerModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
        : base(service) => loading = new PretendLoading(this, this.settings = settings.EditorBannerSettings);

    public override bool IsBannerAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    public void Initialize() => loading.Begin();

    public override void ShowBanner(string placementName) => AdvertisingEditorCanvas.Template.Instance.ShowBanner(placementName, settings, Invoke_OnAdShow);

    public override void HideBanner() => AdvertisingEditorCanvas.Template.Instance.HideAdView(AdModule.Banner, AdActionResultType.Success);
}

public sealed class AdvertisingEditorInterstitialModuleImplementor : InterstitialModuleImplementor, IAdsInitializer
{
    private readonly AdvertisingEditorSettings settings;
    private readonly PretendLoading loading;

    public AdvertisingEditorInterstitialModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
        : base(service) => (this.settings, loading) = (settings, new PretendLoading(this, settings.EditorInterstitialModuleSettings));

    public override bool IsInterstitialAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    public void Initialize() => loading.Begin();

    public override void ShowInterstitial(string placementName) =>
        AdvertisingEditorCanvas.Template.Instance.ShowInterstitial(placementName, settings.EditorVideoSettings, settings.EditorInterstitialModuleSettings, Invoke_OnAdShow);
}

public sealed class AdvertisingEditorRewardedVideoModuleImplementor : RewardedVideoModuleImplementor, IAdsInitializer
{
    private readonly AdvertisingEditorSettings settings;
    private readonly PretendLoading loading;

    public AdvertisingEditorRewardedVideoModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
        : base(service) => (this.settings, loading) = (settings, new PretendLoading(this, settings.EditorRewardedVideoModuleSettings));

    public override bool IsVideoAvailable
    {
        get => loading.IsReady;
        set => loading.IsReady = value;
    }

    public void Initialize() => loading.Begin();

    public override void ShowVideo(string placementName) =>
        AdvertisingEditorCanvas.Template.Instance.ShowRewardedVideo(placementName, settings.EditorVideoSettings, settings.EditorRewardedVideoModuleSettings, Invoke_OnAdShow);
}
