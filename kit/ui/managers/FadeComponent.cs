namespace Modules.UiKit;

/// <summary>Covers the whole picture and lifts again. Nothing below it can be pressed while it moves.</summary>
public class FadeComponent : Component
{
    [Authored] private Image image;
    [Authored] private Curve fadeInCurve;
    [Authored] private Curve fadeOutCurve;

    /// <summary>Seconds of every fade.</summary>
    [Authored] private float duration;

    protected Image Image => image;

    protected float Duration => duration;

    /// <summary>Covers. Afterwards presses reach what lies below.</summary>
    public virtual void FadeIn(Action? callback) => DoFade(1, fadeInCurve, callback);

    public virtual void FadeOut(Action? callback) => DoFade(0, fadeOutCurve, callback);

    /// <summary>One that still runs jumps to its end first, and tells its caller.</summary>
    protected virtual void DoFade(float value, Curve curve, Action? callback)
    {
        Tweens.Complete(this);
        image.TakesPointer = true;
        image
            .FadeTo(value, duration, curve)
            .Unscaled()
            .For(this)
            .EndsWith(this)
            .OnComplete(() =>
            {
                image.TakesPointer = false;
                callback?.Invoke();
            });
    }

    protected override void Started() => image.TakesPointer = false;
}
