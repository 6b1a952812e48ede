using System.Reflection;
using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>Delivers one call from the native side: at once on its thread, or later on the main one.</summary>
public sealed class ZorlAndroidCallback
{
    private float time = -1;

    public Delegate? ProxyCallback { get; private set; }

    /// <param name="t">Seconds until the delivery on the main thread; below zero it comes at once, where it was called.</param>
    public void Setup(Delegate? callback, float t) => (ProxyCallback, time) = (callback, t);

    public void DynamicInvoke(object?[] args)
    {
        if (ProxyCallback is not { } callback)
            return;
        if (time >= 0)
            Scheduler.Instance.CallMethodWithDelay(this, () => Deliver(callback, args), time, unscaled: true);
        else
            Deliver(callback, args);
    }

    /// <summary>Calls all who hang on the callback. What one of them throws comes out as it was thrown.</summary>
    private static void Deliver(Delegate callback, object?[] args) =>
        callback.GetType().GetMethod(nameof(Action.Invoke))!.Invoke(callback, BindingFlags.DoNotWrapExceptions, null, args, null);
}

/// <summary>Makes callbacks of the kit into objects that the native side can call.</summary>
public static partial class ZorlAndroidJavaCallback
{
    /// <summary>The one interface of the native side for callbacks of any kind.</summary>
    public sealed class JavaProxyCallback(Delegate? callback, float time) : JavaProxy(ZORLLIBSET_INTERFACE_CALLBACK)
    {
        public const string ZORLLIBSET_INTERFACE_CALLBACK = "com.zorllibset.ZorlActivity.IZorlLibSetCallback";

        private readonly ZorlAndroidCallback proxyCallback = Hold(callback, time);

        /// <summary>The callback's own arguments, in its own order. A list of texts is one argument.</summary>
        public void OnCallback(object?[] arguments) => proxyCallback.DynamicInvoke(arguments);

        public override object? Invoke(string methodName, object?[] arguments)
        {
            if (methodName != nameof(OnCallback))
                throw new MissingMethodException(ZORLLIBSET_INTERFACE_CALLBACK, methodName);
            OnCallback(arguments);
            return null;
        }

        private static ZorlAndroidCallback Hold(Delegate? callback, float time)
        {
            var holder = new ZorlAndroidCallback();
            holder.Setup(callback, time);
            return holder;
        }
    }
}
