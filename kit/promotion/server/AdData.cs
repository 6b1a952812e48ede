namespace Modules.CrossPromo;

/// <summary>A promoted game, its films and campaign.</summary>
public interface ICrossPromoAdData
{
    string AppId { get; }
    string AppName { get; }
    string StoreId { get; }
    string StoreUrl { get; }

    /// <summary>By which the system knows whether the player has the game already. Empty: nobody can tell.</summary>
    string DeepLink { get; }
    string VideoPortraitUrl { get; }
    string VideoLandscapeUrl { get; }
    string CampaignName { get; }
    string CampainId { get; }
    string ClickLookbackPeriod { get; }
    string ViewthroughLookbackPeriod { get; }
    string MediaSource { get; }
    string PortraitContentName { get; }
    string PromotionId { get; }
    string PromotionName { get; }
    string LandscapeContentName { get; }
    string CurrentAppId { get; }
}

/// <summary>Adds a page to play with, and a picture at the end.</summary>
public interface IInterstitialAdData : ICrossPromoAdData
{
    string AppDescription { get; }
    string BannerPortraitUrl { get; }
    string BannerLandscapeUrl { get; }
    string PlayableAdPortraitUrl { get; }
    string PlayableAdLandscapeUrl { get; }
}

public interface IInGameVideoAdData : ICrossPromoAdData;

public interface IPrioritizedAdData
{
    /// <summary>The lowest comes first.</summary>
    int Priority { get; }
}

public sealed class PrioritizedAdDataComparer : IComparer<IPrioritizedAdData>
{
    public int Compare(IPrioritizedAdData? x, IPrioritizedAdData? y) => Comparer<int?>.Default.Compare(x?.Priority, y?.Priority);
}

/// <summary>What both kinds take from the catalogue.</summary>
public abstract class CommonAdData(PromotionModel promotion, ArtItemModel? video) : ICrossPromoAdData, IPrioritizedAdData
{
    public string AppId { get; } = promotion.AppBundleId ?? "";
    public string AppName { get; } = promotion.AppName ?? "";
    public string StoreId { get; } = promotion.StoreId ?? "";
    public string StoreUrl { get; } = promotion.AppStoreUrl ?? "";
    public string DeepLink { get; } = promotion.AppDeepLink ?? "";
    public string VideoPortraitUrl { get; } = video?.PortraitUrl ?? "";
    public string VideoLandscapeUrl { get; } = video?.LandscapeUrl ?? "";
    public int Priority { get; } = promotion.Priority;
    public string CampaignName { get; } = promotion.CampaignName ?? "";
    public string CampainId { get; } = promotion.CampainId ?? "";
    public string PromotionId { get; } = promotion.PromotionId ?? "";
    public string PromotionName { get; } = promotion.PromotionName ?? "";
    public string ClickLookbackPeriod { get; } = promotion.AfClickLookback ?? "";
    public string ViewthroughLookbackPeriod { get; } = promotion.AfViewthroughLookback ?? "";
    public string MediaSource { get; } = promotion.MediaSource ?? "";
    public string PortraitContentName { get; } = video?.PortraitContentName ?? "";
    public string LandscapeContentName { get; } = video?.LandscapeContentName ?? "";
    public string CurrentAppId { get; } = promotion.CurrentAppId ?? "";
}

public sealed class InterstitialAdData(PromotionModel promotion, ArtItemModel? video, ArtItemModel? image, ArtItemModel? playable)
    : CommonAdData(promotion, video),
        IInterstitialAdData
{
    public string AppDescription { get; } = video?.Text ?? "";
    public string BannerPortraitUrl { get; } = image?.PortraitUrl ?? "";
    public string BannerLandscapeUrl { get; } = image?.LandscapeUrl ?? "";
    public string PlayableAdPortraitUrl { get; } = playable?.PortraitUrl ?? "";
    public string PlayableAdLandscapeUrl { get; } = playable?.LandscapeUrl ?? "";

    /// <summary>Nothing where there is nothing to show.</summary>
    public static InterstitialAdData? From(PromotionModel promotion)
    {
        var (image, video, playable) = (Find("IMAGE"), Find("VIDEO"), Find("PLAYABLE"));
        return image is null && video is null && playable is null ? null : new InterstitialAdData(promotion, video, image, playable);

        ArtItemModel? Find(string type) => promotion.Arts?.FirstOrDefault(art => art?.ContentType == type);
    }
}

public sealed class InGameVideoAdData(PromotionModel promotion, ArtItemModel video) : CommonAdData(promotion, video), IInGameVideoAdData
{
    /// <summary>Only a film that comes first is meant for the window.</summary>
    public static InGameVideoAdData? From(PromotionModel promotion) =>
        promotion.Arts is [{ ContentType: "VIDEO" } video, ..] ? new InGameVideoAdData(promotion, video) : null;
}
