namespace Modules.UiKit;

public interface IAnimationTween
{
    /// <summary>Moves from where it is to one of its ends.</summary>
    Tween Animate(AnimationTargetValueType type);

    /// <summary>Puts it there at once.</summary>
    void ForceSetTargetValue(AnimationTargetValueType type);
}
