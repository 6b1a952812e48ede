namespace Engine;

/// <summary>A named easing or a curve; write <c>Ease.OutSine</c> or the curve where one is asked for.</summary>
public readonly struct Easing
{
    private readonly Ease ease;
    private readonly Curve? curve;

    /// <summary>As settings store it: the curve counts only where the easing says so.</summary>
    public Easing(Ease ease, Curve? curve = null) =>
        (this.ease, this.curve) = ease == Ease.Curve ? (curve is null ? Ease.Default : ease, curve) : (ease, null);

    internal bool IsDefault => ease == Ease.Default;

    public static implicit operator Easing(Ease ease) => new(ease);

    public static implicit operator Easing(Curve? curve) => new(Ease.Curve, curve);

    /// <summary>How much of the way is done when a part of the time is over. It may leave 0..1 on the way, and a curve may end anywhere.</summary>
    public float At(float part)
    {
        if (curve is not null)
            return curve.At(part);
        return part <= 0 ? 0
            : part >= 1 ? 1
            : Shape(part);
    }

    private float Shape(float part)
    {
        float left = 1 - part;
        return ease switch
        {
            Ease.Linear => part,
            Ease.InSine => 1 - MathF.Cos(part * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(part * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(part * MathF.PI)) / 2,
            Ease.InQuad => part * part,
            Ease.InOutQuad => part < 0.5f ? 2 * part * part : 1 - 2 * left * left,
            Ease.InCubic => part * part * part,
            Ease.OutCubic => 1 - left * left * left,
            Ease.OutQuart => 1 - left * left * left * left,
            Ease.InQuint => part * part * part * part * part,
            Ease.OutQuint => 1 - left * left * left * left * left,
            Ease.InExpo => MathF.Pow(2, -10 * left),
            Ease.OutExpo => 1 - MathF.Pow(2, -10 * part),
            Ease.OutBack => 1 - left * left * ((Overshoot + 1) * left - Overshoot),
            Ease.OutElastic => 1 + MathF.Pow(2, -10 * part) * MathF.Sin((part * 10 - 0.75f) * MathF.Tau / 3),
            Ease.OutBounce => Bounce(part),
            Ease.Flash => part < 0.4f
                ? FlashPeak * MathF.Sin(part / 0.4f * MathF.PI / 2)
                : 1 + (FlashPeak - 1) * (1 + MathF.Cos((part - 0.4f) / 0.6f * MathF.PI)) / 2,
            _ => 1 - left * left,
        };
    }

    /// <summary>Makes <see cref="Ease.OutBack"/> go a tenth too far.</summary>
    private const float Overshoot = 1.70158f;

    private const float FlashPeak = 1.2f;

    /// <summary>Four falls: each bounce is half as long as the one before and so a quarter as high.</summary>
    private static float Bounce(float part)
    {
        const float first = 1 / 2.75f;
        float landing =
            part < first ? 0
            : part < 2 * first ? 1.5f * first
            : part < 2.5f * first ? 2.25f * first
            : 2.625f * first;
        float height =
            part < first ? 0
            : part < 2 * first ? 0.75f
            : part < 2.5f * first ? 0.9375f
            : 0.984375f;
        float away = (part - landing) / first;
        return away * away + height;
    }
}
