namespace Quellan.Data;

/// <summary>How a button of the menus changes its size.</summary>
public sealed class ScaleData : Asset
{
    [field: Authored] public Curve Ease { get; }
    [field: Authored] public float Duration { get; }
    [field: Authored] public Vector3 Scale { get; }
}
