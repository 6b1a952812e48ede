using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

/// <summary>Holds all loose liquid of a segment: it glitters here and there, is heard while it moves, and tells the camera where it is.</summary>
public sealed partial class LiquidContainer : Component
{
    [Service] private ISoundsService sounds;

    /// <summary>Real seconds between two glints.</summary>
    [Authored] private float vfxTimeGap = 0.1f;

    /// <summary>Real seconds between two looks at how fast the liquid is.</summary>
    [Authored] private float soundCheckTimeGap = 0.1f;

    private List<Transform>? particlesTransforms;
    private List<LiquidParticle> particles = [];
    private ParticleEffect? vfx;
    private double lastEmitTime;
    private double lastSoundCheckTime;

    /// <summary>What was there when the segment began: the drops and their parts.</summary>
    public List<Transform> ParticlesTransforms
    {
        get
        {
            InitParticles();
            return particlesTransforms!;
        }
    }

    public void InitParticles()
    {
        if (particlesTransforms is not null)
            return;
        GetBelow(particlesTransforms = []);
        particlesTransforms.Remove(Transform);
        if (vfx is not null)
            particlesTransforms.Remove(vfx.Transform);
        GetBelow(particles = []);
        Array.Clear(countsByType);
    }

    protected override void Created()
    {
        soundThreshold = DataHub.Instance.SandLevelsData.PlaySoundLiquidSpeed;
        vfx = GetBelow<ParticleEffect>();
    }

    protected override void Started() => InitParticles();

    protected override void Update()
    {
        if (particlesTransforms is not { Count: > 0 })
            return;
        if (Time.UnscaledNow - lastEmitTime > vfxTimeGap)
        {
            Glint(particlesTransforms[Chance.Between(0, particlesTransforms.Count)]);
            lastEmitTime = Time.UnscaledNow;
        }
        if (Time.UnscaledNow - lastSoundCheckTime > soundCheckTimeGap)
        {
            CheckSound();
            lastSoundCheckTime = Time.UnscaledNow;
        }
    }

    protected override void Destroyed()
    {
        particlesTransforms = null;
        particles.Clear();
        StopSound();
    }

    private void Glint(Transform drop)
    {
        if (vfx is null || !drop.Exists() || !drop.Owner.IsActive)
            return;
        vfx.Transform.Position = drop.Position.WithZ(vfx.Transform.Position.Z);
        vfx.Emit(1);
    }
}
