namespace Modules.UiKit;

public sealed class MoveAnimationTween(TweenSettings settings) : PropertyTween<Transform, Vector3>(settings, settings.target.Transform)
{
    protected override Vector3 Value { get => Thing.Position; set => Thing.Position = value; }
    protected override Vector3 Written => Settings.vectorValue;

    protected override Tween Start(Vector3 to) => Thing.MoveTo(to, Settings.duration);
}

public sealed class LocalMoveAnimationTween(TweenSettings settings) : PropertyTween<Transform, Vector3>(settings, settings.target.Transform)
{
    protected override Vector3 Value { get => Thing.LocalPosition; set => Thing.LocalPosition = value; }
    protected override Vector3 Written => Settings.vectorValue;

    protected override Tween Start(Vector3 to) => Thing.LocalMoveTo(to, Settings.duration);
}

public sealed class AnchoredMoveAnimationTween(TweenSettings settings) : PropertyTween<CanvasRect, Vector2>(settings, (CanvasRect)settings.target.Transform)
{
    protected override Vector2 Value { get => Thing.AnchoredPosition; set => Thing.AnchoredPosition = value; }
    protected override Vector2 Written => Settings.vectorValue.Flat;

    protected override Tween Start(Vector2 to) => Thing.SlideTo(to, Settings.duration);
}

public sealed class RotateAnimationTween(TweenSettings settings) : PropertyTween<Transform, Vector3>(settings, settings.target.Transform)
{
    protected override Vector3 Value { get => Thing.Rotation.ToAngles(); set => Thing.Rotation = Angles.ToRotation(value); }
    protected override Vector3 Written => Settings.vectorValue;

    protected override Tween Start(Vector3 to) => Thing.TurnTo(to, Settings.duration);
}

public sealed class LocalRotateAnimationTween(TweenSettings settings) : PropertyTween<Transform, Vector3>(settings, settings.target.Transform)
{
    protected override Vector3 Value { get => Thing.LocalRotation.ToAngles(); set => Thing.LocalRotation = Angles.ToRotation(value); }
    protected override Vector3 Written => Settings.vectorValue;

    protected override Tween Start(Vector3 to) => Thing.LocalTurnTo(to, Settings.duration);
}

public sealed class ScaleAnimationTween(TweenSettings settings) : PropertyTween<Transform, Vector3>(settings, settings.target.Transform)
{
    protected override Vector3 Value { get => Thing.LocalScale; set => Thing.LocalScale = value; }
    protected override Vector3 Written => Settings.vectorValue;

    protected override Tween Start(Vector3 to) => Thing.ScaleTo(to, Settings.duration);
}

/// <summary>While it fades, nothing on it can be used.</summary>
public sealed class FadeAnimationTween(TweenSettings settings)
    : PropertyTween<CanvasGroup, float>(settings, settings.target.Get<CanvasGroup>() ?? throw new InvalidOperationException($"{settings.target} needs a CanvasGroup to fade."))
{
    protected override float Value { get => Thing.Alpha; set => Thing.Alpha = value; }
    protected override float Written => Settings.floatValue;

    public override Tween Animate(AnimationTargetValueType type) =>
        base.Animate(type).OnStart(() => Thing.IsInteractable = false).OnComplete(() => Thing.IsInteractable = true);

    protected override Tween Start(float to) => Thing.FadeTo(to, Settings.duration);
}

public sealed class ColorAnimationTween(TweenSettings settings)
    : PropertyTween<Graphic, Color>(settings, settings.target.Get<Graphic>() ?? throw new InvalidOperationException($"{settings.target} needs an image to change its colour."))
{
    protected override Color Value { get => Thing.Color; set => Thing.Color = value; }
    protected override Color Written => Settings.colorValue;

    protected override Tween Start(Color to) => Thing.ColorTo(to, Settings.duration);
}
