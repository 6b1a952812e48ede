using TaskExtensions = Http.TaskExtensions;

namespace Modules.CrossPromo;

/// <summary>Keeps one promotion of its kind ready.</summary>
public interface IAdSource
{
    string Identifier { get; }

    AdType AdType { get; }

    bool IsShowing { get; }

    bool IsAdAvailable { get; }

    void Configure(IAdSourcesConfigurationContext context);

    /// <summary>Takes a newer catalogue without beginning anew.</summary>
    void Refresh(IAdSourcesConfigurationContext context);

    Task RunLoadingCycleAsync(ContentProvider provider, CancellationToken token);

    void ShowAd(string placement, Action<AdImpressionResult>? callback);
}

/// <inheritdoc/>
public abstract class CommonAdSource<TContent, TData> : IAdSource
    where TContent : CommonAdContent<TData>
    where TData : class, ICrossPromoAdData
{
    // Seconds.
    private const float LookEvery = 1;
    private const float AfterFailure = 2;
    private const int Attempts = 3;

    private TContent? currentAdContent;
    private TContent? nextAdContent;

    public abstract string Identifier { get; }

    public abstract AdType AdType { get; }

    public virtual bool IsShowing => currentAdContent is not null;

    public virtual bool IsAdAvailable => nextAdContent is not null;

    protected IAdImpressionQueue<TData>? ImpressionQueue { get; private set; }

    public virtual void Configure(IAdSourcesConfigurationContext context) => ImpressionQueue = CreateQueue(context);

    public virtual void Refresh(IAdSourcesConfigurationContext context)
    {
        if (ImpressionQueue is not null && CreateQueue(context) is { } queue)
            ImpressionQueue.RefreshQueue(queue);
    }

    /// <summary>Loads the next promotion whenever the last one was taken, for as long as there are any.</summary>
    public virtual async Task RunLoadingCycleAsync(ContentProvider provider, CancellationToken token)
    {
        if (ImpressionQueue is not { Count: > 0 })
        {
            Log("Shutdown loading cycle. Impression queue is empty.");
            return;
        }
        float wait = 0;
        while (!token.IsCancellationRequested)
        {
            if (nextAdContent is not null)
            {
                await Pause.Quietly(LookEvery, token);
                continue;
            }
            if (wait > 0)
            {
                await Pause.Quietly(wait, token);
                wait = 0;
                continue;
            }
            if (ImpressionQueue.GetNextItem() is not { } data)
            {
                Log("Impression queue is empty.");
                break;
            }
            try
            {
                nextAdContent = await LoadWithRetriesAsync(data, provider, token);
                Log("next ad content is available");
                CrossPromoService.Instance.RaiseAdAvailableEvent(AdType);
            }
            catch (Exception fault)
            {
                // The one after it may be better off.
                Log(fault.Message);
                wait = AfterFailure;
            }
        }
        Log("Exit from loading cycle.");
        nextAdContent?.Dispose();
        nextAdContent = currentAdContent = null;
        token.ThrowIfCancellationRequested();
    }

    public virtual void ShowAd(string placement, Action<AdImpressionResult>? callback)
    {
        if (CheckoutAdContentToShow(placement, callback) is not { } content)
            return;
        CrossPromoService.Instance.RaiseAdStartedEvent(AdType);
        try
        {
            ShowAdContent(placement, content);
        }
        catch
        {
            // Otherwise it would count as shown for ever.
            content.SetImpressionResult(new AdImpressionResult(AdImpressionStatus.NotAvailable, placement));
            throw;
        }
    }

    protected abstract Task<TContent> LoadAdContentAsync(TData data, ContentProvider provider, CancellationToken token);

    protected abstract void ShowAdContent(string placement, TContent content);

    /// <summary>The promotions of this kind, where a catalogue has any.</summary>
    protected abstract IAdImpressionQueue<TData>? CreateQueue(IAdSourcesConfigurationContext context);

    /// <summary>Hands over what is ready, and loading goes on with the next one.</summary>
    protected TContent? CheckoutAdContentToShow(string placement, Action<AdImpressionResult>? callback)
    {
        if (IsShowing || nextAdContent is not { } content)
        {
            callback?.Invoke(new AdImpressionResult(IsShowing ? AdImpressionStatus.Busy : AdImpressionStatus.NotAvailable, placement));
            return null;
        }
        (currentAdContent, nextAdContent) = (content, null);
        content.AddImpressionCallback(result => Close(content, result));
        if (callback is not null)
            content.AddImpressionCallback(callback);
        return content;
    }

    protected void Log(string message) => CrossPromoDebug.Log($"[{Identifier}] {message}");

    private void Close(TContent content, AdImpressionResult result)
    {
        Log($"ShowAdResult: {result}.");
        content.Dispose();
        // A cycle that has ended may have forgotten it, and another one begun.
        if (currentAdContent == content)
            currentAdContent = null;
        CrossPromoService.Instance.RaiseAdClosedEvent(AdType, result);
    }

    private async Task<TContent> LoadWithRetriesAsync(TData data, ContentProvider provider, CancellationToken token)
    {
        for (int failures = 0; failures < Attempts; failures++)
        {
            if (failures > 0)
                await Pause.For(failures, token);
            try
            {
                await TaskExtensions.WaitForInternetReachableAsync(token);
                return await LoadAdContentAsync(data, provider, token);
            }
            catch (OperationCanceledException)
            {
                Log("Cancel to download ad content.");
                throw;
            }
            catch (Exception fault)
            {
                Log($"Failed to download ad content. {fault.Message}");
            }
        }
        throw new InvalidOperationException("Failed to request ad content.");
    }
}
