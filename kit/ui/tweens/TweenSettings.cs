namespace Modules.UiKit;

/// <summary>Which end of a movement is meant.</summary>
public enum AnimationTargetValueType
{
    None = 0,
    Target = 1,
    Start = 2,
}

/// <summary>What moves.</summary>
public enum TweenType
{
    Move = 0,
    LocalMove = 1,
    AnchoredMove = 2,
    Rotate = 3,
    LocalRotate = 4,
    Scale = 5,
    Fade = 6,
    Color = 7,
}

public enum JoinType
{
    /// <summary>Together with the one before.</summary>
    Join = 0,

    /// <summary>After all before.</summary>
    Append = 1,
}

/// <summary>One movement of one thing: from a written value to how it stands in the scene, or the other way round.</summary>
public sealed class TweenSettings
{
    public SceneObject target = null!;
    public TweenType type;
    public JoinType joinType;
    public float delay;
    public float duration;
    public Ease ease;
    public Curve? curve;

    /// <summary>It ends at the written value instead of beginning there.</summary>
    public bool inverted;

    public float floatValue;
    public Vector3 vectorValue;
    public Color colorValue;

    public Easing GetTweenParams() => new(ease, curve);
}
