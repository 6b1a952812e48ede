namespace Quellan.Pipes;

/// <summary>How a thing says "me!": once a second it swells and glows, until nobody wants it any more.</summary>
internal static class Pulse
{
    private const float HalfSeconds = 0.5f;

    /// <param name="rest">The scale that it returns to.</param>
    /// <param name="tint">Takes its glow: 1 is none, 2 is full.</param>
    public static Tween Start(Component owner, Transform thing, Vector3 rest, float growth, Action<float> tint)
    {
        var pulse = Tween
            .Value(1f, 2f, HalfSeconds, tint, Ease.OutSine)
            .With(thing.ScaleTo(rest * growth, HalfSeconds, Ease.OutCubic))
            .Then(Tween.Value(2f, 1f, HalfSeconds, tint, Ease.InSine))
            .With(thing.ScaleTo(rest, HalfSeconds, Ease.InCubic))
            .EndsWith(owner);
        return pulse.OnComplete(() => pulse.Restart());
    }

    /// <summary>The running beat ends in peace.</summary>
    public static void Fade(Tween? pulse) => pulse?.OnComplete(null);
}
