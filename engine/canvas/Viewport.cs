namespace Engine;

/// <summary>What stands below is seen and touched only inside this rectangle, which must be upright.</summary>
[NeedsPlace(typeof(CanvasRect))]
public sealed class Viewport : Component
{
    /// <summary>The common part of this rectangle and of one that cuts already, as parts of a camera's picture.</summary>
    internal Rect Cut(Rect above, Camera camera)
    {
        var area = ((CanvasRect)Transform).Area;
        var (one, other) = (Seen(area.Min), Seen(area.Max));
        var low = Vector2.Max(above.Min, Vector2.Min(one, other));
        return Rect.Between(low, Vector2.Max(low, Vector2.Min(above.Max, Vector2.Max(one, other))));

        Vector2 Seen(Vector2 corner)
        {
            var point = camera.WorldToViewport(Transform.PointToWorld(new Vector3(corner, 0)));
            return new Vector2(point.X, point.Y);
        }
    }
}
