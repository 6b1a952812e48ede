namespace Engine;

/// <summary>The live particles of one effect, the oldest first.</summary>
internal sealed class Swarm
{
    private Particle[] particles = new Particle[16];

    /// <summary>How many there have been.</summary>
    public int Born { get; private set; }

    public int Count { get; private set; }

    public Span<Particle> Live => particles.AsSpan(0, Count);

    public void Add(in Particle particle)
    {
        if (Count == particles.Length)
            Array.Resize(ref particles, Count * 2);
        particles[Count] = particle;
        particles[Count++].Number = Born++;
    }

    public void Clear() => Count = 0;

    public void Move(float seconds, Vector3 gravity, float drag, Vector2 sway)
    {
        float kept = MathF.Exp(-drag * seconds);
        float turns = sway.Y > 0 ? MathF.Tau / sway.Y : 0;
        int alive = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Remaining -= seconds;
            if (particle.Remaining <= 0)
                continue;
            particle.Velocity = (particle.Velocity + gravity * seconds) * kept;
            particle.Position += particle.Velocity * seconds;
            // Each begins at another place of the swing, or they would dance in step.
            particle.Position.X += sway.X * turns * MathF.Cos((particle.StartLife - particle.Remaining) * turns + particle.Number * 2.4f) * seconds;
            particle.Angle += particle.Spin * seconds;
            particle.Tumble += particle.TumbleSpeed * seconds;
            if (alive != i)
                particles[alive] = particle;
            alive++;
        }
        Count = alive;
    }

    /// <summary>They go where the object goes that they belong to.</summary>
    public void Carry(in Matrix4x4 way)
    {
        foreach (ref var particle in Live)
        {
            particle.Position = Vector3.Transform(particle.Position, way);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, way);
        }
    }

    public int Read(Span<Particle> into)
    {
        int count = Math.Min(Count, into.Length);
        Live[..count].CopyTo(into);
        return count;
    }

    public void Replace(ReadOnlySpan<Particle> with)
    {
        if (particles.Length < with.Length)
            particles = new Particle[with.Length];
        with.CopyTo(particles);
        Count = with.Length;
    }

    /// <summary>Changes those that are still alive.</summary>
    public void Update(List<Particle> changed)
    {
        foreach (var particle in changed)
            foreach (ref var own in Live)
                if (own.Number == particle.Number)
                    own = particle;
    }
}
