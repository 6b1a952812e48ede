using Http;
using Newtonsoft.Json;

namespace Modules.CrossPromo;

/// <summary>Keeps films, pages and pictures on the disk, so that a promotion begins without waiting for the network.</summary>
public sealed class ContentProvider
{
    private const double EvictionDays = 5;

    private static readonly TimeSpan autoSaveInterval = TimeSpan.FromMinutes(5);

    private readonly IApiClient apiClient;
    private readonly Func<string, DirectoryInfo> createFolder;
    private ContentProviderContext context = new();
    private DateTime lastSaveTime = Time.UtcNow;
    private bool needDeleteAndRetry = true;

    public ContentProvider(string rootPath, IApiClient apiClient)
        : this(rootPath, apiClient, Directory.CreateDirectory) { }

    /// <param name="createFolder">A test's disk may be full.</param>
    internal ContentProvider(string rootPath, IApiClient apiClient, Func<string, DirectoryInfo> createFolder)
    {
        (RootPath, this.apiClient, this.createFolder) = (Path.TrimEndingDirectorySeparator(Path.GetFullPath(rootPath)), apiClient, createFolder);
        Start();
    }

    /// <summary>False for the whole run where the disk is full.</summary>
    public bool IsReady { get; private set; }

    public string RootPath { get; }

    public string TempPath => Path.Combine(RootPath, "temp");

    public string DataPath => Path.Combine(RootPath, "data");

    public string ContextFilePath => Path.Combine(RootPath, "context.json");

    /// <summary>The newest file that can be had: an old one where the server does not answer, and nothing where there never was one.</summary>
    public async Task<IContentFileDescriptor?> RequestFileAsync(string url, string extension, string promoType, CancellationToken token)
    {
        if (!context.CachedItems.TryGetValue(url, out var item))
            context.CachedItems[url] = item = new ContentProviderItem();
        else if (item.Download is { } running)
        {
            Log($"{url} requested cache item with status: {item.Status}");
            return await running.Task;
        }
        else if (item.FileDescriptor is { } fresh && !item.IsExpired)
        {
            Log($"{url} requested cache item with status: {item.Status}");
            item.LastUseTime = Time.UtcNow;
            SaveContext(force: false);
            return fresh;
        }
        Log($"URL: {url} requested cache item with status: {item.Status}");
        var download = item.Download = new TaskCompletionSource<IContentFileDescriptor?>(TaskCreationOptions.RunContinuationsAsynchronously);
        try
        {
            await Fetch(item, url, extension, Path.Combine(DataPath, promoType, extension), token);
        }
        catch (Exception fault)
        {
            item.Download = null;
            bool isCanceled = fault is OperationCanceledException;
            Log($"URL: '{url}' downloading {(isCanceled ? "canceled" : "aborted")}.");
            if (isCanceled)
                download.SetCanceled(CancellationToken.None);
            else
            {
                download.SetException(fault);
                // Most often nobody else has waited for it.
                _ = download.Task.Exception;
            }
            throw;
        }
        item.LastUseTime = Time.UtcNow;
        item.Download = null;
        SaveContext(force: true);
        download.SetResult(item.FileDescriptor);
        return item.FileDescriptor;
    }

