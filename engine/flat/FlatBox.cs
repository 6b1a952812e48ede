namespace Engine;

/// <summary>A rectangle that moves, turns and grows with its object.</summary>
public sealed class FlatBox : FlatCollider
{
    [Authored] private Vector2 centre;
    [Authored] private Vector2 size = Vector2.One;

    public Vector2 Centre
    {
        get => centre;
        set
        {
            centre = value;
            MarkStale();
        }
    }

    /// <summary>In the object's own space.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            MarkStale();
        }
    }

    private protected override void Measure(FlatShape shape, in Matrix4x4 toWorld)
    {
        var half = size / 2;
        shape.Clear(isFilled: true);
        shape.Add([centre - half, centre + half with { Y = -half.Y }, centre + half, centre + half with { X = -half.X }], toWorld);
    }
}
