namespace Modules.UiKit;

/// <summary>Presses a thing flat, and lets it spring back.</summary>
public sealed class ButtonScaleBehaviour : Component, IPointerDown, IPointerUp, IPointerExit
{
    [Authored] private Ease pointerDownEase = Ease.OutSine;
    [Authored] private float pointerDownDuration = 0.06f;
    [Authored] private Vector2 pointerDownScale = new(0.94f);
    [Authored] private Ease pointerUpEase = Ease.OutElastic;
    [Authored] private float pointerUpDuration = 0.5f;
    [Authored] private Vector2 pointerUpScale = Vector2.One;

    void IPointerDown.PointerDown(PointerEvent pointer) => Scale(pointerDownScale, pointerDownDuration, pointerDownEase);

    void IPointerUp.PointerUp(PointerEvent pointer) => Scale(pointerUpScale, pointerUpDuration, pointerUpEase);

    void IPointerExit.PointerExit(PointerEvent pointer) => Scale(pointerUpScale, pointerUpDuration, pointerUpEase);

    protected override void Destroyed() => Tweens.Kill(Transform);

    private void Scale(Vector2 scale, float seconds, Ease ease)
    {
        Tweens.Kill(Transform);
        Transform.ScaleTo(new Vector3(scale.X, scale.Y, scale.X), seconds, ease).Unscaled();
    }
}
