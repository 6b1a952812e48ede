namespace Modules.Builder;

/// <summary>Touched in the free look, it is looked at from its anchor.</summary>
public sealed class BuilderFreeLookTarget : Component
{
    [field: Authored] public Transform Anchor { get; }
}
