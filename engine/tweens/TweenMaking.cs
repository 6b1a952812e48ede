namespace Engine;

/// <summary>How tweens are made. One for a new kind of thing is one line: see <see cref="To{TThing, T}"/>.</summary>
public partial class Tween
{
    /// <summary>
    /// Takes a value of a thing from where it is to another one. So is every verb made:
    /// <c>Tween.To(lamp, static l => l.Glow, static (l, glow) => l.Glow = glow, 1, seconds, easing)</c>.
    /// </summary>
    /// <param name="path">Answers the value when some part of the way is done; without it, the straight line.</param>
    public static Tween To<TThing, T>(
        TThing thing,
        Func<TThing, T> get,
        Action<TThing, T> set,
        T to,
        float seconds,
        Easing easing = default,
        Func<T, T, float, T>? path = null
    )
        where TThing : class =>
        new ValueTween<TThing, T>(thing, get, set, to, Math.Max(0, seconds), path ?? Mix<T>.Path) { Easing = easing, Target = thing };

    /// <summary>Any value that can be read and written.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T to, float seconds, Easing easing = default) =>
        new ValueTween<Action<T>, T>(set, _ => get(), Write, to, Math.Max(0, seconds), Mix<T>.Path) { Easing = easing };

    /// <summary>From one value to another, each handed to <paramref name="set"/>.</summary>
    public static Tween Value<T>(T from, T to, float seconds, Action<T> set, Easing easing = default) =>
        new ValueTween<Action<T>, T>(set, null, Write, to, Math.Max(0, seconds), Mix<T>.Path) { Easing = easing }.From(from);

    /// <summary>Calls something later, on real time. 0 seconds are the next tween update. It outlives whoever made it, unless it is told whom it ends with.</summary>
    public static Tween After(float seconds, Action action) => new Call(Math.Max(0, seconds), action) { IsUnscaled = true };

    private static void Write<T>(Action<T> set, T value) => set(value);
}
