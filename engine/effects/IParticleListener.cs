namespace Engine;

/// <summary>One particle that flew against something solid.</summary>
public readonly record struct ParticleHit(Vector3 Point, Vector3 Velocity);

/// <summary>
/// For components that want to know what particles do: those of their own effect, or those that hit their object's <see cref="FlatCollider"/>.
/// The reports come in the physics step.
/// </summary>
public interface IParticleListener
{
    /// <param name="target">What was hit: the listener's own object, or what its own effect has hit.</param>
    /// <param name="hits">All since the last report. The list is used again afterwards.</param>
    void ParticlesHit(ParticleEffect effect, FlatCollider target, List<ParticleHit> hits) { }

    /// <summary>Particles of the listener's own effect came into one of its triggers: see <see cref="ParticleEffect.ReadEntered"/>.</summary>
    void ParticlesEntered(ParticleEffect effect) { }
}
