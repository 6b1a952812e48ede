namespace Engine;

/// <summary>How a button answers a finger: it gives way at once, its face sinks into its lip and darkens; it comes up with a swing that rings out.</summary>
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

    /// <summary>What it has made of the size. Whoever grows or hides the button meanwhile has it for himself.</summary>
    private Vector3 written;
    private Color color;
    private bool isDown;
    private Sprite? face;
    private float depth;
    private Tween? movement;

    void IPointerDown.PointerDown(PointerEvent pointer)
    {
        if (isDown || Get<Widget>() is { CanBeUsed: false })
            return;
        if (!movement.IsActive || Transform.LocalScale != written)
            size = Transform.LocalScale;
        color = Get<Graphic>()?.Color ?? Color.White;
        isDown = true;
        movement.Kill();
        written = Transform.LocalScale;
        movement = Tween.To(this, static feel => feel.written, static (feel, scale) => feel.Resize(scale), size * DownScale, DownSeconds, Ease.OutCubic).Unscaled();
        Tint(Shade);
        Sink();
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
        Resize(size);
        if (isDown)
            Restore();
        isDown = false;
    }

    private void ComeUp()
    {
        if (!isDown)
            return;
        isDown = false;
        Restore();
        movement.Kill();
        if (Transform.LocalScale == written)
            movement = Tween.To(this, static _ => 0f, static (feel, seconds) => feel.Swings(seconds), SwingSeconds, SwingSeconds, Ease.Linear).Unscaled();
    }

    private void Swings(float seconds)
    {
        float up = Math.Min(seconds / UpSeconds, 1);
        float ring = seconds >= SwingSeconds ? 0 : MathF.Sin(MathF.Tau * SwingsPerSecond * seconds) * MathF.Pow(0.5f, seconds / HalfTime);
        Resize(size * (float.Lerp(DownScale, 1, up) + Swing * ring));
    }

    private void Resize(Vector3 scale)
    {
        if (Transform.LocalScale == written)
            Transform.LocalScale = written = scale;
        else
            movement.Kill();
    }

    private void Sink()
    {
        if (Get<Image>() is not { Sprite: ISinks plate } image || Transform is not CanvasRect rect)
            return;
        (face, depth) = (image.Sprite, plate.DepthOf(rect.Size));
        image.Sprite = plate.Pressed;
        MoveContent(-depth);
    }

    private void Restore()
    {
        Tint(1);
        if (face is null)
            return;
        // Whoever gave it another picture meanwhile keeps that.
        if (Get<Image>() is { Sprite: var now } image && now == ((ISinks)face).Pressed)
            image.Sprite = face;
        MoveContent(depth);
        face = null;
    }

    /// <summary>What is written on the face goes with it.</summary>
    private void MoveContent(float up)
    {
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).LocalPosition += new Vector3(0, up, 0);
    }

    private void Tint(float part)
    {
        if (Get<Graphic>() is { } graphic)
            graphic.Color = (color * part).WithAlpha(graphic.Alpha);
    }
}
