using Modules.General;
using Quellan.Level;

/// <summary>Knows where the particles of its effect have hit something last, and how that may sound.</summary>
public sealed class CollisionSoundController : Component, IParticleListener
{
    private readonly List<ParticleHit> collisionEvents = new(8);

    public static List<string> SoundsList => LevelCollectiblesHandler.CoinSounds;

    public IReadOnlyList<ParticleHit> CollisionEvents => collisionEvents;

    public static string? GetRandomSound(List<string> sounds) => sounds.RandomObject();

    public void ParticlesHit(ParticleEffect effect, FlatCollider target, List<ParticleHit> hits)
    {
        collisionEvents.Clear();
        collisionEvents.AddRange(hits);
    }
}
