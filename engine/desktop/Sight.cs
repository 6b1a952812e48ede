namespace Engine;

/// <summary>What all programs need to know about the picture that is being drawn.</summary>
/// <param name="Number">Another one for each picture.</param>
internal readonly record struct Sight(
    int Number,
    Matrix4x4 View,
    Matrix4x4 Projection,
    float Time,
    float Unit,
    Matrix4x4 ToShadow,
    Vector4 Softness
)
{
    /// <summary>How many times as wide and high as the virtual screen the picture is.</summary>
    public Vector2 Extent { get; init; } = Vector2.One;
}
