using Modules.General;

namespace Modules.Advertising;

/// <summary>Loads and ends pretend advertisements of one kind. They are there again some seconds after each end.</summary>
internal sealed class PretendLoading(EventAdsImplementor module, AdModuleSettings settings)
{
    private const string Identifier = "adIdentifier";

    public void Begin()
    {
        AdvertisingEditorCanvas.OnEditorAdHide += Canvas_OnEditorAdHide;
        Load(settings.firstLoadDelay);
    }

    private void Load(int seconds) =>
        Scheduler.Instance.CallMethodWithDelay(this, () => module.Invoke_OnAdRespond(seconds, AdActionResultType.Success, "", ""), seconds);

    private void Canvas_OnEditorAdHide(AdModule hidden, AdActionResultType result)
    {
        if (hidden != module.AdModule)
            return;
        module.Invoke_OnAdHide(result, "", Identifier);
        Load(settings.reloadDelay);
    }
}

public sealed class AdvertisingEditorBannerModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
    : BannerModuleImplementor(service),
        IAdsInitializer
{
    public override bool IsBannerAvailable { get; set; }

    public void Initialize() => new PretendLoading(this, settings.EditorBannerSettings).Begin();

    public override void ShowBanner(string placementName) =>
        AdvertisingEditorCanvas.Shared.ShowBanner(placementName, settings.EditorBannerSettings, Invoke_OnAdShow);

    public override void HideBanner() => AdvertisingEditorCanvas.Shared.HideAdView(AdModule.Banner, AdActionResultType.Success);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType responseResultType, string errorDescription, string adIdentifier)
    {
        IsBannerAvailable |= responseResultType == AdActionResultType.Success;
        base.Invoke_OnAdRespond(delay, responseResultType, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType responseResultType, int delay, string errorDescription, string adIdentifier)
    {
        IsBannerAvailable &= responseResultType != AdActionResultType.Success;
        base.Invoke_OnAdShow(responseResultType, delay, errorDescription, adIdentifier);
    }
}

public sealed class AdvertisingEditorInterstitialModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
    : InterstitialModuleImplementor(service),
        IAdsInitializer
{
    public override bool IsInterstitialAvailable { get; set; }

    public void Initialize() => new PretendLoading(this, settings.EditorInterstitialModuleSettings).Begin();

    public override void ShowInterstitial(string placementName) =>
        AdvertisingEditorCanvas.Shared.ShowInterstitial(placementName, settings.EditorVideoSettings, settings.EditorInterstitialModuleSettings, Invoke_OnAdShow);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType responseResultType, string errorDescription, string adIdentifier)
    {
        IsInterstitialAvailable |= responseResultType == AdActionResultType.Success;
        base.Invoke_OnAdRespond(delay, responseResultType, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType responseResultType, int delay, string errorDescription, string adIdentifier)
    {
        IsInterstitialAvailable &= responseResultType != AdActionResultType.Success;
        base.Invoke_OnAdShow(responseResultType, delay, errorDescription, adIdentifier);
    }
}

public sealed class AdvertisingEditorRewardedVideoModuleImplementor(IAdvertisingService service, AdvertisingEditorSettings settings)
    : RewardedVideoModuleImplementor(service),
        IAdsInitializer
{
    public override bool IsVideoAvailable { get; set; }

    public void Initialize() => new PretendLoading(this, settings.EditorRewardedVideoModuleSettings).Begin();

    public override void ShowVideo(string placementName) =>
        AdvertisingEditorCanvas.Shared.ShowRewardedVideo(placementName, settings.EditorVideoSettings, settings.EditorRewardedVideoModuleSettings, Invoke_OnAdShow);

    public override void Invoke_OnAdRespond(int delay, AdActionResultType responseResultType, string errorDescription, string adIdentifier)
    {
        IsVideoAvailable |= responseResultType == AdActionResultType.Success;
        base.Invoke_OnAdRespond(delay, responseResultType, errorDescription, adIdentifier);
    }

    public override void Invoke_OnAdShow(AdActionResultType responseResultType, int delay, string errorDescription, string adIdentifier)
    {
        IsVideoAvailable &= responseResultType != AdActionResultType.Success;
        base.Invoke_OnAdShow(responseResultType, delay, errorDescription, adIdentifier);
    }
}
