namespace Modules.CrossPromo;

/// <summary>Has films for the window in the game's own screens, which takes them itself.</summary>
public sealed class InGameVideoAdSource : CommonAdSource<InGameVideoAdContent, IInGameVideoAdData>
{
    public override string Identifier => "InGameVideo";

    public override AdType AdType => AdType.InGameVideo;

    public InGameVideoAdContent? CheckoutAdContentToShowInternal(string placement) => CheckoutAdContentToShow(placement, null);

    protected override IAdImpressionQueue<IInGameVideoAdData>? CreateQueue(IAdSourcesConfigurationContext context) => context.InGameVideo?.CreateAdImpressionQueue();

    protected override async Task<InGameVideoAdContent> LoadAdContentAsync(IInGameVideoAdData data, ContentProvider provider, CancellationToken token)
    {
        string url = data.VideoPortraitUrl.Length > 0 ? data.VideoPortraitUrl : data.VideoLandscapeUrl;
        var file = await provider.RequestFileAsync(url, "mp4", Identifier, token);
        return new InGameVideoAdContent(data, file ?? throw new InvalidOperationException($"'{url}' cannot be had."));
    }

    protected override void ShowAdContent(string placement, InGameVideoAdContent content) =>
        throw new InvalidOperationException("Cannot show ad of this type by direct invokation.");
}
