using Kvor.Services;
using Quellan.Data;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>Pours loose liquid, drop by drop, along its negative x axis. It uses its own drops again when their life is over.</summary>
public sealed partial class LiquidSource : Component
{
    [Service] private IPlayground playground;

    /// <summary>A drop that is due by a hair is due: two frames of 1/60 s are 1/30 s.</summary>
    private const float Hair = 0.001f;

    private readonly List<LiquidParticle> particles = [];
    private readonly Stack<LiquidParticle> freeParticles = new();
    private Transform? particlesContainer;
    private float secondsSinceEmit;

    public bool IsEmitting { get; private set; }

    [field: Authored] internal LiquidParticleSystemInfo ParticleSystemInfo { get; set; }

    /// <summary>What drops that were caught elsewhere become when they pour out here; none leaves them as they are.</summary>
    public LiquidType ConverterLiquid { private get; set; }

    /// <summary>Begins to pour, if the player can see it. A source that comes into view later must be played again.</summary>
    public void Play() => IsEmitting = IsInView();

    /// <summary>What has been poured lives on.</summary>
    public void Stop() => IsEmitting = false;

    public void EmitParticle()
    {
        secondsSinceEmit = 0;
        Pour();
    }

    private LiquidParticle Pour()
    {
        while (freeParticles.TryPop(out var free))
        {
            // A drop that a funnel has poured out again is no longer free.
            if (!free.Exists() || free.IsActive)
                continue;
            free.Emit();
            return free;
        }
        var particle = NewParticle(ParticleSystemInfo, particlesContainer, Transform, playground);
        particles.Add(particle);
        particle.Emit();
        return particle;
    }

    /// <summary>Pours a drop that was caught elsewhere. It stays with the source that made it.</summary>
    public void TransferParticle(LiquidParticle particle)
    {
        var (info, own) = (particle.SourceInfo, ParticleSystemInfo);
        (info.speed, info.angleVariance, info.spawnRadius) = (own.speed, own.angleVariance, own.spawnRadius);
        if (ConverterLiquid != LiquidType.None)
            info.liquid = ConverterLiquid;
        if (ConverterLiquid == LiquidType.Petrol)
            info.colorIndex = -1;
        particle.Initialize(info, ColorsOf(own.liquid, playground), Transform);
        particle.Emit();
    }

    internal static LiquidParticle NewParticle(in LiquidParticleSystemInfo info, Transform? container, Transform source, IPlayground playground)
    {
        var drop = info.particle.Copy(container);
        var particle = drop.Get<LiquidParticle>() ?? throw new InvalidOperationException($"{source.Owner} pours {drop}, which is no LiquidParticle.");
        particle.Initialize(info, ColorsOf(info.liquid, playground), source);
        return particle;
    }

    internal static LiquidData.LiquidColorInfo ColorsOf(LiquidType liquid, IPlayground playground) =>
        DataHub.Instance.LiquidData.GetLiquidInfo(liquid, isBeforeSand: playground.IsInSand);

    protected override void Created()
    {
        particlesContainer = GetAbove<IPipeSegment>(evenInactive: true)?.LiquidContainer;
        LiquidParticle.OnComplete += TakeBack;
    }

    protected override void Destroyed() => LiquidParticle.OnComplete -= TakeBack;

    protected override void Update()
    {
        if (!IsEmitting)
            return;
        secondsSinceEmit += Time.Frame;
        // In a long frame several are due. All of them are on their way already, or they would burst out as a clump.
        // What is left of the frame counts for the next one: slow computers pour as much as others.
        for (int due = (int)(secondsSinceEmit * ParticleSystemInfo.rate + Hair); due > 0; due--)
        {
            secondsSinceEmit -= 1 / ParticleSystemInfo.rate;
            Pour().MoveOn(secondsSinceEmit);
        }
    }

    private void TakeBack(LiquidParticle particle)
    {
        if (particles.Contains(particle))
            freeParticles.Push(particle);
    }

    private bool IsInView()
    {
        var place = Transform.Position;
        Vector2 seen;
        if (playground.ViewToCome is { } toPicture)
        {
            var point = Vector4.Transform(place, toPicture);
            seen = (new Vector2(point.X, point.Y) / point.W + Vector2.One) / 2;
        }
        else if ((GameManager.InstanceIfExist?.GameCamera ?? Camera.Main) is { } camera)
        {
            seen = camera.WorldToViewport(place).Flat;
        }
        else
        {
            return false;
        }
        return seen is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };
    }
}
