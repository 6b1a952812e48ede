/*
 * Brings text from native code to a managed method through a struct of two fields, whose order is
 * the layout that native code sees. The wrapper is held by its number from GetCallback on, so the
 * caller need not keep a reference to it.
 */
using System.Runtime.InteropServices;

namespace Modules.Corvex.Interop;

/// <summary>What native code gets: it calls <c>callback(ptr, result)</c>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct StringCallback
{
    public IntPtr ptr;
    public Function callback;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void Function(IntPtr ptr, [MarshalAs(UnmanagedType.LPUTF8Str)] string result);

    /// <summary>For native code that needs no object behind the call.</summary>
    public static StringCallback ForStaticMethod(Function function) => new() { callback = function };
}

public abstract class StringCallbackWrapperBase(CallbackWrapperOptions options) : CallbackWrapper(options)
{
    // Held for ever: native code may call at any time.
    private static readonly StringCallback.Function invoke = Invoke;

    /// <summary>
    /// Asked twice before an answer comes, it gives the same number. Once a transient wrapper has
    /// served its call, asking again registers it under a new one.
    /// </summary>
    public StringCallback GetCallback() => new() { ptr = ToIntPtr(), callback = invoke };

    public static implicit operator StringCallback(StringCallbackWrapperBase wrapper)
    {
        ArgumentNullException.ThrowIfNull(wrapper);
        return wrapper.GetCallback();
    }

    /// <summary>
    /// A transient wrapper is freed during the lookup, before OnInvoke runs, so a second call with
    /// its number does nothing.
    /// </summary>
    public static void Invoke(IntPtr ptr, string result) => FromIntPtr<StringCallbackWrapperBase>(ptr)?.OnInvoke(result);

    protected abstract void OnInvoke(string result);
}

public sealed class StringCallbackWrapper(Action<string>? callback, CallbackWrapperOptions options = CallbackWrapperOptions.Default)
    : StringCallbackWrapperBase(options)
{
    protected override void OnInvoke(string result) => callback?.Invoke(result);
}
