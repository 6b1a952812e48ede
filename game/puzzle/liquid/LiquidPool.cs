using Kvor.Services;
using Quellan.Pipes;

/// <summary>A pond: all its drops are there from the beginning.</summary>
public sealed class LiquidPool : Component
{
    [Service] private IPlayground playground;

    [Authored] private LiquidSource.LiquidParticleSystemInfo particleSystemInfo;
    [Authored(Most = 10_000)] private int particlesCount = 100;

    private readonly List<LiquidParticle> drops = [];
    private Transform? particlesContainer;

    public void AddParticles(int count)
    {
        for (; count > 0; count--)
        {
            var drop = LiquidSource.NewParticle(particleSystemInfo, particlesContainer, Transform, playground);
            drops.Add(drop);
            drop.Emit();
        }
    }

    /// <summary>All of it is back, wherever it has run and whatever has become of it.</summary>
    public void Reset()
    {
        var colors = LiquidSource.ColorsOf(particleSystemInfo.liquid, playground);
        foreach (var drop in drops)
        {
            if (!drop.Exists())
                continue;
            drop.Initialize(particleSystemInfo, colors, Transform);
            drop.Emit();
        }
    }

    protected override void Created()
    {
        particlesContainer = GetAbove<IPipeSegment>(evenInactive: true)?.LiquidContainer;
        AddParticles(particlesCount);
    }
}
