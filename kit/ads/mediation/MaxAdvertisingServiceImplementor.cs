using Modules.General;

namespace Modules.Max;

/// <summary>Advertisements of the mediation. It has one module for each kind that has an ad unit in the settings.</summary>
public sealed class MaxAdvertisingServiceImplementor : IAdvertisingService
{
    private readonly MaxBannerModuleImplementor? banner;
    private readonly MaxInterstitialModuleImplementor? interstitial;
    private readonly MaxRewardedAdModuleImplementor? rewarded;

    public MaxAdvertisingServiceImplementor()
    {
        if (!ZorlMaxSettings.DoesInstanceExist)
        {
            CustomDebug.LogError("[MaxAdvertisingServiceImplementor] Need ZorlMaxSettings to init Max");
            return;
        }
        var settings = ZorlMaxSettings.Instance;
        if (settings.BannerId.Length > 0)
            banner = new MaxBannerModuleImplementor(this, settings);
        if (settings.InterstitialId.Length > 0)
            interstitial = new MaxInterstitialModuleImplementor(this, settings.InterstitialId);
        if (settings.RewardedId.Length > 0)
            rewarded = new MaxRewardedAdModuleImplementor(this, settings.RewardedId);
        SupportedAdsModules = [.. new IEventAds?[] { banner, interstitial, rewarded }.OfType<IEventAds>()];
    }

    public event Action<IInitializable, InitializationStatus>? OnServiceInitialized;

    public string ServiceName => "max";

    public bool IsSupportedByCurrentPlatform => true;

    public bool IsAsyncInitializationEnabled => false;

    public IReadOnlyList<IEventAds> SupportedAdsModules { get; } = [];

    private static IMaxSdk Sdk => ZorlMaxManager.Sdk;

    public void PreInitialize() { }

    public void SetUserConsent(bool isConsentAvailable) => ZorlMaxManager.SetUserConsent(isConsentAvailable);

    public void Initialize()
    {
        if (!ZorlMaxSettings.DoesInstanceExist)
        {
            GiveUp("Need ZorlMaxSettings asset to init Max");
            return;
        }
        if (ZorlMaxSettings.Instance.SdkKey.Length == 0)
        {
            GiveUp("no SdkKey specified in ZorlMaxSettings");
            return;
        }
        Sdk.IsVerbose = CustomDebug.Enable;
        if (ZorlMaxManager.HasUserConsent)
            Services.GetService<IAdvertisingIdentifier>()?.GetAdvertisingIdentifier(TakeUserId, shouldResetCachedId: false);
        SetUserConsent(ZorlMaxManager.HasUserConsent);
        Sdk.Initialized += Sdk_OnInitialized;
        Sdk.SdkKey = ZorlMaxSettings.Instance.SdkKey;
        Sdk.Initialize();
    }

    private static void TakeUserId(string id)
    {
        if (id is { Length: > 0 } and not AdvertisingIdentifierService.DefaultAdvertisingId)
            Sdk.UserId = id;
    }

    /// <summary>The start goes on without it: players get their game, and the other back ends theirs.</summary>
    private void GiveUp(string reason)
    {
        CustomDebug.LogError($"[MaxAdvertisingServiceImplementor - Initialize] {reason}");
        OnServiceInitialized.Raise(this, InitializationStatus.Warning);
    }

    private void Sdk_OnInitialized()
    {
        Sdk.Initialized -= Sdk_OnInitialized;
        CustomDebug.Log("[MaxAdvertisingServiceImplementor] The SDK is initialized");
        interstitial?.LoadInterstitial();
        rewarded?.LoadRewardedAd();
        banner?.LoadBanner();
        OnServiceInitialized.Raise(this, InitializationStatus.Success);
    }
}
