namespace Engine;

/// <summary>Objects with this component stand in their parent by a <see cref="Transform"/> of a special class, such as the rectangles of an interface.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsPlaceAttribute(Type place) : Attribute
{
    public Type Place { get; } = place;
}
