namespace Engine;

/// <summary>Marks components whose objects need a special class of <see cref="Transform"/>, such as the rectangles of an interface.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsPlaceAttribute(Type place) : Attribute
{
    public Type Place { get; } = place;
}
