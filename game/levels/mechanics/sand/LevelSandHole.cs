namespace Quellan.Sand;

/// <summary>A hollow that is there from the beginning. It stands below its sand.</summary>
public sealed class LevelSandHole : Component
{
    [field: Authored] public float Radius { get; private set; }
}
