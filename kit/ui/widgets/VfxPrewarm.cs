namespace Modules.UiKit;

/// <summary>An effect that looks as if it had always been there.</summary>
public class VfxPrewarm : Component
{
    [Authored] private bool usePrewarm = true;

    private ParticleEffect? particle;

    public virtual void Restart()
    {
        if (particle is null)
            return;
        particle.Clear();
        particle.Prewarms = usePrewarm;
        particle.Play();
    }

    protected override void Started()
    {
        particle = Get<ParticleEffect>();
        if (particle is not null)
            particle.Loops = true;
        Restart();
    }
}
