using System.Runtime.InteropServices;

namespace Modules.Corvex.Interop;

/// <summary>What native code gets: it calls <c>callback(ptr, result)</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Int32Callback
{
    public IntPtr ptr;
    public Function callback;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void Function(IntPtr ptr, int result);

    /// <summary>For native code that needs no object behind the call.</summary>
    public static Int32Callback ForStaticMethod(Function function) => new() { callback = function };
}

public abstract class Int32CallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    // Held for ever: native code may call at any time.
    private static readonly Int32Callback.Function invoke = Invoke;

    public Int32Callback GetCallback() => new() { ptr = ToIntPtr(), callback = invoke };

    public static implicit operator Int32Callback(Int32CallbackWrapperBase wrapper)
    {
        ArgumentNullException.ThrowIfNull(wrapper);
        return wrapper.GetCallback();
    }

    public static void Invoke(IntPtr ptr, int result) => FromIntPtr<Int32CallbackWrapperBase>(ptr)?.OnInvoke(result);

    protected abstract void OnInvoke(int result);
}

public sealed class Int32CallbackWrapper(Action<int>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : Int32CallbackWrapperBase(options)
{
    protected override void OnInvoke(int result) => callback?.Invoke(result);
}
