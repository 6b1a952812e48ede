namespace Modules.General;

/// <summary>For systems that do not tell of changes: it looks by itself.</summary>
public sealed class ReachabilityEditor : Reachability
{
    public ReachabilityEditor(Action<NetworkStatus> networkStatusSetter)
        : base(networkStatusSetter) => Handler.Initialize(this);

    public ReachabilityEditorHandler Handler { get; } = new();

    public override NetworkStatus GetNetworkStatus() => Read(Network.IsReachable);

    public void InternetReachabilityChanged(bool isReachable) => Report(Read(isReachable));

    /// <summary>A desktop's network counts as a local one.</summary>
    private static NetworkStatus Read(bool isReachable) => isReachable ? NetworkStatus.ReachableViaWiFi : NetworkStatus.NotReachable;
}

/// <summary>Looks once a second whether there is a network.</summary>
public sealed class ReachabilityEditorHandler
{
    private const float NetworkReachabilityCheckFrequency = 1;

    private ReachabilityEditor? reachability;
    private CancellationTokenSource? cancellationTokenSource;

    public bool ApplicationNetworkReachability
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            reachability?.InternetReachabilityChanged(value);
        }
    }

    public void Initialize(ReachabilityEditor asker)
    {
        ApplicationNetworkReachability = Network.IsReachable;
        (reachability, cancellationTokenSource) = (asker, new CancellationTokenSource());
        _ = CheckNetworkReachability(NetworkReachabilityCheckFrequency, cancellationTokenSource.Token);
    }

    public async Task CheckNetworkReachability(float frequency, CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            ApplicationNetworkReachability = Network.IsReachable;
            await Http.TaskExtensions.DelayWithoutException((int)(frequency * 1000), token);
        }
    }

    public void StopChecking() => cancellationTokenSource?.Cancel();
}
