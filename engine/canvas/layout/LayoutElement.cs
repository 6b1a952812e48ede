namespace Engine;

/// <summary>Says how an object takes part in the layout above it.</summary>
public sealed class LayoutElement : Component, ILayoutSize
{
    [field: Authored] public Vector2? PreferredSize { get; set; }

    /// <summary>It stays where it is, and the others are placed as if it were not there.</summary>
    [field: Authored] public bool IsIgnored { get; set; }
}
