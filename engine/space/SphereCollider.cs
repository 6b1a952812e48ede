namespace Engine;

/// <summary>A ball that moves with its object and grows with the object's largest scale.</summary>
public sealed class SphereCollider : Collider
{
    [Authored]
    private Vector3 centre;

    [Authored]
    private float radius = 0.5f;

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

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            MarkStale();
        }
    }

    private protected override Volume Measure(Transform place)
    {
        var scale = Vector3.Abs(place.Scale);
        return new Volume(place.PointToWorld(centre), Quaternion.Identity, default, radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
    }
}
