namespace Engine;

/// <summary>A component that knows how large its object wants to be. A layout gives it that size.</summary>
public interface ILayoutSize
{
    /// <summary>Null where it takes any size.</summary>
    Vector2? PreferredSize { get; }
}
