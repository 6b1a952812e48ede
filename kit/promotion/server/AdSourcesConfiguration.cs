using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>The catalogue of promotions, by where they are shown.</summary>
public interface IAdSourcesConfigurationContext
{
    AdType[] AffectedAdTypes { get; }

    IInterstitialAdSourceConfiguration? Interstitial { get; }

    IInGameVideoAdSourceConfiguration? InGameVideo { get; }
}

public interface IInterstitialAdSourceConfiguration
{
    IAdImpressionQueue<IInterstitialAdData> CreateAdImpressionQueue();
}

public interface IInGameVideoAdSourceConfiguration
{
    IAdImpressionQueue<IInGameVideoAdData> CreateAdImpressionQueue();
}

/// <inheritdoc cref="IAdSourcesConfigurationContext"/>
public sealed class AdSourcesConfiguration : IAdSourcesConfigurationContext
{
    /// <exception cref="JsonException">That is no catalogue.</exception>
    public AdSourcesConfiguration(string json)
    {
        var model = JsonConvert.DeserializeObject<AdSourcesConfigurationModel>(json) ?? new AdSourcesConfigurationModel();
        if (Collect(model.Interstitials, InterstitialAdData.From) is { } interstitials)
            Interstitial = new InterstitialAdSourceConfiguration(interstitials);
        if (Collect(model.Windows, InGameVideoAdData.From) is { } windows)
            InGameVideo = new InGameVideoAdSourceConfiguration(windows);
        AffectedAdTypes = [.. Interstitial is null ? [] : (AdType[])[AdType.Interstitial], .. InGameVideo is null ? [] : (AdType[])[AdType.InGameVideo]];
    }

    public AdType[] AffectedAdTypes { get; }

    public IInterstitialAdSourceConfiguration? Interstitial { get; }

    public IInGameVideoAdSourceConfiguration? InGameVideo { get; }

    private static List<T>? Collect<T>(PromotionModel[]? promotions, Func<PromotionModel, T?> read)
        where T : class
    {
        var all = promotions?.OfType<PromotionModel>().Select(read).OfType<T>().ToList();
        return all is { Count: > 0 } ? all : null;
    }
}

public sealed class InterstitialAdSourceConfiguration(IReadOnlyList<InterstitialAdData> adData) : IInterstitialAdSourceConfiguration
{
    private readonly PrioritizedList<InterstitialAdData> adData = new(adData);

    public IAdImpressionQueue<IInterstitialAdData> CreateAdImpressionQueue() => new AdImpressionWaterfall<IInterstitialAdData>(adData.Sorted);
}

public sealed class InGameVideoAdSourceConfiguration(IReadOnlyList<InGameVideoAdData> adData) : IInGameVideoAdSourceConfiguration
{
    private readonly PrioritizedList<InGameVideoAdData> adData = new(adData);

    public IAdImpressionQueue<IInGameVideoAdData> CreateAdImpressionQueue() => new AdImpressionWaterfall<IInGameVideoAdData>(adData.Sorted);
}

/// <summary>Promotions in the order in which they are shown; equal ones stay as the catalogue has them.</summary>
internal sealed class PrioritizedList<T>(IEnumerable<T> items)
    where T : class, IPrioritizedAdData
{
    public IReadOnlyList<T> Sorted => field ??= [.. items.Order<T>(new PrioritizedAdDataComparer())];
}

/// <summary>The catalogue as the server writes it. Keys that are misspelt there are so here.</summary>
public sealed class AdSourcesConfigurationModel
{
    /// <summary>For a kind of showing that exists no more.</summary>
    [JsonProperty("xPromo_Cord")]
    public PromotionModel[]? Cords { get; set; }

    [JsonProperty("xPromo_Inter")]
    public PromotionModel[]? Interstitials { get; set; }

    [JsonProperty("xPromo_Window")]
    public PromotionModel[]? Windows { get; set; }
}

/// <summary>One promoted game.</summary>
public sealed class PromotionModel
{
    public string? AppBundleId { get; set; }
    public string? AppName { get; set; }
    public string? AppDeepLink { get; set; }
    public string? StoreId { get; set; }
    public string? AppStoreUrl { get; set; }
    public int Priority { get; set; }
    public string? CampainId { get; set; }
    public string? CampaignName { get; set; }
    public string? PromotionId { get; set; }
    public string? PromotionName { get; set; }
    public string? AfClickLookback { get; set; }
    public string? AfViewthroughLookback { get; set; }
    public string? MediaSource { get; set; }
    public string? CurrentAppId { get; set; }
    public ArtItemModel?[]? Arts { get; set; }
}

/// <summary>A film, a page or a picture, in both formats of a screen.</summary>
public sealed class ArtItemModel
{
    /// <summary>"IMAGE", "VIDEO" or "PLAYABLE".</summary>
    public string? ContentType { get; set; }
    public string? LandscapeContentName { get; set; }
    public string? LandscapeUrl { get; set; }
    public string? PortraitContentName { get; set; }
    public string? PortraitUrl { get; set; }
    public string? Text { get; set; }
}
