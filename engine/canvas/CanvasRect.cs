namespace Engine;

/// <summary>
/// A place in an interface: a rectangle that hangs on its parent's. The anchors are points of the parent, from (0, 0) lower left to (1, 1) upper right;
/// where they lie apart, the rectangle stretches with the parent.
/// </summary>
public sealed partial class CanvasRect : Transform
{
    private static readonly Vector2 middle = new(0.5f);

    private Vector2 anchorMin = middle;
    private Vector2 anchorMax = middle;
    private Vector2 pivot = middle;
    private Vector2 anchored;

    /// <summary>What the size has beyond the distance of the anchors.</summary>
    private Vector2 surplus = new(100);

    // What follows from these and the parent. Anchored positions count from the reference, a point in the parent's space.
    private Vector2 reference;
    private Vector2 size = new(100);

    /// <summary>An empty object with a rectangle, in the middle of its parent.</summary>
    public static CanvasRect New(string name, Transform? parent = null)
    {
        var place = new CanvasRect();
        _ = new SceneObject(name, place, parent, parent is not null && parent.Owner.IsTemplate);
        return place;
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Arrange(value, anchorMax, pivot, AnchoredPosition, surplus);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Arrange(anchorMin, value, pivot, AnchoredPosition, surplus);
    }

    /// <summary>The point of the rectangle that is placed, turned and scaled about; (0.5, 0.5) is its middle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Arrange(anchorMin, anchorMax, value, AnchoredPosition, surplus);
    }

    /// <summary>Where the pivot is, seen from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            // Whoever moves the object by its local or world position moves this along; otherwise it is exactly what was set.
            var at = new Vector2(LocalPosition.X, LocalPosition.Y);
            return at == anchored + reference ? anchored : at - reference;
        }
        set => Arrange(anchorMin, anchorMax, pivot, value, surplus);
    }

    /// <summary>The lower left corner, seen from the lower left anchor. The upper right corner stays.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - surplus * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, seen from the upper right anchor. The lower left corner stays.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + surplus * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Setting it keeps the anchors and the pivot's place.</summary>
    public Vector2 Size
    {
        get => size;
        set => Arrange(anchorMin, anchorMax, pivot, AnchoredPosition, value - (size - surplus));
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>The rectangle in its own space, whose origin is the pivot.</summary>
    public Rect Area => new(-pivot * size, size);

    public void SetAnchors(Vector2 min, Vector2 max) => Arrange(min, max, pivot, AnchoredPosition, surplus);

    public void SetOffsets(Vector2 min, Vector2 max) =>
        Arrange(anchorMin, anchorMax, pivot, min + (max - min) * pivot, max - min);

    /// <summary>Covers the parent, and goes on covering it.</summary>
    public void Fill()
    {
        SetAnchors(Vector2.Zero, Vector2.One);
        SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>True where a ray goes through the rectangle.</summary>
    public bool Covers(in Ray ray) => Meets(ray, out var point) && Area.Contains(point);

    /// <summary>A pixel of the screen in the rectangle's own space, as seen through the canvas's camera.</summary>
    public Vector2? PointAt(Vector2 screen) =>
        Owner.GetAbove<Canvas>()?.SeenBy() is { } camera && Meets(camera.ScreenToRay(screen), out var point) ? point : null;

    /// <summary>Where a ray meets the endless plane of the rectangle, in its own space. False where it is scaled to nothing or seen from the side.</summary>
    public bool Meets(in Ray ray, out Vector2 point)
    {
        var place = ToWorld;
        var (right, up) = (new Vector3(place.M11, place.M12, place.M13), new Vector3(place.M21, place.M22, place.M23));
        var normal = Vector3.Cross(right, up);
        float approach = Vector3.Dot(ray.Direction, normal);
        point = default;
        if (approach == 0)
            return false;
        var hit = ray.At(Vector3.Dot(place.Translation - ray.Origin, normal) / approach) - place.Translation;
        point = new Vector2(Vector3.Dot(Vector3.Cross(hit, up), normal), Vector3.Dot(Vector3.Cross(right, hit), normal)) / normal.LengthSquared();
        return true;
    }

    internal override void StandLike(Transform other)
    {
        base.StandLike(other);
        if (other is not CanvasRect rect)
            return;
        (anchorMin, anchorMax, pivot) = (rect.anchorMin, rect.anchorMax, rect.pivot);
        (anchored, surplus, reference, size) = (rect.anchored, rect.surplus, rect.reference, rect.size);
    }

    private protected override void OnParentChanged(bool keepWorldPlace)
    {
        if (keepWorldPlace)
        {
            // It hangs on other anchors now, but nobody may see it move.
            reference = Measure().Reference;
            anchored = new Vector2(LocalPosition.X, LocalPosition.Y) - reference;
        }
        Fit();
    }

    private void Arrange(Vector2 min, Vector2 max, Vector2 point, Vector2 at, Vector2 beyond)
    {
        bool moved = point != pivot;
        (anchorMin, anchorMax, pivot, surplus) = (min, max, point, beyond);
        anchored = at;
        LocalPosition = new Vector3(at + reference, LocalPosition.Z);
        Fit(moved);
    }

    /// <summary>Follows the parent's rectangle.</summary>
    private void Fit(bool pivotMoved = false)
    {
        var at = AnchoredPosition;
        var (newReference, newSize) = Measure();
        if (newReference != reference)
        {
            (reference, anchored) = (newReference, at);
            LocalPosition = new Vector3(at + newReference, LocalPosition.Z);
        }
        if (newSize == size && !pivotMoved)
            return;
        size = newSize;
        foreach (var child in Children)
            if (child is CanvasRect rect)
                rect.Fit();
    }

    private (Vector2 Reference, Vector2 Size) Measure()
    {
        var room = Parent is CanvasRect above ? above.Area : default;
        var spread = anchorMax - anchorMin;
        return (room.Min + room.Size * (anchorMin + spread * pivot), room.Size * spread + surplus);
    }
}
