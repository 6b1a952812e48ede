/*
 * Turns a layer number into a mask, has the physics fill a list kept between casts, and copies
 * each hit into a new list that the caller may keep.
 */
namespace Utils;

/// <summary>Casts rays of one length.</summary>
public sealed class RayCastProvider(float maxDistance) : IHitTestProvider
{
    private readonly List<RayHit> hits = [];
    private readonly List<FlatHit> flatHits = [];

    public List<HitTestResult> Cast(Ray ray, int? layer = null)
    {
        SpacePhysics.Cast(ray, hits, maxDistance, Mask(layer));
        var results = new List<HitTestResult>(hits.Count);
        // Hits stay in the order in which the physics gave them; nothing sorts them here.
        foreach (var hit in hits)
            results.Add(new HitTestResult(hit.Collider, hit.Distance));
        return results;
    }

    public List<HitTestResult> Cast(Vector3 position, Vector3 direction, int? layer = null) => Cast(new Ray(position, direction), layer);

    public List<Hit2DTestResult> Cast2D(Ray ray, int? layer = null)
    {
        FlatPhysics.Cast(ray, flatHits, maxDistance, Mask(layer));
        var results = new List<Hit2DTestResult>(flatHits.Count);
        foreach (var hit in flatHits)
            results.Add(new Hit2DTestResult(hit.Collider, hit.Distance));
        return results;
    }

    public List<Hit2DTestResult> Cast2D(Vector3 position, Vector3 direction, int? layer = null) =>
        Cast2D(new Ray(position, direction), layer);

    /// <summary>
    /// One bit for the layer: 3 gives 1 &lt;&lt; 3 = 8. Layer 0 gives 1, and only null means all.
    /// </summary>
    private static int Mask(int? layer) => layer is { } one ? 1 << one : Layers.All;
}
