namespace Modules.General;

/// <summary>
/// An asset that settings refer to without loading it. In content files it is a path, <c>icon: Textures/Common/icon_coin</c>,
/// or a stored identifier, <c>icon: { assetGUID: 4f1c... }</c>, which leads to a path through the table of <see cref="GUIDMapper"/>.
/// </summary>
public class AssetLink : Links.Asset, IContentForm<AssetLink>
{
    public const string RESOURCE_FOLDER = AssetResource.RESOURCE_FOLDER;
    public const string STREAMING_ASSETS_FOLDER = AssetStreaming.STREAMING_ASSETS_FOLDER;

    private readonly string assetGUID = "";
    private AssetResource? resource;
    private AssetStreaming? streaming;

    /// <summary>Only authoring tools know the path of an asset: in the running game such a link stays empty.</summary>
    public AssetLink(EngineObject? asset) => SetAsset(asset);

    /// <param name="path">With its folder and its extension: "Assets/Resources/Icons/coin.png".</param>
    public AssetLink(string path) => FullPath = path;

    private AssetLink(string assetGUID, bool isIdentifier) => this.assetGUID = isIdentifier ? assetGUID : "";

    /// <summary>Empty where the identifier leads nowhere.</summary>
    public string FullPath
    {
        get => field ??= GUIDMapper.GUIDToAssetPath(assetGUID);
        private init;
    }

    public bool IsAssetExists => FullPath.Length > 0;

    public string Name => field ??= NameIn(PathUtils.RemovePathExtension(FullPath));

    public string ResourcePath => field ??= PathUtils.After(FullPath, RESOURCE_FOLDER) is { } path ? PathUtils.RemovePathExtension(path) : "";

    public string StreamingAssetPath => IsStreamingAsset ? Streaming.StreamingAssetPath : "";

    public string CachedWWWStreamingAssetPath => IsStreamingAsset ? Streaming.CachedWWWStreamingAssetPath : "";

    public bool IsResource => ResourcePath.Length > 0;

    public bool IsStreamingAsset => PathUtils.After(FullPath, STREAMING_ASSETS_FOLDER) is { Length: > 0 };

    public override bool IsLoaded => Source is { IsLoaded: true };

    private AssetResource Resource => resource ??= new AssetResource(FullPath);

    private AssetStreaming Streaming => streaming ??= new AssetStreaming(FullPath);

    private Links.Asset? Source => IsResource ? Resource : IsStreamingAsset ? Streaming : null;

    static AssetLink IContentForm<AssetLink>.Read(ContentValue value)
    {
        if (value.Find(nameof(assetGUID)) is { } identifier)
            return new AssetLink(identifier.As<string>(), isIdentifier: true);
        string path = value.As<string>();
        string? project = ProjectPaths.Exists(path) ? path : ProjectPaths.Of(path);
        return project is null ? throw value.Fault($"There is no '{path}' among the content.") : new AssetLink(project);
    }

    public virtual void SetAsset(EngineObject? asset) { }

    public override void Load() => Source?.Load();

    public override void LoadAsync(Action? callback)
    {
        if (Source is { } source)
            source.LoadAsync(callback);
        else
            callback?.Invoke();
    }

    /// <summary>A template is forgotten, but stays in memory for its copies: the answer is then false.</summary>
    public override bool Unload()
    {
        bool isTemplate = IsResource && Resource is { IsLoaded: true } loaded && loaded.GetAsset() is SceneObject;
        return Source?.Unload() == true && !isTemplate;
    }

    /// <summary>The asset, loaded now where it was not yet; nothing where it does not load.</summary>
    public EngineObject? GetAsset() => IsResource ? Resource.GetAsset() : null;

    public void GetAssetAsync(Action<EngineObject?> callback)
    {
        if (IsResource)
            Resource.GetAssetAsync(callback);
        else
            LoadAsync(() => callback(null));
    }

    /// <summary>A copy of its own.</summary>
    public EngineObject? GetInstance() => IsResource ? Resource.GetInstance() : null;

    public void GetInstanceAsync(Action<EngineObject?> callback)
    {
        if (IsResource)
            Resource.GetInstanceAsync(callback);
        else
            LoadAsync(() => callback(null));
    }

    /// <summary>A streamed file as it is.</summary>
    public StreamedFile? GetWWW() => IsStreamingAsset ? Streaming.GetWWW() : null;

    public void GetWWWAsync(Action<StreamedFile?> callback)
    {
        if (IsStreamingAsset)
            Streaming.GetWWWAsync(callback);
        else
            LoadAsync(() => callback(null));
    }

    public override string ToString() => FullPath;

    private static string NameIn(string path) => path[(path.LastIndexOf('/') + 1)..];
}
