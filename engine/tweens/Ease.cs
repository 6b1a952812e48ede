namespace Engine;

/// <summary>How a value gets from its start to its end. In: slow at the start. Out: slow at the end.</summary>
public enum Ease
{
    /// <summary>What every tween does that names nothing else: <see cref="OutQuad"/>.</summary>
    Default,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    OutQuart,
    InQuint,
    OutQuint,
    InExpo,
    OutExpo,

    /// <summary>Shoots beyond the end and comes back.</summary>
    OutBack,

    /// <summary>Swings about the end like a spring.</summary>
    OutElastic,

    /// <summary>Falls on the end like a ball.</summary>
    OutBounce,

    /// <summary>A short pop: at once larger than the end, then back to it.</summary>
    Flash,

    /// <summary>Drawn by hand. Stored settings hold this number.</summary>
    Curve = 37,
}
