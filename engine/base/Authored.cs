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
}
