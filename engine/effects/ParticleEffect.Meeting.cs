namespace Engine;

// What particles meet on their way. They notice it when they move, and report it with the next physics step.
public sealed partial class ParticleEffect
{
    private readonly ParticleTriggers triggers = new();

    /// <summary>How many triggers an effect can have: each particle remembers in one bit whether it is inside.</summary>
    public const int MostTriggers = 32;

    /// <summary>A 3-D collider whose entering particles are reported to every <see cref="IParticleListener"/> of this object.</summary>
    /// <param name="slot">Less than <see cref="MostTriggers"/>.</param>
    public void SetTrigger(int slot, Collider? collider)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)slot, (uint)MostTriggers, nameof(slot));
        triggers.Set(slot, collider);
    }

    /// <summary>The particles that came into a trigger since the last report, into a list of the caller's, which is cleared first.</summary>
    public void ReadEntered(List<Particle> into)
    {
        into.Clear();
        into.AddRange(triggers.Entered);
    }

    /// <summary>Takes back what <see cref="ReadEntered"/> gave and the caller has changed. Those that are gone meanwhile stay gone.</summary>
    public void WriteEntered(List<Particle> changed) => swarm.Update(changed);

    internal void ReportHits()
    {
        Collisions?.Report(this);
        if (triggers.Entered.Count == 0)
            return;
        Reports.Send<IParticleListener, ParticleEffect>(Owner, this, static (listener, effect) => listener.ParticlesEntered(effect));
        triggers.Entered.Clear();
    }

    private void Meet(float seconds)
    {
        Collisions?.Find(swarm.Live, seconds);
        triggers.Find(swarm.Live);
    }
}
