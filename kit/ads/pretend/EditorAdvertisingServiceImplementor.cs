using Modules.General;

namespace Modules.Advertising;

/// <summary>The desktop's advertisements: little jokes out of the game's own world. Nobody's server is asked for them.</summary>
public sealed class EditorAdvertisingServiceImplementor : IAdvertisingService
{
    public EditorAdvertisingServiceImplementor(AdvertisingEditorSettings settings) =>
        SupportedAdsModules = [.. settings.SupportedModules.Select(module => Make(module, settings))];

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public string ServiceName => "editor";

    public bool IsSupportedByCurrentPlatform => true;

    /// <summary>It only looks into its settings.</summary>
    public bool IsAsyncInitializationEnabled => false;

    public IReadOnlyList<IEventAds> SupportedAdsModules { get; }

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) { }

    public void Initialize()
    {
        OnServiceInitialized.Raise(this, InitializationStatus.Success);
        foreach (var module in SupportedAdsModules.OfType<IAdsInitializer>())
            module.Initialize();
    }

    private IEventAds Make(AdModule module, AdvertisingEditorSettings settings) =>
        module switch
        {
            AdModule.Banner => new AdvertisingEditorBannerModuleImplementor(this, settings),
            AdModule.Interstitial => new AdvertisingEditorInterstitialModuleImplementor(this, settings),
            _ => new AdvertisingEditorRewardedVideoModuleImplementor(this, settings),
        };
}
