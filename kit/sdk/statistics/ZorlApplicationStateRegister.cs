namespace Modules.General;

/// <summary>Tells subscribers when the game goes to the background (true) or comes back (false).</summary>
public static class ZorlApplicationStateRegister
{
    private static readonly Lock eventSubscriberLock = new();
    private static Action<bool>? onApplicationEnteredBackground;
    private static bool isInitialized;

    static ZorlApplicationStateRegister() => Runtime.AlsoReset(static () => (onApplicationEnteredBackground, isInitialized) = (null, false));

    public static event Action<bool> OnApplicationEnteredBackground
    {
        add
        {
            lock (eventSubscriberLock)
            {
                if (!isInitialized)
                    Application.BackgroundChanged += Report;
                isInitialized = true;
                onApplicationEnteredBackground += value;
            }
        }
        remove
        {
            lock (eventSubscriberLock)
                onApplicationEnteredBackground -= value;
        }
    }

    private static void Report(bool isInBackground) => onApplicationEnteredBackground.Raise(isInBackground);
}
