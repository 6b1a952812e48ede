namespace Engine;

/// <summary>How verbs reach a thing's place.</summary>
internal static class Placing
{
    /// <summary>
    /// A tween of the place. It is found by the transform, and by the component or object on which the verb was called.
    /// After <c>Then()</c> it joins the sequence.
    /// </summary>
    public static Tween Animate<T>(
        this IPlaced thing,
        Func<Transform, T> get,
        Action<Transform, T> set,
        T to,
        float seconds,
        Easing easing,
        Func<T, T, float, T>? path = null
    )
    {
        var tween = Tween.To(thing.Transform, get, set, to, seconds, easing, path);
        return thing switch
        {
            Next next => next.Take(tween),
            Transform => tween,
            _ => tween.Tag(thing),
        };
    }
}
