namespace Http;

/// <summary>Fetches files one after another.</summary>
public sealed class DownloadingQueue(IHttpClient httpClient)
{
    private readonly Queue<DownloadFileRequest> queue = new();
    private CancellationToken executionCancellationToken;

    public bool InProgress { get; set; }

    public void Enqueue(DownloadFileRequest request)
    {
        queue.Enqueue(request);
        if (!InProgress)
            _ = ExecuteAsync(executionCancellationToken);
    }

    /// <summary>Holds from the next run on.</summary>
    public void SetExecutionCancellationToken(CancellationToken cancellationToken) => executionCancellationToken = cancellationToken;

    /// <summary>Runs until the queue is empty. A cancellation also ends what waits.</summary>
    public async Task ExecuteAsync(CancellationToken cancellationToken)
    {
        InProgress = true;
        while (!cancellationToken.IsCancellationRequested && queue.TryDequeue(out var request))
            await Fetch(request, cancellationToken);
        while (queue.TryDequeue(out var left))
            left.TrySetCanceled();
        InProgress = false;
    }

    private async Task Fetch(DownloadFileRequest request, CancellationToken token)
    {
        try
        {
            var download = httpClient.DownloadFile(request.Url, request.Path).IfNonMatch(request.ETag);
            var response = await download.AddUniformRepeater().SendAsync(token);
            request.TrySetResult(
                response.ResponseCode switch
                {
                    HttpResponseCode.Ok => new DownloadFileResponse(HttpResponseCode.Ok, response.OutputPath, response.ETag),
                    HttpResponseCode.NotModified => new DownloadFileResponse(HttpResponseCode.NotModified, null, response.ETag),
                    int code => new DownloadFileResponse(code, null, null),
                }
            );
        }
        catch (OperationCanceledException)
        {
            request.TrySetCanceled();
        }
        catch (Exception fault)
        {
            request.TrySetException(fault);
        }
    }
}
