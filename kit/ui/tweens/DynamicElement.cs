namespace Modules.UiKit;

/// <summary>Brings a group of things from their written places to how they stand in the scene, as one movement.</summary>
public class DynamicElement : Component, IAnimationTween
{
    [field: Authored] public List<TweenSettings> AnimationsSettings { get; } = [];

    private IAnimationTween[]? animationTweens;
    private Tween? tweensSequence;

    public event Action<DynamicElement>? OnSequenceComplete;

    /// <summary>As if one came after the other.</summary>
    public float FullDuration => AnimationsSettings.Sum(static settings => settings.delay + settings.duration);

    /// <summary>Remembers how everything stands now. Later calls change nothing.</summary>
    public void Initialize() => animationTweens ??= [.. AnimationsSettings.Select(Make)];

    public virtual Tween Animate(AnimationTargetValueType type)
    {
        Initialize();
        Arrive();
        Tween sequence = new Sequence();
        for (int i = 0; i < animationTweens!.Length; i++)
        {
            var tween = animationTweens[i].Animate(type);
            sequence = AnimationsSettings[i].joinType == JoinType.Append ? sequence.Then(tween) : sequence.With(tween);
        }
        return tweensSequence = sequence.For(Owner).Unscaled().OnComplete(() => OnSequenceComplete.Raise(this));
    }

    public virtual void ForceSetTargetValue(AnimationTargetValueType type)
    {
        Initialize();
        Tweens.Complete(Owner);
        foreach (var tween in animationTweens!)
            tween.ForceSetTargetValue(type);
    }

    public Tween StartAnimationFromStartValue()
    {
        ForceSetTargetValue(AnimationTargetValueType.Start);
        return Animate(AnimationTargetValueType.Target);
    }

    public void Stop() => tweensSequence.Kill();

    protected override void Disabled() => Arrive();

    /// <summary>What it moves is where it was going, and so is what others move on the same things.</summary>
    private void Arrive()
    {
        tweensSequence.Complete();
        foreach (var settings in AnimationsSettings)
            Tweens.Complete(settings.target);
    }

    private static IAnimationTween Make(TweenSettings settings) =>
        settings.type switch
        {
            TweenType.Move => new MoveAnimationTween(settings),
            TweenType.LocalMove => new LocalMoveAnimationTween(settings),
            TweenType.AnchoredMove => new AnchoredMoveAnimationTween(settings),
            TweenType.Rotate => new RotateAnimationTween(settings),
            TweenType.LocalRotate => new LocalRotateAnimationTween(settings),
            TweenType.Scale => new ScaleAnimationTween(settings),
            TweenType.Fade => new FadeAnimationTween(settings),
            _ => new ColorAnimationTween(settings),
        };
}
