using System.Collections.Concurrent;

namespace Modules.Corvex.Interop;

[Flags]
public enum CallbackWrapperOptions
{
    None = 0,

    /// <summary>Serves one call and is forgotten.</summary>
    Transient = 1,
    Default = Transient,
}

/// <summary>
/// A callback that native code can hold: it gets a number and a static function, and hands the number back with its result.
/// Dispose a wrapper that is not transient when native code will not call any more.
/// </summary>
public abstract class CallbackWrapper(CallbackWrapperOptions options) : IDisposable
{
    // Numbers are never used twice, so a call that comes too late finds nothing instead of a stranger.
    private static readonly ConcurrentDictionary<IntPtr, CallbackWrapper> held = new();
    private static long lastHandle;

    private IntPtr handle;

    public CallbackWrapperOptions Options => options;

    public bool IsTransient => Options.HasFlag(CallbackWrapperOptions.Transient);

    /// <summary>The number that stands for this wrapper. From the first call on it stays alive until it is freed.</summary>
    public IntPtr ToIntPtr()
    {
        if (handle == IntPtr.Zero)
        {
            handle = checked((IntPtr)Interlocked.Increment(ref lastHandle));
            held[handle] = this;
        }
        return handle;
    }

    /// <summary>The wrapper behind a number; a transient one is freed by this.</summary>
    public static T? FromIntPtr<T>(IntPtr context)
        where T : CallbackWrapper
    {
        if (!held.TryGetValue(context, out var wrapper))
            return null;
        if (wrapper is T { IsTransient: false } lasting)
            return lasting;
        return wrapper.Free() ? wrapper as T : null;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    /// <summary>Only one of several calls at the same time is the one that frees it.</summary>
    private bool Free()
    {
        bool freed = held.TryRemove(handle, out _);
        handle = IntPtr.Zero;
        return freed;
    }
}
