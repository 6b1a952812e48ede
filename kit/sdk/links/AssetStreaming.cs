namespace Modules.General;

/// <summary>A file that is read as it is, on demand.</summary>
public sealed class AssetStreaming : Links.Asset
{
    public const string STREAMING_ASSETS_FOLDER = "StreamingAssets/";

    private StreamedFile? loadedWWW;

    /// <param name="path">A project path, or where the file lies on this machine.</param>
    public AssetStreaming(string path)
    {
        FullPath = path;
        Name = Path.GetFileNameWithoutExtension(path);
    }

    public string Name { get; }

    public string FullPath { get; }

    public string StreamingAssetPath =>
        field ??= PathUtils.After(FullPath, STREAMING_ASSETS_FOLDER) is { } inside
            ? PathUtils.AppendPathComponent(PathUtils.GetDataRoot(), inside)
            : FullPath;

    public string CachedWWWStreamingAssetPath =>
        field ??= StreamingAssetPath.IsNullOrEmpty() ? "" : PathUtils.AppendWwwJarPrefix(PathUtils.AppendWwwFilePrefix(StreamingAssetPath));

    public override bool IsLoaded => loadedWWW is not null;

    public override void Load()
    {
        if (IsLoaded || StreamingAssetPath.IsNullOrEmpty())
            return;
        var file = new StreamedFile(CachedWWWStreamingAssetPath);
        file.Wait();
        Take(file);
    }

    public override void LoadAsync(Action? callback)
    {
        if (IsLoaded || StreamingAssetPath.IsNullOrEmpty())
        {
            callback?.Invoke();
            return;
        }
        var file = new StreamedFile(CachedWWWStreamingAssetPath);
        AsyncOperationExtension.StartRoutine(
            file,
            () =>
            {
                Take(file);
                callback?.Invoke();
            }
        );
    }

    public override bool Unload()
    {
        bool wasLoaded = IsLoaded;
        loadedWWW = null;
        return wasLoaded;
    }

    /// <summary>Nothing where it cannot be read.</summary>
    public StreamedFile? GetWWW()
    {
        Load();
        return loadedWWW;
    }

    public void GetWWWAsync(Action<StreamedFile?> callback) => LoadAsync(() => callback(loadedWWW));

    private void Take(StreamedFile file)
    {
        if (file.Error is null)
            loadedWWW = file;
        else
            CustomDebug.LogError("AssetLink Error WWW :: " + file.Error);
    }
}
