namespace Engine;

/// <summary>What a camera puts behind everything before it draws.</summary>
public enum Backdrop
{
    /// <summary>What the cameras before it have drawn stays.</summary>
    None,

    Color,

    /// <summary>From one colour at the top to another at the bottom.</summary>
    Gradient,
}
