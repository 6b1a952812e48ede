namespace Engine;

/// <summary>A box that moves, turns and grows with its object.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] private Vector3 centre;
    [Authored] private Vector3 size = Vector3.One;

    /// <summary>In the object's own space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            MarkStale();
        }
    }

    /// <summary>In the object's own space: its scale comes on top.</summary>
    public Vector3 Size
    {
        get => size;
        set
        {
            size = value;
            MarkStale();
        }
    }

    private protected override Volume Measure(Transform place) =>
        new(place.PointToWorld(centre), place.Rotation, Vector3.Abs(size * place.Scale) / 2);
}
