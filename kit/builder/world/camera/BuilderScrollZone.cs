namespace Modules.Builder;

/// <summary>A rectangle on the ground of its own object, which the camera's rig never leaves. Heights do not matter.</summary>
public sealed class BuilderScrollZone : Component
{
    [field: Authored] public Vector2 Size { get; }
    [field: Authored] public Vector2 CenterOffset { get; }

    /// <summary>The nearest place in it.</summary>
    public Vector3 ClampInside(Vector3 worldPosition)
    {
        var place = Transform.PointToLocal(worldPosition);
        var (low, high) = (CenterOffset - Size / 2, CenterOffset + Size / 2);
        return Transform.PointToWorld(new Vector3(Math.Clamp(place.X, low.X, high.X), place.Y, Math.Clamp(place.Z, low.Y, high.Y)));
    }
}
