namespace Engine;

/// <summary>What an effect's particles fly against in the 2-D world. Triggers only hear of it when one comes in.</summary>
public sealed class ParticleCollisions
{
    private readonly List<FlatCollider> near = [];
    private readonly List<(FlatCollider Target, ParticleHit Hit)> hits = [];
    private readonly List<ParticleHit> report = [];
    private int? mask;

    /// <summary>Names of the layers on which they find something.</summary>
    [field: Authored] public string[] Layers { get; private set; } = ["Default"];

    /// <summary>How much speed is left after a hit: 0 nothing, 1 all.</summary>
    [field: Authored] public float Bounce { get; private set; }

    /// <summary>How much of its remaining life a particle keeps after a hit: 0 is the end.</summary>
    [field: Authored] public float LifeKept { get; private set; }

    /// <summary>Looks at the way that each particle has just flown.</summary>
    internal void Find(Span<Particle> particles, float seconds)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var particle in particles)
        {
            var (to, from) = (particle.Position.AsVector2(), (particle.Position - particle.Velocity * seconds).AsVector2());
            (low, high) = (Vector2.Min(low, Vector2.Min(from, to)), Vector2.Max(high, Vector2.Max(from, to)));
        }
        FlatPhysics.Near(low, high, near, mask ??= Engine.Layers.Mask(Layers));
        if (near.Count > 0)
            foreach (ref var particle in particles)
                Find(ref particle, seconds);
    }

    internal void Forget() => hits.Clear();

    /// <summary>Tells what was hit since the last time, thing after thing.</summary>
    internal void Report(ParticleEffect effect)
    {
        while (hits.Count > 0)
        {
            var target = hits[0].Target;
            report.Clear();
            int kept = 0;
            for (int i = 0; i < hits.Count; i++)
            {
                if (hits[i].Target == target)
                    report.Add(hits[i].Hit);
                else
                    hits[kept++] = hits[i];
            }
            hits.RemoveRange(kept, hits.Count - kept);
            if (target.IsRunning)
                Tell(target.Owner, effect, target);
            Tell(effect.Owner, effect, target);
        }
    }

    private void Find(ref Particle particle, float seconds)
    {
        var way = particle.Velocity.AsVector2() * seconds;
        var from = particle.Position.AsVector2() - way;
        float length = way.Length();
        if (length == 0)
            return;
        foreach (var collider in near)
        {
            if (!collider.Shape.IsWithin(from, length) || !collider.Shape.IsHit(from, way / length, out float at) || at > length)
                continue;
            var point = from + way * (at / length);
            if (collider.IsTrigger && collider.Shape.Contains(from))
                continue;
            hits.Add((collider, new ParticleHit(new Vector3(point, particle.Position.Z), particle.Velocity)));
            if (collider.IsTrigger)
                continue;
            var side = SideTowards(from, collider.Shape);
            var speed = particle.Velocity.AsVector2();
            // Only the part of the speed that goes into the thing is thrown back.
            float into = Math.Min(0, Vector2.Dot(speed, side));
            particle.Velocity = new Vector3(speed - side * into * (1 + Bounce), particle.Velocity.Z);
            particle.Position = new Vector3(point + side * 0.01f, particle.Position.Z);
            particle.Remaining *= LifeKept;
            return;
        }
    }

    /// <summary>The direction from the nearest point of the thing to where the particle came from.</summary>
    private static Vector2 SideTowards(Vector2 from, FlatShape shape)
    {
        var (nearest, distance) = (from, float.PositiveInfinity);
        foreach (ref readonly var side in shape.Sides)
        {
            var point = side.Nearest(from);
            if (Vector2.DistanceSquared(point, from) is var squared && squared < distance)
                (nearest, distance) = (point, squared);
        }
        // What began inside leaves by the nearest way.
        return (shape.Contains(from) ? nearest - from : from - nearest).Normalized;
    }

    private void Tell(SceneObject target, ParticleEffect effect, FlatCollider hit) =>
        Reports.Send<IParticleListener, (ParticleEffect Effect, FlatCollider Hit, List<ParticleHit> Hits)>(
            target, (effect, hit, report), static (listener, news) => listener.ParticlesHit(news.Effect, news.Hit, news.Hits));
}
