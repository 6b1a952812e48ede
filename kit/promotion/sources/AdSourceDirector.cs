using Modules.General;

namespace Modules.CrossPromo;

#pragma warning disable CA1001 // A source of cancellations that has no timer holds nothing to give back.

/// <summary>Starts and ends the loading of a source.</summary>
public sealed class AdSourceDirector(IAdSource adSource)
{
    private Task? loadingCycleTask;
    private EngineCancellationTokenSource? loadingCycleCancellationTokenSource;
    private bool isShuttingDown;

    public IAdSource AdSource => adSource;

    /// <summary>Does nothing while it loads already.</summary>
    public void StartLoadingCycle(ContentProvider provider)
    {
        if (loadingCycleTask is { IsCompleted: false })
        {
            if (isShuttingDown)
                throw new InvalidOperationException("Cannot start loading cycle because it's shutting down.");
            return;
        }
        loadingCycleCancellationTokenSource?.Dispose();
        Log("Start loading cycle.");
        loadingCycleCancellationTokenSource = new EngineCancellationTokenSource();
        loadingCycleTask = RunAsync(provider, loadingCycleCancellationTokenSource.Token);
    }

    public async Task ShutdownLoadingCycle()
    {
        if (loadingCycleTask is not { } ending)
            return;
        isShuttingDown = true;
        loadingCycleCancellationTokenSource!.Cancel();
        await ending;
        // Somebody else has waited for the same end.
        if (loadingCycleTask != ending)
            return;
        Log("Shutdown loading cycle.");
        loadingCycleCancellationTokenSource.Dispose();
        (loadingCycleTask, loadingCycleCancellationTokenSource, isShuttingDown) = (null, null, false);
    }

    private async Task RunAsync(ContentProvider provider, CancellationToken token)
    {
        try
        {
            await adSource.RunLoadingCycleAsync(provider, token);
        }
        catch (OperationCanceledException) { }
        catch (Exception fault)
        {
            CrossPromoDebug.Log($"Task exception: {fault}");
        }
    }

    private void Log(string message) => CrossPromoDebug.Log($"[{adSource.Identifier} Director] {message}");
}
