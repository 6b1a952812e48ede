namespace Http;

/// <summary>Sends again while the server answers with an error. A request that nobody answers is not repeated.</summary>
public abstract class BaseRepeater<T>(IHttpOperation<T> operation) : IHttpPolicy<T>
    where T : IHttpResponse
{
    public async Task<T> SendAsync(CancellationToken cancellationToken)
    {
        Reset();
        while (true)
        {
            var response = await operation.SendAsync(cancellationToken);
            if (response.ResponseCode < HttpResponseCode.BadRequest || GetNextDelayTime() is not (>= 0 and var delay))
                return response;
            Log.Info($"[BaseRepeater] Retry to perform operation in {delay} milliseconds.");
            await Task.Delay(delay, cancellationToken);
        }
    }

    /// <summary>Milliseconds until the next attempt; below zero there is none.</summary>
    protected abstract int GetNextDelayTime();

    protected abstract void Reset();
}

/// <summary>Waits longer after each attempt.</summary>
public sealed class IncrementalRepeater<T>(IHttpOperation<T> operation) : BaseRepeater<T>(operation)
    where T : IHttpResponse
{
    private int attempt;

    public int BaseDelay { get; set; } = 1000;

    /// <summary>0 is no limit.</summary>
    public int MaxDelay { get; set; }

    /// <inheritdoc cref="MaxDelay"/>
    public int MaxAttempts { get; set; } = 3;

    protected override int GetNextDelayTime()
    {
        attempt++;
        if (MaxAttempts > 0 && attempt >= MaxAttempts)
            return -1;
        int delay = BaseDelay * attempt;
        return MaxDelay > 0 ? Math.Min(MaxDelay, delay) : delay;
    }

    protected override void Reset() => attempt = 0;
}

/// <summary>Waits the same time after each attempt.</summary>
public sealed class UniformRepeater<T>(IHttpOperation<T> operation) : BaseRepeater<T>(operation)
    where T : IHttpResponse
{
    private int attempt;

    public int Delay { get; set; } = 1000;

    /// <summary>0 is no limit.</summary>
    public int MaxAttempts { get; set; } = 2;

    protected override int GetNextDelayTime() => MaxAttempts > 0 && ++attempt >= MaxAttempts ? -1 : Delay;

    protected override void Reset() => attempt = 0;
}

/// <summary>Waits for a network, and sends then.</summary>
public sealed class InternetReachabilityWaiter<T>(IHttpOperation<T> operation) : IHttpPolicy<T>
{
    public async Task<T> SendAsync(CancellationToken cancellationToken)
    {
        await TaskExtensions.WaitForInternetReachableAsync(cancellationToken);
        return await operation.SendAsync(cancellationToken);
    }
}
