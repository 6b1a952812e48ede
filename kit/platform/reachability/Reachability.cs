namespace Modules.General;

/// <summary>Where the state of the network comes from. The latest one that was made tells of changes.</summary>
public abstract class Reachability
{
    private static Action<NetworkStatus>? networkStatusSetter;

    static Reachability() => Runtime.AlsoReset(static () => networkStatusSetter = null);

    protected Reachability(Action<NetworkStatus> networkStatusSetter) => Reachability.networkStatusSetter = networkStatusSetter;

    public abstract NetworkStatus GetNetworkStatus();

    protected static void Report(NetworkStatus status) => networkStatusSetter?.Invoke(status);
}

/// <summary>The native side tells.</summary>
public sealed class ReachabilityAndroid : Reachability
{
    private const string ClassName = "ZorlNetworkReachability";
    private const string MethodInit = "ZorlNetworkReachabilityInit";
    private const string MethodGetNetworkStatus = "ZorlNetworkReachabilityNetworkStatus";

    public ReachabilityAndroid(Action<NetworkStatus> networkStatusSetter)
        : base(networkStatusSetter)
    {
        ZorlAndroidJavaSingletone<ReachabilityAndroid>.RegisterClassName(ClassName);
        ZorlAndroidJavaSingletone<ReachabilityAndroid>.CallStatic(MethodInit, ZorlAndroidJavaCallback.ProxyCallback(NetworkReachabilityChanged, -1));
    }

    public override NetworkStatus GetNetworkStatus() =>
        (NetworkStatus)ZorlAndroidJavaSingletone<ReachabilityAndroid>.CallStatic<int>(MethodGetNetworkStatus);

    public static void NetworkReachabilityChanged(int networkStatus) => Report((NetworkStatus)networkStatus);
}
