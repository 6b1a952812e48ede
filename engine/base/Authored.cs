namespace Engine;

/// <summary>
/// A field that content files fill in, under the field's own name. It is set before any callback runs and goes along when the object is copied.
/// A reference that is not nullable must be filled in: a template that forgets it does not load.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute
{
    /// <summary>For numbers of things that are made at once: one zero too many must not stop the game.</summary>
    public int Most { get; init; } = int.MaxValue;

    /// <summary>
    /// For a name out of a list: the method or property of the same class that answers the list, or null where any name will do.
    /// The content check tells of names that are not on it.
    /// </summary>
    public string? Choices { get; init; }
}
