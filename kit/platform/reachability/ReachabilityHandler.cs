namespace Modules.General;

/// <summary>Whether there is a network, and its changes. Look at it on the main thread first.</summary>
public sealed class ReachabilityHandler
{
    private static ReachabilityHandler? instance;

    static ReachabilityHandler() => Runtime.AlsoReset(static () => instance = null);

    private ReachabilityHandler() => NetworkStatus = new ReachabilityAndroid(SetNetworkStatus).GetNetworkStatus();

    /// <summary>Called on the thread that has noticed the change, which is not the main one: what touches the game goes through the scheduler.</summary>
    public event Action<NetworkStatus>? NetworkReachabilityStatusChanged;

    public static ReachabilityHandler Instance => instance ??= new ReachabilityHandler();

    public NetworkStatus NetworkStatus { get; private set; }

    public void SetNetworkStatus(NetworkStatus status)
    {
        if (status == NetworkStatus)
            return;
        NetworkStatus = status;
        NetworkReachabilityStatusChanged.Raise(status);
    }
}
