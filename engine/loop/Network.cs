using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Whether there is a way out to the world at all. Asking costs nothing: the system tells when it changes.</summary>
public static class Network
{
    private static bool? isAvailable;
    private static bool? pretended;

    static Network() =>
        NetworkChange.NetworkAvailabilityChanged += static (_, change) =>
        {
            isAvailable = change.IsAvailable;
            Changed.Raise();
        };

    /// <summary>It may have come or gone: raised on whatever thread has noticed it.</summary>
    public static event Action? Changed;

    /// <summary>Tests and developers pull the plug, or pretend that there is one.</summary>
    public static bool? Pretended
    {
        get => pretended;
        set
        {
            pretended = value;
            Changed.Raise();
        }
    }

    public static bool IsReachable => Pretended ?? (isAvailable ??= NetworkInterface.GetIsNetworkAvailable());

    internal static void Reset() => (pretended, Changed) = (null, null);
}
