namespace Engine;

/// <summary>Raises events so that a fault of one listener is logged and the next is called.</summary>
public static class Listeners
{
    /// <summary>Calls those who listen at this moment, in order of subscription.</summary>
    public static void Raise(this Action? listeners, object? context = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception fault)
            {
                Log.Exception(fault, context);
            }
        }
    }

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T>(this Action<T>? listeners, T value, object? context = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(value);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, context);
            }
        }
    }

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 first, T2 second, object? context = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(first, second);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, context);
            }
        }
    }

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third, object? context = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(first, second, third);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, context);
            }
        }
    }
}
