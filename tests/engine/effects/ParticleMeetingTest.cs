namespace Tests;

public sealed class ParticleMeetingTest : EngineTest
{
    [Fact]
    public void What_is_hit_hears_of_all_hits_in_the_next_step()
    {
        var wall = new SceneObject("wall");
        wall.Add<FlatBox>().Size = new Vector2(10, 1);
        var heard = wall.Add<Listener>();
        var effect = Falling(speed: 20);
        effect.Collisions = new ParticleCollisions();
        var alsoHeard = effect.Owner.Add<Listener>();

        effect.Emit(3);
        Frame(0.3);
        Assert.Empty(heard.Hits);
        // No step is due: the report waits.
        Frame(0.001);
        Assert.Empty(heard.Hits);
        Frame(0.02);
        Assert.Equal(3, heard.Hits.Count);
        Assert.Equal(heard.Hits, alsoHeard.Hits);
        Assert.All(heard.Hits, static hit => Assert.Equal((0.5f, -20f), (MathF.Round(hit.Point.Y, 3), hit.Velocity.Y)));
        Assert.Equal(0, effect.Count);
        Frames(10);
        Assert.Equal(3, heard.Hits.Count);

        // What was not told in time belongs to a life that is over.
        effect.Emit(1);
        Frame(0.3);
        effect.Owner.IsActive = false;
        effect.Owner.IsActive = true;
        Frames(10);
        Assert.Equal(3, heard.Hits.Count);

        // What is not solid hears of each once, and lets it through.
        wall.Get<FlatBox>()!.IsTrigger = true;
        heard.Hits.Clear();
        effect.Emit(2);
        Frames(30);
        Assert.Equal((2, 2), (heard.Hits.Count, effect.Count));
    }

    [Fact]
    public void Triggers_count_each_particle_once_and_may_end_it()
    {
        var cart = new SceneObject("cart").Add<BoxCollider>();
        var neighbour = new SceneObject("neighbour").Add<BoxCollider>();
        var effect = Falling(speed: 5);
        effect.SetTrigger(0, cart);
        effect.SetTrigger(ParticleEffect.MostTriggers - 1, neighbour);
        var counter = effect.Owner.Add<Listener>();
        effect.Emit(4);
        Frames(70);
        Assert.Equal(4, counter.Entered);
        Assert.Equal(4, effect.Count);

        counter.Ends = true;
        effect.Emit(4);
        Frames(70);
        Assert.Equal(8, counter.Entered);
        Assert.Equal(4, effect.Count);

        effect.SetTrigger(0, null);
        neighbour.Owner.DestroyNow();
        effect.Emit(4);
        Frames(70);
        Assert.Equal(8, counter.Entered);
        Assert.Throws<ArgumentOutOfRangeException>(() => effect.SetTrigger(ParticleEffect.MostTriggers, cart));
    }

    private static ParticleEffect Falling(float speed)
    {
        var effect = new SceneObject("rain").Add<ParticleEffect>();
        effect.Transform.Position = new Vector3(0, 3, 0);
        effect.Transform.LocalAngles = new Vector3(0, 0, 180);
        (effect.Speed, effect.Life, effect.Size) = (speed, 60, 0.1f);
        return effect;
    }

    private sealed class Listener : Component, IParticleListener
    {
        private readonly List<Particle> entered = [];

        public List<ParticleHit> Hits { get; } = [];

        public int Entered { get; private set; }

        public bool Ends { get; set; }

        public void ParticlesHit(ParticleEffect effect, FlatCollider target, List<ParticleHit> hits) => Hits.AddRange(hits);

        public void ParticlesEntered(ParticleEffect effect)
        {
            effect.ReadEntered(entered);
            Entered += entered.Count;
            if (!Ends)
                return;
            for (int i = 0; i < entered.Count; i++)
                entered[i] = entered[i] with { Remaining = 0 };
            effect.WriteEntered(entered);
        }
    }
}
