namespace Kvor.Gui;

/// <summary>A place for one key.</summary>
public sealed class InGameKeyItem : Component
{
    private const float Swelling = 1.3f;
    private const float SwellingSeconds = 0.25f;

    [Authored] private SceneObject empty;
    [Authored] private SceneObject filled;

    private Tween? scaleSequence;

    public bool IsFilled
    {
        get => filled.IsActive;
        set => (filled.IsActive, empty.IsActive) = (value, !value);
    }

    /// <summary>In the world.</summary>
    public Vector3 FlyTarget => filled.Transform.Position;

    public void AnimatedFill(Action? onComplete)
    {
        IsFilled = true;
        scaleSequence.Kill();
        scaleSequence = filled
            .ScaleTo(Swelling, SwellingSeconds, Ease.OutExpo)
            .Then(filled.ScaleTo(1, SwellingSeconds, Ease.InExpo))
            .OnComplete(onComplete)
            .EndsWith(this);
    }
}
