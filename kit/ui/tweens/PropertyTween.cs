namespace Modules.UiKit;

/// <summary>Moves one property between the written value and the one that it had when this was made.</summary>
public abstract class PropertyTween<TThing, T> : IAnimationTween
    where TThing : class
{
    private readonly T captured;

    protected PropertyTween(TweenSettings settings, TThing thing)
    {
        (Settings, Thing) = (settings, thing);
        captured = Value;
    }

    protected TweenSettings Settings { get; }

    protected TThing Thing { get; }

    protected abstract T Value { get; set; }

    protected abstract T Written { get; }

    public virtual Tween Animate(AnimationTargetValueType type) => Start(ValueOf(type)).Delayed(Settings.delay).Eased(Settings.GetTweenParams());

    public void ForceSetTargetValue(AnimationTargetValueType type) => Value = ValueOf(type);

    protected abstract Tween Start(T to);

    private T ValueOf(AnimationTargetValueType type) => type == AnimationTargetValueType.Start != Settings.inverted ? Written : captured;
}
