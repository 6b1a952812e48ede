using Modules.General;

namespace Modules.Privacy;

/// <summary>Asks the native side whether the player is where he must be asked for his consent.</summary>
public sealed class ZorlEeaLocationManager
{
    private static readonly List<Action<bool>> requestCallbacks = [];
    private static bool isRequestAvailable = true;

    static ZorlEeaLocationManager() =>
        Runtime.AlsoReset(static () =>
        {
            requestCallbacks.Clear();
            isRequestAvailable = true;
        });

    /// <summary>A static class could not name its native one.</summary>
    private ZorlEeaLocationManager() { }

    public static bool IsLocationInEeaOrUnknown =>
        ZorlAndroidJavaSingletone<ZorlEeaLocationManager>.CallStatic<bool>("ZorlEEALocationManagerIsLocationInEEAOrUknown");

    public static bool IsLocationReceived => ZorlAndroidJavaSingletone<ZorlEeaLocationManager>.CallStatic<bool>("ZorlEEALocationManagerIsLocationReceived");

    /// <summary>The answer comes on the main thread. Whoever asks while a question is open gets the same answer.</summary>
    public static void RequestIsEeaLocation(Action<bool> callback)
    {
        requestCallbacks.Add(callback);
        if (!isRequestAvailable)
            return;
        isRequestAvailable = false;
        ZorlAndroidJavaSingletone<ZorlEeaLocationManager>.CallStatic(
            "ZorlEEALocationManagerRequestLocation",
            ZorlPrivacySettings.PublisherId,
            ZorlPrivacySettings.MaxSecondsBeforeEeaLocationResponse,
            ZorlAndroidJavaCallback.ProxyCallback(LocationReceived, -1)
        );
    }

    /// <summary>Called by the native side, on its own thread.</summary>
    public static void LocationReceived(bool result) => Scheduler.Instance.CallMethodWithDelay(requestCallbacks, () => Answer(result), 0);

    private static void Answer(bool result)
    {
        Action<bool>[] waiting = [.. requestCallbacks];
        requestCallbacks.Clear();
        isRequestAvailable = true;
        foreach (var callback in waiting)
            callback.Raise(result);
    }
}
