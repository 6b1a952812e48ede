namespace Quellan.Pipes;

/// <summary>Small pictures or short trails that run along a hose while liquid comes in.</summary>
public sealed class HoseParticleSystem : Component
{
    [Authored]
    private HoseParticleSystemInfo particleSystemInfo;

    private readonly List<HoseParticle> particles = [];
    private readonly Stack<HoseParticle> freeParticles = [];
    private ElasticRopeController? ropeController;
    private Tween? emitTween;

    public void Initialize(ElasticRopeController rope) => ropeController = rope;

    /// <summary>Begins where this system runs that way: against the hose, from its head, or with it.</summary>
    public void Play(bool reverse)
    {
        if (reverse == particleSystemInfo.reverse)
            EmitParticle();
    }

    /// <summary>No new ones; those on their way finish it.</summary>
    public void Stop() => emitTween.Kill();

    /// <summary>All are gone at once.</summary>
    public void Reset()
    {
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
        emitTween.Kill();
        emitTween = Tween.After(1 / particleSystemInfo.rate + Chance.Between(0f, 0.02f), EmitParticle).EndsWith(this);
    }

    /// <summary>After the rope has drawn its curve.</summary>
    protected override void LateUpdate()
    {
        if (ropeController is { SplinePoints: { Count: > 1 } curve } rope)
            foreach (var particle in particles)
                particle.UpdateParticle(curve, rope.SplineLength);
    }

    protected override void Disabled() => Stop();
}
