namespace Engine;

/// <summary>The knob of a switch: it slides to the right end of its parent when the toggle above is on, a little longer on its way.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class ToggleKnob : Component
{
    private const float Seconds = 0.12f;
    private const float Stretch = 0.15f;

    /// <summary>Where its middle stands, as a part of the parent's width.</summary>
    [Authored] private float off = 0.24f;

    [Authored] private float on = 0.76f;

    private Toggle? toggle;
    private float place;
    private Tween? slide;

    protected internal override void Enabled()
    {
        toggle = GetAbove<Toggle>(evenInactive: true);
        if (toggle is null)
            return;
        toggle.Changed += Slide;
        StandAt(toggle.IsOn ? 1 : 0);
    }

    protected internal override void Disabled()
    {
        if (toggle is not null)
            toggle.Changed -= Slide;
        slide.Kill();
    }

    private void Slide(bool isOn)
    {
        slide.Kill();
        slide = Tween.To(this, static knob => knob.place, static (knob, place) => knob.StandAt(place), isOn ? 1 : 0, Seconds, Ease.InOutSine).Unscaled();
    }

    private void StandAt(float part)
    {
        place = part;
        var rect = (CanvasRect)Transform;
        float x = float.Lerp(off, on, part);
        rect.SetAnchors(new Vector2(x, rect.AnchorMin.Y), new Vector2(x, rect.AnchorMax.Y));
        float longer = 1 + Stretch * MathF.Sin(part * MathF.PI);
        rect.LocalScale = new Vector3(longer, 1 / longer, 1);
    }
}
