using System.Runtime.InteropServices;

namespace Modules.Corvex.Interop;

/// <summary>What native code gets: it calls <c>callback(ptr)</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct VoidCallback
{
    public IntPtr ptr;
    public Function callback;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void Function(IntPtr ptr);

    /// <summary>For native code that needs no object behind the call.</summary>
    public static VoidCallback ForStaticMethod(Function function) => new() { callback = function };
}

public abstract class VoidCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    // Held for ever: native code may call at any time.
    private static readonly VoidCallback.Function invoke = Invoke;

    public VoidCallback GetCallback() => new() { ptr = ToIntPtr(), callback = invoke };

    public static implicit operator VoidCallback(VoidCallbackWrapperBase wrapper)
    {
        ArgumentNullException.ThrowIfNull(wrapper);
        return wrapper.GetCallback();
    }

    public static void Invoke(IntPtr ptr) => FromIntPtr<VoidCallbackWrapperBase>(ptr)?.OnInvoke();

    protected abstract void OnInvoke();
}

public sealed class VoidCallbackWrapper(Action? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : VoidCallbackWrapperBase(options)
{
    protected override void OnInvoke() => callback?.Invoke();
}
