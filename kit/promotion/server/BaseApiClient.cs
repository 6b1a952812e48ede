using System.Text;
using Http;
using Modules.General;
using TaskExtensions = Http.TaskExtensions;

namespace Modules.CrossPromo;

#pragma warning disable CA1001 // A source of cancellations that has no timer holds nothing to give back.

/// <summary>What all clients share: they connect by asking for a catalogue until there is one.</summary>
public abstract class BaseApiClient : IApiClient
{
    private const int FirstWait = 1;
    private const int LongestWait = 60;

    private readonly DownloadingQueue downloadingQueue;
    private EngineCancellationTokenSource? mainCycleCancellationTokenSource;
    private Task? mainCycleTask;

    /// <param name="appId">With the key, who asks. Both go only to the server itself, and never in clear over a network.</param>
    protected BaseApiClient(string endpoint, string appId, string secretKey)
    {
        var client = new EngineHttpClient(endpoint);
        HttpClient = client;
        if (appId.Length > 0 && secretKey.Length > 0 && client.IsPrivate)
            client.SetBasicAuthorizationToken(Convert.ToBase64String(Encoding.UTF8.GetBytes($"{appId}:{secretKey}")));
        downloadingQueue = new DownloadingQueue(HttpClient);
    }

    public event Action<IAdSourcesConfigurationContext>? AdSourcesConfigurationReceived;
    public event Action<IApiClient>? Connecting;
    public event Action<IApiClient>? Connected;
    public event Action<IApiClient>? Disconnecting;
    public event Action<IApiClient>? Disconnected;

    public virtual ConnectionStatus Status { get; protected set; }

    public virtual bool IsReady => Status == ConnectionStatus.Connected;

    protected IHttpClient HttpClient { get; }

    public virtual void Connect()
    {
        if (Status == ConnectionStatus.Disconnecting)
            Log("Cannot perform connect while disconnecting.");
        else if (Status == ConnectionStatus.Disconnected)
        {
            Enter(ConnectionStatus.Connecting, Connecting);
            mainCycleCancellationTokenSource = new EngineCancellationTokenSource();
            mainCycleTask = RunAsync(mainCycleCancellationTokenSource.Token);
        }
    }

    public virtual void Disconnect()
    {
        if (BeginDisconnecting() && mainCycleTask is not { IsCompleted: false })
            Enter(ConnectionStatus.Disconnected, Disconnected);
    }

    public virtual async Task<DownloadFileResponse> DownloadFileAsync(string url, string path, string? eTag, CancellationToken token)
    {
        CheckReady();
        using var either = CancellationTokenSource.CreateLinkedTokenSource(mainCycleCancellationTokenSource!.Token, token);
        var request = new DownloadFileRequest(url, path, Marked(eTag), either.Token);
        downloadingQueue.Enqueue(request);
        return await request.Task;
    }

    public abstract Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token);

    protected void CheckReady()
    {
        if (!IsReady)
            throw new InvalidOperationException("Connection is not ready.");
    }

    protected static void Log(string message) => CrossPromoDebug.Log(CrossPromoDebug.ApiClient, message);

    /// <summary>The answer's mark comes without its quotes, and a server knows it only with them.</summary>
    private static string? Marked(string? eTag) => eTag is null ? null : eTag.StartsWith("W/", StringComparison.Ordinal) ? $"{eTag}\"" : $"\"{eTag}\"";

    private async Task RunAsync(CancellationToken token)
    {
        try
        {
            downloadingQueue.SetExecutionCancellationToken(token);
            var catalogue = await WaitForCatalogueAsync(token);
            token.ThrowIfCancellationRequested();
            Enter(ConnectionStatus.Connected, Connected);
            AdSourcesConfigurationReceived.Raise(catalogue);
        }
        catch (Exception fault)
        {
            if (fault is not OperationCanceledException)
                Log(fault.ToString());
            // Whoever breaks it off tells of that first.
            await Task.Yield();
            BeginDisconnecting();
            Enter(ConnectionStatus.Disconnected, Disconnected);
        }
    }

    private async Task<IAdSourcesConfigurationContext> WaitForCatalogueAsync(CancellationToken token)
    {
        for (int wait = FirstWait; ; wait = Math.Min(2 * wait, LongestWait))
        {
            await TaskExtensions.WaitForInternetReachableAsync(token);
            if (await GetAdSourcesConfigurationAsync(token) is { } catalogue)
                return catalogue;
            Log("Failed to get cross-promo promotion data.");
            await Pause.For(wait, token);
        }
    }

    private bool BeginDisconnecting()
    {
        if (Status is not (ConnectionStatus.Connecting or ConnectionStatus.Connected))
            return false;
        Status = ConnectionStatus.Disconnecting;
        mainCycleCancellationTokenSource?.Cancel();
        Tell(Disconnecting);
        return true;
    }

    private void Enter(ConnectionStatus status, Action<IApiClient>? listeners)
    {
        Status = status;
        Tell(listeners);
    }

    /// <summary>Whoever fails to listen does not hold the others.</summary>
    private void Tell(Action<IApiClient>? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(this);
            }
            catch (Exception fault)
            {
                Log(fault.ToString());
            }
    }
}
