namespace Engine;

/// <summary>Raises events so that a fault of one listener is logged and the next is called.</summary>
public static class Listeners
{
    /// <summary>Calls those who listen at this moment, in order of subscription.</summary>
    public static void Raise(this Action? listeners, object? context = null) => CallAll(listeners, 0, static (listener, _) => listener(), context);

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T>(this Action<T>? listeners, T value, object? context = null) =>
        CallAll(listeners, value, static (listener, value) => listener(value), context);

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 first, T2 second, object? context = null) =>
        CallAll(listeners, (first, second), static (listener, all) => listener(all.first, all.second), context);

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third, object? context = null) =>
        CallAll(listeners, (first, second, third), static (listener, all) => listener(all.first, all.second, all.third), context);

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? listeners, T1 first, T2 second, T3 third, T4 fourth, object? context = null) =>
        CallAll(listeners, (first, second, third, fourth), static (listener, all) => listener(all.first, all.second, all.third, all.fourth), context);

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2, T3, T4, T5>(
        this Action<T1, T2, T3, T4, T5>? listeners,
        T1 first,
        T2 second,
        T3 third,
        T4 fourth,
        T5 fifth,
        object? context = null
    ) =>
        CallAll(
            listeners,
            (first, second, third, fourth, fifth),
            static (listener, all) => listener(all.first, all.second, all.third, all.fourth, all.fifth),
            context
        );

    /// <inheritdoc cref="Raise(Action?, object?)"/>
    public static void Raise<T1, T2, T3, T4, T5, T6>(
        this Action<T1, T2, T3, T4, T5, T6>? listeners,
        T1 first,
        T2 second,
        T3 third,
        T4 fourth,
        T5 fifth,
        T6 sixth,
        object? context = null
    ) =>
        CallAll(
            listeners,
            (first, second, third, fourth, fifth, sixth),
            static (listener, all) => listener(all.first, all.second, all.third, all.fourth, all.fifth, all.sixth),
            context
        );

    private static void CallAll<TListener, TValues>(TListener? listeners, TValues values, Action<TListener, TValues> call, object? context)
        where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, values);
            }
            catch (Exception fault)
            {
                Log.Exception(fault, context);
            }
        }
    }
}
