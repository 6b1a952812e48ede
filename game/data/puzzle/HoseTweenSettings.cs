namespace Quellan.Data;

/// <summary>
/// How the end of a hose dangles, throbs while liquid runs through it, and gives way to another one. Curves say how much of the way is done
/// at each part of the time; these all come back to 0.
/// </summary>
public sealed class HoseTweenSettings : Asset
{
    // ---- liquid runs through: one beat, again and again

    [field: Authored] public float MovementDuration { get; private set; }
    [field: Authored] public Curve MovementCurve { get; private set; } = new();

    /// <summary>How far the hose behind the plug goes aside.</summary>
    [field: Authored] public float MovementDistance { get; private set; } = 0.1f;

    // ---- it has come to rest

    [field: Authored] public float DangleDuration { get; private set; }

    /// <summary>Down and up again.</summary>
    [field: Authored] public Curve DangleCurve { get; private set; } = new();

    [field: Authored] public float DangleTargetValue { get; private set; } = 0.1f;

    /// <summary>The hose behind the plug dangles so many times less.</summary>
    [field: Authored] public float DangleInertiaReduceCoeff { get; private set; } = 12;

    /// <summary>To the side and back, for hoses that hang straight.</summary>
    [field: Authored] public Curve DangleCurveVertical { get; private set; } = new();

    [field: Authored] public float VerticalDangleTargetValue { get; private set; }

    // ---- another hose has bumped into it

    /// <summary>How far it goes, in parts of the distance between the two.</summary>
    [field: Authored] public float HitTargetValue { get; private set; }

    [field: Authored] public Curve HitAnimationCurve { get; private set; } = new();
    [field: Authored] public float HitTweenDuration { get; private set; }
}
