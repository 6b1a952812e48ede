namespace Engine;

/// <summary>A disc that grows with its object's larger scale.</summary>
public sealed class CircleCollider : FlatCollider
{
    [Authored] private Vector2 centre;
    [Authored] private float radius = 0.5f;

    /// <summary>In the object's own space.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            MarkStale();
        }
    }

    private protected override void Measure(FlatShape shape, in Matrix4x4 toWorld)
    {
        // The whole length of both axes: a coin that turns about its height stays as large as it is.
        float across = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).LengthSquared();
        float upwards = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).LengthSquared();
        shape.Clear(isFilled: false, radius * MathF.Sqrt(Math.Max(across, upwards)));
        shape.Add([centre], toWorld);
    }
}
