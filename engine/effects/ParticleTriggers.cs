namespace Engine;

/// <summary>3-D colliders that notice which particles come into them.</summary>
internal sealed class ParticleTriggers
{
    private Collider?[] slots = [];

    /// <summary>Who has come in since the last report, as they were at that moment.</summary>
    public List<Particle> Entered { get; } = [];

    public void Set(int slot, Collider? collider)
    {
        if (slot >= slots.Length)
            Array.Resize(ref slots, slot + 1);
        slots[slot] = collider;
    }

    public void Find(Span<Particle> particles)
    {
        foreach (var collider in slots)
            if (collider is { IsRunning: true })
                collider.Refresh();
        foreach (ref var particle in particles)
        {
            uint before = particle.Inside;
            particle.Inside = 0;
            for (int i = 0; i < slots.Length; i++)
                if (slots[i] is { IsRunning: true } collider && collider.Volume.Touches(particle.Position, particle.StartSize / 2))
                    particle.Inside |= 1u << i;
            if ((particle.Inside & ~before) != 0)
                Entered.Add(particle);
        }
    }
}
