namespace Utils;

/// <summary>Finds what lies under the finger.</summary>
public interface IHitTestProvider
{
    /// <summary>All 3-D colliders along a way, nearest first.</summary>
    /// <param name="layer">Number of the only layer that counts; none means all.</param>
    List<HitTestResult> Cast(Vector3 position, Vector3 direction, int? layer = null);

    /// <inheritdoc cref="Cast(Vector3, Vector3, int?)"/>
    List<HitTestResult> Cast(Ray ray, int? layer = null);

    /// <summary>The same in the 2-D world. A way straight into the screen finds all that lies at its beginning.</summary>
    List<Hit2DTestResult> Cast2D(Vector3 position, Vector3 direction, int? layer = null);

    /// <inheritdoc cref="Cast2D(Vector3, Vector3, int?)"/>
    List<Hit2DTestResult> Cast2D(Ray ray, int? layer = null);
}

/// <param name="DistanceToCollider">From where the way began.</param>
public readonly record struct HitTestResult(Collider Collider, float DistanceToCollider);

/// <inheritdoc cref="HitTestResult"/>
public readonly record struct Hit2DTestResult(FlatCollider Collider, float DistanceToCollider);
