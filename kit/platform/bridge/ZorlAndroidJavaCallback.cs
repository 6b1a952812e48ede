using Modules.Corvex.Java;

namespace Modules.General;

// The native side calls back with these arguments and no others. A time below zero delivers on its own thread, all others on the main one.
public static partial class ZorlAndroidJavaCallback
{
    public static JavaProxy ProxyCallback(Action? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, bool>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, int>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, string, bool, bool>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<bool>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, string, string, int>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, string, int>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string, string, int, int>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, bool>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<string[]>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, string, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, int, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, int, string, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, int, int, string>? callback, float time) => Make(callback, time);

    public static JavaProxy ProxyCallback(Action<int, int, int, string, string>? callback, float time) => Make(callback, time);

    private static JavaProxyCallback Make(Delegate? callback, float time)
    {
        // Made here where there is none: the answer comes on a thread that cannot make one, and needs it to reach the main one.
        _ = Scheduler.Instance;
        JavaProxyCallback? made = null;
        ThreadDispatcher.CheckThreadAttach(() => made = new JavaProxyCallback(callback, time));
        return made!;
    }
}
