using Modules.General;

namespace Modules.Advertising;

/// <summary>Which pretend advertisements there are, how long they take, and how they are left.</summary>
public sealed class AdvertisingEditorSettings : ScriptableSingleton<AdvertisingEditorSettings>
{
    /// <summary>The kinds that exist, added up.</summary>
    [Authored] private int supportedModules = (int)(AdModule.RewardedVideo | AdModule.Interstitial | AdModule.Banner);
    [Authored, Module(AdModule.Banner)] private CustomBannerSettings customBannerSettings = new();
    [Authored, Module(AdModule.RewardedVideo | AdModule.Interstitial)] private VideoSettings videoSettings = new();
    [Authored, Module(AdModule.Interstitial)] private InterstitialSettings interstitialModuleSettings = new();
    [Authored, Module(AdModule.RewardedVideo)] private RewardedVideoSettings rewardedVideoModuleSettings = new();

    public CustomBannerSettings EditorBannerSettings => customBannerSettings;

    public VideoSettings EditorVideoSettings => videoSettings;

    public AdModuleSettings EditorInterstitialModuleSettings => interstitialModuleSettings;

    public AdModuleSettings EditorRewardedVideoModuleSettings => rewardedVideoModuleSettings;

    public IReadOnlyList<AdModule> SupportedModules =>
        [
            .. ((AdModuleSettings[])[customBannerSettings, interstitialModuleSettings, rewardedVideoModuleSettings])
                .Select(static one => one.ModuleType)
                .Where(module => (supportedModules & (int)module) != 0),
        ];
}

/// <summary>When one of a kind can be had, and which keys end it.</summary>
public abstract class AdModuleSettings
{
    /// <summary>Seconds after the start.</summary>
    public int firstLoadDelay = 1;

    /// <summary>Seconds after one has ended.</summary>
    public int reloadDelay = 2;

    public List<AdCloseStatusHotKey> hotKeys = [new() { hotkey = Key.Escape, closeResultType = AdActionResultType.Success }];

    public abstract AdModule ModuleType { get; }

    public struct AdCloseStatusHotKey
    {
        public Key hotkey;
        public AdActionResultType closeResultType;
    }
}

public sealed class InterstitialSettings : AdModuleSettings
{
    public override AdModule ModuleType => AdModule.Interstitial;
}

public sealed class RewardedVideoSettings : AdModuleSettings
{
    public override AdModule ModuleType => AdModule.RewardedVideo;
}

/// <summary>For those that cover the screen.</summary>
public sealed class VideoSettings
{
    /// <summary>Whoever leaves earlier is not paid.</summary>
    public float fullScreenAdDuration = 15;

    public float interstitialCloseButtonDelay = 5;
    public bool shouldUseUnscaledDeltaTime;
}
