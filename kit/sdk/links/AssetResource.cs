namespace Modules.General;

/// <summary>An asset by its path, loaded on demand.</summary>
public sealed class AssetResource : Links.Asset
{
    public const string RESOURCE_FOLDER = "Resources/";

    private EngineObject? loadedAsset;

    /// <param name="path">A project path, "Assets/Resources/Icons/coin.png", or that of the resource alone, "Icons/coin".</param>
    public AssetResource(string path)
    {
        FullPath = path;
        Name = Path.GetFileNameWithoutExtension(path);
    }

    public string Name { get; }

    public string FullPath { get; }

    public string ResourcePath => field ??= PathUtils.After(FullPath, RESOURCE_FOLDER) is { } path ? PathUtils.RemovePathExtension(path) : FullPath;

    public override bool IsLoaded => loadedAsset.Exists();

    public override void Load()
    {
        if (!IsLoaded)
            loadedAsset = Assets.Load(ResourcePath);
    }

    public override void LoadAsync(Action? callback)
    {
        if (IsLoaded)
        {
            callback?.Invoke();
            return;
        }
        var loading = Assets.LoadInBackground(ResourcePath);
        AsyncOperationExtension.StartRoutine(
            loading,
            () =>
            {
                loadedAsset = loading.Result;
                callback?.Invoke();
            }
        );
    }

    /// <summary>Whoever else holds the asset sees "none" from now on. Only templates live on.</summary>
    public override bool Unload()
    {
        if (!IsLoaded)
            return false;
        Assets.Unload(loadedAsset);
        loadedAsset = null;
        return true;
    }

    /// <summary>Nothing where it does not load.</summary>
    public EngineObject? GetAsset()
    {
        Load();
        return loadedAsset.OrNone();
    }

    public void GetAssetAsync(Action<EngineObject?> callback) => LoadAsync(() => callback(loadedAsset.OrNone()));

    /// <summary>A copy of its own.</summary>
    public EngineObject? GetInstance() => GetAsset() is { } asset ? Assets.Copy(asset) : null;

    public void GetInstanceAsync(Action<EngineObject?> callback) =>
        GetAssetAsync(asset => callback(asset is null ? null : Assets.Copy(asset)));
}
