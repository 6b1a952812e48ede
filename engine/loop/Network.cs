using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Whether there is a way out to the world at all. Asking costs nothing: the system tells when it changes.</summary>
public static class Network
{
    private static bool? isAvailable;

    static Network() => NetworkChange.NetworkAvailabilityChanged += static (_, change) => isAvailable = change.IsAvailable;

    /// <summary>Tests and developers pull the plug, or pretend that there is one.</summary>
    public static bool? Pretended { get; set; }

    public static bool IsReachable => Pretended ?? (isAvailable ??= NetworkInterface.GetIsNetworkAvailable());

    internal static void Reset() => Pretended = null;
}
