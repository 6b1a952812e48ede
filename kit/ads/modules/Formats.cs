using Modules.General;

namespace Modules.Advertising;

/// <summary>An advert in a strip, during play.</summary>
public interface IBanner : IEventAds
{
    bool IsBannerAvailable { get; }

    void ShowBanner(string placementName);

    void HideBanner();
}

/// <summary>An advert that interrupts the player.</summary>
public interface IInterstitial : IEventAds
{
    bool IsInterstitialAvailable { get; }

    void ShowInterstitial(string placementName);
}

/// <summary>An advert seen for a reward.</summary>
public interface IRewardedVideo : IEventAds
{
    bool IsVideoAvailable { get; }

    void ShowVideo(string placementName);
}

/// <summary>Interrupts with another game of the same makers.</summary>
public interface ICrossPromo
{
    bool IsInterstitialAvailable { get; }

    void ShowInterstitial();
}

/// <summary>For adverts that load as soon as their back end runs.</summary>
public interface IAdsInitializer
{
    void Initialize();
}

/// <inheritdoc cref="IBanner"/>
public abstract class BannerModuleImplementor(IAdvertisingService advertisingService) : EventAdsImplementor(advertisingService), IBanner
{
    public override AdModule AdModule => AdModule.Banner;

    public abstract bool IsBannerAvailable { get; set; }

    public abstract void ShowBanner(string placementName);

    public abstract void HideBanner();
}

/// <inheritdoc cref="IInterstitial"/>
public abstract class InterstitialModuleImplementor(IAdvertisingService advertisingService) : EventAdsImplementor(advertisingService), IInterstitial
{
    public override AdModule AdModule => AdModule.Interstitial;

    public abstract bool IsInterstitialAvailable { get; set; }

    public abstract void ShowInterstitial(string placementName);
}

/// <inheritdoc cref="IRewardedVideo"/>
public abstract class RewardedVideoModuleImplementor(IAdvertisingService advertisingService) : EventAdsImplementor(advertisingService), IRewardedVideo
{
    public override AdModule AdModule => AdModule.RewardedVideo;

    public abstract bool IsVideoAvailable { get; set; }

    public abstract void ShowVideo(string placementName);
}

/// <inheritdoc cref="ICrossPromo"/>
public abstract class CrossPromoModuleImplementor(IAdvertisingService advertisingService) : EventAdsImplementor(advertisingService), ICrossPromo
{
    public override AdModule AdModule => AdModule.Interstitial;

    public abstract bool IsInterstitialAvailable { get; set; }

    public abstract void ShowInterstitial();
}
