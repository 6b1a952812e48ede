namespace Quellan.Pipes;

/// <summary>Drawn as a short line that follows the hose's bends and fades behind.</summary>
public sealed class HoseTrailParticle(HoseParticleSystemInfo particleSystemInfo, Transform parent, Action<HoseParticle> onComplete)
    : HoseParticle(particleSystemInfo, parent, onComplete)
{
    /// <summary>Between its points, as a part of the hose.</summary>
    private const float SegmentLength = 0.06f;

    private readonly Vector3[] positions = new Vector3[5];

    public override void UpdateParticle(List<Vector4> nodes, float splineLength, (float Start, float End) wet)
    {
        base.UpdateParticle(nodes, splineLength, wet);
        if (!IsActive)
            return;
        for (int i = 0; i < positions.Length; i++)
            positions[i] = GetLocationByProgress(Math.Clamp(Progress - SegmentLength * i, 0, 0.99f), nodes);
        ((LineRenderer)Renderer).SetPoints(positions);
    }

    protected override Renderer Initialize(HoseParticleSystemInfo particleSystemInfo)
    {
        var renderer = Transform.Owner.Add<LineRenderer>();
        renderer.StartWidth = renderer.EndWidth = particleSystemInfo.scale;
        renderer.StartColor = Color.White.WithAlpha(particleSystemInfo.opacity);
        renderer.EndColor = Color.White.WithAlpha(0);
        if (particleSystemInfo.trailMaterial is { } material)
            renderer.SharedMaterial = material;
        return renderer;
    }

    /// <summary>The line moves, its object stays.</summary>
    protected override void UpdatePosition(List<Vector4> nodes) { }
}
