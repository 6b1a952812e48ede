/*
 * Carries a yes or no from native code to a managed method. GetCallback registers the wrapper
 * under a number and pairs that number with one static delegate; Invoke later finds the wrapper by
 * the number and runs OnInvoke. A number that is no longer held finds nothing, and the call is
 * dropped.
 */
using System.Runtime.InteropServices;

namespace Modules.Corvex.Interop;

/// <summary>What native code gets: it calls <c>callback(ptr, result)</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct BooleanCallback
{
    public IntPtr ptr;
    public Function callback;

    /// <summary>
    /// The result travels as one byte, where the marshaller's default for bool is four, so the
    /// native signature must use a one-byte type.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void Function(IntPtr ptr, [MarshalAs(UnmanagedType.I1)] bool result);

    /// <summary>For native code that needs no object behind the call.</summary>
    public static BooleanCallback ForStaticMethod(Function function) => new() { callback = function };
}

public abstract class BooleanCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    // Held for ever: native code may call at any time.
    private static readonly BooleanCallback.Function invoke = Invoke;

    public BooleanCallback GetCallback() => new() { ptr = ToIntPtr(), callback = invoke };

    public static implicit operator BooleanCallback(BooleanCallbackWrapperBase wrapper)
    {
        ArgumentNullException.ThrowIfNull(wrapper);
        return wrapper.GetCallback();
    }

    public static void Invoke(IntPtr ptr, bool result) => FromIntPtr<BooleanCallbackWrapperBase>(ptr)?.OnInvoke(result);

    protected abstract void OnInvoke(bool result);
}

public sealed class BooleanCallbackWrapper(Action<bool>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : BooleanCallbackWrapperBase(options)
{
    protected override void OnInvoke(bool result) => callback?.Invoke(result);
}
