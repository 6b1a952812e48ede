/// <summary>A pond: all its drops are there from the beginning.</summary>
public sealed class LiquidPool : Component
{
    [Authored]
    private LiquidSource.LiquidParticleSystemInfo particleSystemInfo;

    [Authored]
    private int particlesCount = 100;

    private Transform? particlesContainer;

    public void AddParticles(int count)
    {
        for (; count > 0; count--)
            LiquidSource.NewParticle(particleSystemInfo, particlesContainer, Transform).Emit();
    }

    protected override void Created()
    {
        particlesContainer = GetAbove<LevelSegment>(evenInactive: true)?.LiquidContainer;
        AddParticles(particlesCount);
    }
}
