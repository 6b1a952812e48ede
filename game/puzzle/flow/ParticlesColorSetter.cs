/// <summary>Stands beside a particle effect whose colours somebody else knows.</summary>
public sealed class ParticlesColorSetter : Component
{
    /// <summary>From birth (0) to the end (1) of each particle.</summary>
    public void SetGradient(Gradient gradient)
    {
        if (Get<ParticleEffect>() is { } effect)
            effect.ColorOverLife = gradient;
    }
}
