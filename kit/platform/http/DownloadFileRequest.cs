namespace Http;

/// <summary>A file that is wanted. Its task ends with the first outcome.</summary>
public sealed class DownloadFileRequest
{
    private readonly TaskCompletionSource<DownloadFileResponse> completion = new();

    /// <param name="eTag">The edition that the caller has already. It must lie elsewhere than at the path: that file goes when there is nothing new.</param>
    public DownloadFileRequest(string url, string path, string? eTag, CancellationToken cancellationToken)
    {
        (Url, Path, ETag, CancellationToken) = (url, path, eTag, cancellationToken);
        cancellationToken.Register(() => TrySetCanceled());
    }

    public string Url { get; }

    public string Path { get; }

    public string? ETag { get; }

    public CancellationToken CancellationToken { get; }

    public Task<DownloadFileResponse> Task => completion.Task;

    public bool TrySetResult(DownloadFileResponse response) => completion.TrySetResult(response);

    public bool TrySetCanceled() => completion.TrySetCanceled();

    public bool TrySetException(Exception exception) => completion.TrySetException(exception);
}

/// <param name="Path">The file, where there is a new one.</param>
/// <param name="ETag">Its edition; also where the caller's own is still the newest.</param>
public sealed record DownloadFileResponse(int ResponseCode, string? Path, string? ETag);
