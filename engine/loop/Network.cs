using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Whether this computer is connected at all. Asking costs nothing: the system reports each change.</summary>
public static class Network
{
    private static volatile bool isAvailable = true;
    private static bool? pretended;

    static Network()
    {
        try
        {
            NetworkChange.NetworkAvailabilityChanged += static (_, change) =>
            {
                isAvailable = change.IsAvailable;
                Changed.Raise();
            };
            isAvailable = NetworkInterface.GetIsNetworkAvailable();
        }
        catch (NetworkInformationException)
        {
            // Some sandboxes let nobody ask. Whoever wants something from the world finds out.
        }
    }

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

    public static bool IsReachable => Pretended ?? isAvailable;

    internal static void Reset() => (pretended, Changed) = (null, null);
}
