namespace Http;

public static class TaskExtensions
{
    private const int LookAtNetworkEvery = 1000;

    /// <summary>Calls later on the thread that asks, which is the main one.</summary>
    public static void PostToOnEngineThread<T>(Action<T>? action, T argument)
    {
        if (action is not null)
            GetSynchronizationContext().Post(_ => action(argument), null);
    }

    /// <inheritdoc cref="PostToOnEngineThread{T}"/>
    public static void PostToOnEngineThread<T1, T2>(Action<T1, T2>? action, T1 first, T2 second)
    {
        if (action is not null)
            GetSynchronizationContext().Post(_ => action(first, second), null);
    }

    public static SynchronizationContext GetSynchronizationContext()
    {
        const string Problem = "Current SynchronizationContext is null.";
        if (SynchronizationContext.Current is { } context)
            return context;
        Log.Error(Problem);
#pragma warning disable CA2201 // Callers know this one.
        throw new NullReferenceException(Problem);
    }

    /// <summary>A wait that a cancellation only shortens. One of less than no time is over at once, but -1 lasts until the cancellation.</summary>
    public static async Task DelayWithoutException(int millisecondsTimeout, CancellationToken cancellationToken)
    {
        int wait = millisecondsTimeout < Timeout.Infinite ? 0 : millisecondsTimeout;
        await Task.Delay(wait, cancellationToken).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
    }

    public static async Task WaitForInternetReachableAsync(CancellationToken cancellationToken)
    {
        while (!Network.IsReachable)
            await Task.Delay(LookAtNetworkEvery, cancellationToken);
    }
}
