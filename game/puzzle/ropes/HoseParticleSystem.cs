namespace Quellan.Pipes;

/// <summary>Small pictures or short trails that run along a hose while liquid comes in.</summary>
public sealed class HoseParticleSystem : Component
{
    [Authored] private HoseParticleSystemInfo particleSystemInfo;

    private readonly List<HoseParticle> particles = [];
    private readonly Stack<HoseParticle> freeParticles = [];
    private ElasticRopeController? ropeController;
    private bool isEmitting;
    private float untilNext;

    public void Initialize(ElasticRopeController rope)
    {
        ropeController = rope;
        // As the curve, which knows nothing of the hose's turn.
        Transform.Rotation = Quaternion.Identity;
    }

    /// <summary>Begins where this system runs that way: against the hose, from its head, or with it.</summary>
    public void Play(bool reverse)
    {
        if (reverse == particleSystemInfo.reverse)
            EmitParticle();
    }

    /// <summary>No new ones; those on their way finish it.</summary>
    public void Stop() => isEmitting = false;

    /// <summary>All are gone at once, and no new ones come.</summary>
    public void Reset()
    {
        Stop();
        foreach (var particle in particles)
            particle.Reset();
    }

    /// <summary>One now, and others after it until <see cref="Stop"/>.</summary>
    public void EmitParticle()
    {
        if (!freeParticles.TryPop(out var particle))
        {
            particle = particleSystemInfo.haveTrail
                ? new HoseTrailParticle(particleSystemInfo, Transform, freeParticles.Push)
                : new HoseParticle(particleSystemInfo, Transform, freeParticles.Push);
            particles.Add(particle);
        }
        particle.Emit();
        isEmitting = true;
        untilNext = 1 / particleSystemInfo.rate + Chance.Between(0f, 0.02f);
    }

    /// <summary>After the rope has drawn its curve.</summary>
    protected override void LateUpdate()
    {
        if (ropeController is not { SplinePoints: { Count: > 1 } curve } rope)
            return;
        untilNext -= Time.UnscaledFrame;
        if (isEmitting && untilNext <= 0)
            EmitParticle();
        var wet = HoseFlowViewHandler.GetLimits(rope.Material.Properties);
        foreach (var particle in particles)
            particle.UpdateParticle(curve, rope.SplineLength, wet);
    }

    protected override void Disabled() => Stop();
}
