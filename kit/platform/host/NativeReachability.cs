using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>Tells of the network. A desktop's counts as a local one.</summary>
internal sealed class NativeReachability(NativeHost host)
{
    public void ZorlNetworkReachabilityInit(JavaProxy callback) =>
        Network.Changed += () => host.Report(callback, ZorlNetworkReachabilityNetworkStatus());

    public int ZorlNetworkReachabilityNetworkStatus() => (int)(Network.IsReachable ? NetworkStatus.ReachableViaWiFi : NetworkStatus.NotReachable);
}
