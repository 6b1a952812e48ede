namespace Modules.UiKit;

/// <summary>How long something takes, and how it feels.</summary>
public class CommonAnimation
{
    public float duration;
    public Curve? curve;
    public float delay;
    public bool loop;
    public LoopKind loopType;
    public bool shouldUseUnscaledDeltaTime;

    public float Time => duration + delay;

    public void SetupData(CommonAnimation other) =>
        (duration, curve, delay, shouldUseUnscaledDeltaTime) = (other.duration, other.curve, other.delay, other.shouldUseUnscaledDeltaTime);
}

/// <summary>A number on its way.</summary>
public class FactorAnimation : CommonAnimation
{
    public float beginValue;
    public float endValue;

    public void SetupData(FactorAnimation other)
    {
        base.SetupData(other);
        (beginValue, endValue) = (other.beginValue, other.endValue);
    }

    public void SetDelay(float value) => delay = value;

    /// <param name="handler">By this it can be ended.</param>
    public Tween Play(Action<float> setter, object? handler, Action? callback = null, bool isReversed = false)
    {
        var (from, to) = isReversed ? (endValue, beginValue) : (beginValue, endValue);
        var tween = Tween.Value(from, to, duration, setter, curve).Delayed(delay).For(handler).Unscaled(shouldUseUnscaledDeltaTime).OnComplete(callback);
        return loop ? tween.Loops(Tween.Endless, loopType) : tween;
    }
}

/// <summary>An effect that comes late.</summary>
public sealed class ParticlesSettings
{
    public ParticleEffect? effect;
    public float particleDelay;
}
