namespace Engine;

/// <summary>The 2-D world: liquid, sand, hoses that bump into each other. Every answer counts for where things stand now, not at the last step.</summary>
public static class FlatPhysics
{
    private static readonly List<FlatCollider> colliders = [];
    private static readonly List<FlatBody> bodies = [];
    private static readonly LooseMotion motion = new();
    private static readonly FlatReports reports = new();
    private static readonly FlatShape probe = new();
    private static bool bodiesHaveChanged;

    public static Vector2 Gravity { get; set; } = new(0, -9.81f);

    /// <summary>
    /// All colliders that a ray meets, nearest first, into a list of the caller's, which is cleared first. Those that contain its origin count, at distance 0.
    /// A ray into the screen has no direction here: it finds what lies under it, front to back.
    /// </summary>
    public static void Cast(Ray ray, List<FlatHit> hits, float distance = float.PositiveInfinity, int mask = Layers.All)
    {
        hits.Clear();
        var (origin, direction) = (ray.Origin.AsVector2(), ray.Direction.AsVector2());
        // What is left of a ray into the screen is noise.
        direction = direction.LengthSquared() < 1e-10f ? default : Vector2.Normalize(direction);
        foreach (var collider in colliders)
        {
            if (!Layers.Has(mask, collider.Owner.Layer))
                continue;
            collider.Refresh();
            if (collider.Shape.IsHit(origin, direction, out float at) && at <= distance)
                hits.Add(new FlatHit(collider, origin + direction * at, at));
        }
        hits.Sort(static (a, b) => Order(a, b));
    }

    /// <summary>All colliders that touch a disc, into a list of the caller's, which is cleared first.</summary>
    public static void Overlap(Vector2 centre, float radius, List<FlatCollider> found, int mask = Layers.All)
    {
        probe.Clear(isFilled: false, radius);
        probe.Add([centre], Matrix4x4.Identity);
        Overlap(probe, found, mask);
    }

    /// <summary>All colliders that touch another one, without itself.</summary>
    public static void Overlap(FlatCollider one, List<FlatCollider> found, int mask = Layers.All)
    {
        one.Refresh();
        Overlap(one.Shape, found, mask);
        found.Remove(one);
    }

    /// <summary>All colliders whose boxes reach into a rectangle, into a list of the caller's, which is cleared first.</summary>
    internal static void Near(Vector2 low, Vector2 high, List<FlatCollider> found, int mask)
    {
        found.Clear();
        foreach (var collider in colliders)
        {
            if (!Layers.Has(mask, collider.Owner.Layer))
                continue;
            collider.Refresh();
            var shape = collider.Shape;
            if (shape.Low.X - shape.Radius <= high.X && shape.High.X + shape.Radius >= low.X && shape.Low.Y - shape.Radius <= high.Y && shape.High.Y + shape.Radius >= low.Y)
                found.Add(collider);
        }
    }

    internal static void Join(FlatCollider collider) => colliders.Add(collider);

    internal static void Leave(FlatCollider collider)
    {
        colliders.Remove(collider);
        collider.Shape.Forget();
        reports.Forget(collider);
    }

    internal static void Join(FlatBody body)
    {
        bodies.Add(body);
        bodiesHaveChanged = true;
    }

    internal static void Leave(FlatBody body)
    {
        bodies.Remove(body);
        bodiesHaveChanged = true;
    }

    internal static void Step()
    {
        foreach (var body in bodies)
        {
            body.ComeBack();
            body.MeasureVelocity(Time.Frame);
        }
        foreach (var collider in colliders)
        {
            if (bodiesHaveChanged)
                collider.FindBody();
            collider.FindListeners();
            collider.Refresh();
        }
        bodiesHaveChanged = false;
        motion.Run(bodies, colliders, Time.Frame);
        foreach (var collider in colliders)
        {
            collider.Refresh();
            collider.Shape.Remember();
        }
        reports.Run(colliders, motion.Contacts);
    }

    /// <summary>After the steps of a frame: what has time to go before the next one.</summary>
    internal static void ShowAhead(float seconds)
    {
        foreach (var body in bodies)
            body.ShowAhead(seconds);
    }

    internal static void Reset()
    {
        colliders.Clear();
        bodies.Clear();
        motion.Reset();
        reports.Clear();
        Gravity = new Vector2(0, -9.81f);
        bodiesHaveChanged = false;
    }

    private static void Overlap(FlatShape shape, List<FlatCollider> found, int mask)
    {
        found.Clear();
        foreach (var collider in colliders)
        {
            if (!Layers.Has(mask, collider.Owner.Layer))
                continue;
            collider.Refresh();
            if (collider.Shape.Touches(shape, 0, out _))
                found.Add(collider);
        }
    }

    private static int Order(FlatHit a, FlatHit b)
    {
        if (a.Distance != b.Distance)
            return a.Distance.CompareTo(b.Distance);
        float depth = a.Collider.Transform.Position.Z - b.Collider.Transform.Position.Z;
        return depth != 0 ? MathF.Sign(depth) : a.Collider.CreationNumber.CompareTo(b.Collider.CreationNumber);
    }
}
