namespace Engine;

/// <summary>How a button answers a finger: down at once and a little darker, up with a swing that rings out.</summary>
public sealed class PressFeel : Component, IPointerDown, IPointerUp, IPointerExit
{
    private const float DownScale = 0.94f;
    private const float DownSeconds = 0.06f;
    private const float UpSeconds = 0.05f;
    private const float Shade = 0.92f;

    // The swing: how far, how many a second, and the time in which it becomes half as strong.
    private const float Swing = 0.09f;
    private const float SwingsPerSecond = 4;
    private const float HalfTime = 0.07f;
    private const float SwingSeconds = 0.5f;

    private Vector3 size;
    private Color color;
    private bool isDown;
    private Tween? movement;

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (isDown || Get<Widget>() is { CanBeUsed: false })
            return;
        if (!movement.IsActive)
            (size, color) = (Transform.LocalScale, Get<Graphic>()?.Color ?? Color.White);
        isDown = true;
        Move(DownScale, DownSeconds);
        Tint(Shade);
    }

    void IPointerUp.PointerUp(PointerEvent pointer) => ComeUp();

    void IPointerExit.PointerExit(PointerEvent pointer) => ComeUp();

    protected internal override void Update()
    {
        // What is switched off under the finger hears of no release.
        if (isDown && !Pointer.IsHeld)
            ComeUp();
    }

    protected internal override void Disabled()
    {
        if (!movement.IsActive && !isDown)
            return;
        movement.Kill();
        isDown = false;
        Transform.LocalScale = size;
        Tint(1);
    }

    private void ComeUp()
    {
        if (!isDown)
            return;
        isDown = false;
        Tint(1);
        movement.Kill();
        movement = Tween.To(this, static _ => 0f, static (feel, seconds) => feel.Swings(seconds), SwingSeconds, SwingSeconds, Ease.Linear).Unscaled();
    }

    private void Swings(float seconds)
    {
        float up = Math.Min(seconds / UpSeconds, 1);
        float ring = seconds >= SwingSeconds ? 0 : MathF.Sin(MathF.Tau * SwingsPerSecond * seconds) * MathF.Pow(0.5f, seconds / HalfTime);
        Transform.LocalScale = size * (float.Lerp(DownScale, 1, up) + Swing * ring);
    }

    private void Move(float scale, float seconds)
    {
        movement.Kill();
        movement = Transform.ScaleTo(size * scale, seconds, Ease.OutCubic).Unscaled();
    }

    private void Tint(float part)
    {
        if (Get<Graphic>() is { } graphic)
            graphic.Color = (color * part).WithAlpha(color.A);
    }
}
