namespace Quellan.Pipes;

/// <summary>How the particles of one system look.</summary>
public struct HoseParticleSystemInfo
{
    /// <summary>The picture of a particle that draws no trail.</summary>
    public Sprite? sprite;

    /// <summary>Particles per second.</summary>
    public float rate;

    /// <summary>Of the picture; of a trail, its width.</summary>
    public float scale;

    public float opacity;

    /// <summary>How far they spread across the hose.</summary>
    public float spawnRadius;

    public bool haveTrail;

    public Material? trailMaterial;

    /// <summary>They run from the head to the fixed end.</summary>
    public bool reverse;
}
