namespace Modules.CrossPromo;

/// <summary>Shows promotions over the whole screen.</summary>
/// <param name="template">Without one, the usual view.</param>
public sealed class InterstitialAdSource(InterstitialViewController? template = null) : CommonAdSource<InterstitialAdContent, IInterstitialAdData>
{
    private const string ViewPath = "InterstitialPromo/InterstitialView";

    private InterstitialViewController? interstitialViewController = template;

    public override string Identifier => "Interstitial";

    public override AdType AdType => AdType.Interstitial;

    protected override IAdImpressionQueue<IInterstitialAdData>? CreateQueue(IAdSourcesConfigurationContext context) => context.Interstitial?.CreateAdImpressionQueue();

    protected override async Task<InterstitialAdContent> LoadAdContentAsync(IInterstitialAdData data, ContentProvider provider, CancellationToken token)
    {
        bool isPortrait = Screen.Width < Screen.Height;
        var video = await Load(data.VideoPortraitUrl, data.VideoLandscapeUrl, "mp4");
        var playable = await Load(data.PlayableAdPortraitUrl, data.PlayableAdLandscapeUrl, "html");
        var image = await Load(data.BannerPortraitUrl, data.BannerLandscapeUrl, "jpg");
        return new InterstitialAdContent(data, video, playable, image);

        async Task<IContentFileDescriptor?> Load(string portraitUrl, string landscapeUrl, string extension)
        {
            string url = isPortrait ? portraitUrl : landscapeUrl;
            if (url.Length > 0)
                return await provider.RequestFileAsync(url, extension, Identifier, token);
            CrossPromoDebug.Log(CrossPromoDebug.AdSource, $"Cross-Promo Type:[{Identifier}] Extension:[{extension}] Url is null.");
            return null;
        }
    }

    protected override void ShowAdContent(string placement, InterstitialAdContent content)
    {
        CrossPromoDebug.Log(CrossPromoDebug.Interstitial, $"Show interstitial '{content.AdData.PromotionName}'");
        content.Placement = placement;
        interstitialViewController ??= Assets.Load<InterstitialViewController>(ViewPath) ?? throw new InvalidOperationException($"There is no template {ViewPath}.");
        interstitialViewController.Copy().ShowAd(content);
        CrossPromoService.Instance.ReloadWaterfall();
    }
}
