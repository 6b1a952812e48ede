using Newtonsoft.Json;

namespace Modules.CrossPromo;

public enum ContentProviderItemStatus
{
    Empty = 0,
    Downloading = 1,
    Ready = 2,

    /// <summary>The server has to say whether it is still the newest.</summary>
    Expired = 3,
}

/// <summary>What the cache knows of one address.</summary>
public sealed class ContentProviderItem
{
    public static readonly TimeSpan FreshFor = TimeSpan.FromDays(2);

    public ContentFileDescriptor? FileDescriptor { get; set; }

    public DateTime ExpirationDate { get; set; } = Time.UtcNow + FreshFor;

    public DateTime LastUseTime { get; set; } = Time.UtcNow;

    /// <summary>There while the file is fetched: others wait for the same one.</summary>
    [JsonIgnore]
    public TaskCompletionSource<IContentFileDescriptor?>? Download { get; set; }

    [JsonIgnore]
    public bool IsDownloading => Download is not null;

    [JsonIgnore]
    public bool IsExpired => FileDescriptor is not null && Time.UtcNow > ExpirationDate;

    [JsonIgnore]
    public ContentProviderItemStatus Status =>
        IsDownloading ? ContentProviderItemStatus.Downloading
        : FileDescriptor is null ? ContentProviderItemStatus.Empty
        : IsExpired ? ContentProviderItemStatus.Expired
        : ContentProviderItemStatus.Ready;
}

/// <summary>The cache's memory between two runs.</summary>
public sealed class ContentProviderContext
{
    public int Version => 1;

    public Dictionary<string, ContentProviderItem> CachedItems { get; init; } = [];

    /// <summary>Replaced files that somebody was still using.</summary>
    public List<string> JunkFiles { get; init; } = [];
}