    /// <param name="force">Otherwise at most every five minutes.</param>
    public void SaveContext(bool force)
    {
        if (!force && Time.UtcNow - lastSaveTime < autoSaveInterval)
            return;
        lastSaveTime = Time.UtcNow;
        try
        {
            string whole = ContextFilePath + ".new";
            File.WriteAllText(whole, JsonConvert.SerializeObject(context));
            File.Move(whole, ContextFilePath, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // The files are there all the same; the next run fetches them anew.
            Engine.Log.Warning($"The list of stored promotions could not be saved: {fault.Message}");
        }
    }

    private async Task Fetch(ContentProviderItem item, string url, string extension, string folder, CancellationToken token)
    {
        string name = extension.Length > 0 ? $"{Guid.NewGuid()}.{extension}" : $"{Guid.NewGuid()}";
        var response = await apiClient.DownloadFileAsync(url, Path.Combine(TempPath, name), item.FileDescriptor?.ETag, token);
        Log($"URL: '{url}' downloading complete with code {response.ResponseCode}");
        if (response is { ResponseCode: HttpResponseCode.Ok, Path: { } downloaded })
        {
            string path = Path.Combine(createFolder(folder).FullName, name);
            File.Move(downloaded, path);
            if (item.FileDescriptor is { } old)
            {
                old.ReleaseReference();
                if (old.Path.Length > 0)
                    context.JunkFiles.Add(old.Path);
            }
            item.FileDescriptor = new ContentFileDescriptor(path, response.ETag);
        }
        if (response.ResponseCode is HttpResponseCode.Ok or HttpResponseCode.NotModified)
            item.ExpirationDate = Time.UtcNow + ContentProviderItem.FreshFor;
    }

    private void Start()
    {
        try
        {
            Load();
            if (Directory.Exists(TempPath))
                Directory.Delete(TempPath, recursive: true);
            foreach (string junk in context.JunkFiles)
                DeleteOwn(junk);
            Evict(EvictionDays);
            createFolder(DataPath);
            createFolder(TempPath);
            IsReady = true;
        }
        catch (IOException fault) when (IsDiskFull(fault))
        {
            Engine.Log.Error("Not enough disk space!");
            Engine.Log.Exception(fault);
            if (!needDeleteAndRetry)
                return;
            needDeleteAndRetry = false;
            Evict(0);
            Start();
        }
    }

    /// <summary>Files that no readable list names are of no use to anybody.</summary>
    private void Load()
    {
        if (Read() is { } known)
        {
            context = known;
            return;
        }
        context = new ContentProviderContext();
        if (Directory.Exists(RootPath))
            Directory.Delete(RootPath, recursive: true);
    }

    private ContentProviderContext? Read()
    {
        try
        {
            if (!File.Exists(ContextFilePath))
                return null;
            var read = JsonConvert.DeserializeObject<ContentProviderContext>(File.ReadAllText(ContextFilePath));
            if (read is not { CachedItems: { } items, JunkFiles: not null })
                return null;
            // A list that somebody has changed must not reach beyond the cache.
            foreach (string url in items.Where(one => one.Value is null || one.Value.FileDescriptor is { } file && !IsOwn(file.Path)).Select(static one => one.Key).ToList())
                items.Remove(url);
            return read;
        }
        catch (Exception fault) when (fault is JsonException or UnauthorizedAccessException or IOException && !IsDiskFull(fault))
        {
            return null;
        }
    }

    /// <summary>Forgets what was not used for so many days, and what is gone.</summary>
    private void Evict(double days)
    {
        var now = Time.UtcNow;
        var old = context.CachedItems.Where(one => one.Value.FileDescriptor is { } file && !File.Exists(file.Path) || (now - one.Value.LastUseTime).TotalDays > days).ToList();
        foreach (var (url, item) in old)
        {
            context.CachedItems.Remove(url);
            if (item.FileDescriptor is { } file)
                DeleteOwn(file.Path);
        }
    }

    private void DeleteOwn(string path)
    {
        if (IsOwn(path) && File.Exists(path))
            File.Delete(path);
    }

    private bool IsOwn(string? path) =>
        !string.IsNullOrWhiteSpace(path) && Path.GetFullPath(path).StartsWith(RootPath + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>Windows says it in two ways; elsewhere the system's own number comes through, also for a player whose share is used up.</summary>
    private static bool IsDiskFull(Exception fault) => fault.HResult is unchecked((int)0x80070027) or unchecked((int)0x80070070) or 28 or 69 or 122;

    private static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.ContentProvider, message);
}
