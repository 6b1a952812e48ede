namespace Engine;

/// <summary>The 3-D world: triggers, overlaps and rays. Every answer counts for where things stand now, not at the last step.</summary>
public static class SpacePhysics
{
    private static readonly Crowd crowd = new();
    private static readonly TriggerReports reports = new();

    /// <summary>All colliders that touch a ball, those with the nearest middle first, into a list of the caller's, which is cleared first.</summary>
    public static void Overlap(Vector3 centre, float radius, List<Collider> found, int mask = Layers.All)
    {
        found.Clear();
        foreach (var collider in crowd.Gather())
        {
            if (collider.Volume.Low.X > centre.X + radius)
                break;
            if (collider.Volume.High.X >= centre.X - radius && Layers.Has(mask, collider.Owner.Layer) && collider.Volume.Touches(centre, radius))
                found.Add(collider);
        }
        SortByDistance(found, centre);
    }

    /// <summary>
    /// All colliders that a ray enters, nearest first, into a list of the caller's, which is cleared first.
    /// One that contains the origin is not hit: a ray may start inside the thing that sends it.
    /// </summary>
    public static void Cast(Ray ray, List<RayHit> hits, float distance = float.PositiveInfinity, int mask = Layers.All)
    {
        hits.Clear();
        if (ray.Direction == default)
            return;
        var (origin, direction) = (ray.Origin, Vector3.Normalize(ray.Direction));
        foreach (var collider in crowd.Gather())
            if (Layers.Has(mask, collider.Owner.Layer) && collider.Volume.IsHit(origin, direction, out float at) && at <= distance)
                hits.Add(new RayHit(collider, origin + direction * at, at));
        hits.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : Age(a.Collider, b.Collider));
    }

    /// <summary>Two colliders that never hear of each other, however they meet. Rays and overlaps find both as before.</summary>
    public static void Ignore(Collider one, Collider other) => reports.Ignore(one, other);

    internal static void Join(Collider collider) => crowd.Add(collider);

    internal static void Leave(Collider collider)
    {
        crowd.Remove(collider);
        reports.Forget(collider);
    }

    internal static void Step() => reports.Run(crowd.Gather());

    internal static void Reset()
    {
        crowd.Clear();
        reports.Clear();
    }

    /// <summary>By insertion: there are few, and a sort that takes a comparison with a captured point would allocate.</summary>
    private static void SortByDistance(List<Collider> found, Vector3 centre)
    {
        for (int i = 1; i < found.Count; i++)
        {
            var collider = found[i];
            int place = i;
            for (; place > 0 && IsCloser(collider, found[place - 1], centre); place--)
                found[place] = found[place - 1];
            found[place] = collider;
        }
    }

    private static bool IsCloser(Collider a, Collider b, Vector3 centre)
    {
        float lead = Vector3.DistanceSquared(b.Volume.Centre, centre) - Vector3.DistanceSquared(a.Volume.Centre, centre);
        return lead > 0 || lead == 0 && Age(a, b) < 0;
    }

    private static int Age(Collider a, Collider b) => a.CreationNumber.CompareTo(b.CreationNumber);
}
