namespace Engine;

// What the game does with an effect while it plays.
public sealed partial class ParticleEffect
{
    /// <summary>Seconds. In a longer frame they would leave in lumps, and fly past what is to notice them.</summary>
    private const float LongestStep = 1 / 30f;

    /// <summary>Seconds without particles. An effect that splashes now and then keeps what it is drawn with.</summary>
    private const float LongestRest = 5;

    private readonly Swarm swarm = new();
    private readonly ParticleFlow flow;
    private readonly ParticlePainter painter;
    private Matrix4x4 stoodAt;
    private float rested;

    public ParticleEffect() => (flow, painter) = (new ParticleFlow(this), new ParticlePainter(this));

    /// <summary>New particles are coming.</summary>
    public bool IsPlaying => flow.IsRunning;

    /// <summary>How fast its time runs.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>Live particles.</summary>
    public int Count => swarm.Count;

    /// <summary>Seconds from the beginning of the cycle.</summary>
    public float Time
    {
        get => flow.Time;
        set => flow.Time = value;
    }

    internal ReadOnlySpan<Particle> Live => swarm.Live;

    protected internal override void Enabled()
    {
        ParticleEffects.Join(this);
        if (PlaysAtOnce)
            Play(withChildren: false);
    }

    protected internal override void Disabled()
    {
        flow.IsRunning = false;
        swarm.Clear();
        painter.Rest();
        // What nobody has heard of yet belongs to this life, not to the next.
        Collisions?.Forget();
        triggers.Entered.Clear();
    }

    /// <summary>Nothing happens while it is playing, unless it has shown all it had.</summary>
    public void Play(bool withChildren = true)
    {
        bool isSpent = !Loops && Count == 0 && Time > 0;
        if (!IsPlaying || isSpent)
            Start();
        if (withChildren)
            ForChildren(Transform, static child => child.Play(withChildren: false));
    }

    /// <summary>No new particles; those that live go on.</summary>
    public void Stop(bool withChildren = true)
    {
        flow.IsRunning = false;
        if (withChildren)
            ForChildren(Transform, static child => child.Stop(withChildren: false));
    }

    /// <summary>Takes all live particles away.</summary>
    public void Clear(bool withChildren = true)
    {
        swarm.Clear();
        if (withChildren)
            ForChildren(Transform, static child => child.Clear(withChildren: false));
    }

    /// <summary>Still to be seen, or about to be.</summary>
    public bool IsAlive(bool withChildren = true)
    {
        if (IsPlaying || Count > 0)
            return true;
        bool isAnyAlive = false;
        if (withChildren)
            for (int i = 0; i < Transform.ChildCount && !isAnyAlive; i++)
                isAnyAlive = IsAnyAlive(Transform.Child(i));
        return isAnyAlive;
    }

    /// <summary>Just as many new particles at this moment, whether it plays or not.</summary>
    public void Emit(int count)
    {
        float scale = MathF.Abs(Transform.Scale.X);
        float start = Chance.Between(0f, 1f);
        for (int i = 0; i < count; i++)
        {
            // Those of one burst go to all sides alike: chance alone leaves holes.
            var (place, way) = Shape.Pick(Transform, start + (i + Chance.Between(-0.25f, 0.25f)) / count);
            float life = Life.Pick();
            swarm.Add(
                new Particle
                {
                    Position = place,
                    Velocity = way * Speed.Pick() * scale,
                    StartSize = Size.Pick() * scale,
                    StartLife = life,
                    Remaining = life,
                    Color = Colors.Length == 0 ? Color.White : Colors[swarm.Born % Colors.Length],
                    Angle = Angle.Pick(),
                    Spin = Spin.Pick(),
                    TumbleSpeed = Tumble.Pick(),
                }
            );
        }
    }

    /// <summary>Copies live particles, the oldest first, as many as there is room for.</summary>
    /// <returns>How many were copied.</returns>
    public int Read(Span<Particle> into) => swarm.Read(into);

    /// <summary>From now on these are all its particles.</summary>
    public void Write(ReadOnlySpan<Particle> particles) => swarm.Replace(particles);

    internal void Advance(float seconds)
    {
        if (Carries && stoodAt != Transform.ToWorld && Matrix4x4.Invert(stoodAt, out var back))
            swarm.Carry(back * Transform.ToWorld);
        stoodAt = Transform.ToWorld;
        seconds *= Pace;
        int steps = Math.Max(1, (int)MathF.Ceiling(seconds / LongestStep - 0.01f));
        for (int i = 0; i < steps; i++)
            Fly(seconds / steps);
        rested = Count > 0 ? 0 : rested + seconds;
        if (rested > LongestRest)
            painter.Rest();
    }

    private void Fly(float seconds)
    {
        if (Count > 0)
        {
            float scale = MathF.Abs(Transform.Scale.X);
            swarm.Move(seconds, Gravity * scale, Drag, Sway with { X = Sway.X * scale });
            Meet(seconds);
        }
        flow.Run(seconds);
    }

    private static void ForChildren(Transform parent, Action<ParticleEffect> act)
    {
        for (int i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            if (child.Owner.IsActiveInHierarchy && child.Get<ParticleEffect>() is { } effect)
                act(effect);
            ForChildren(child, act);
        }
    }

    private static bool IsAnyAlive(Transform place)
    {
        if (place.Get<ParticleEffect>() is { } effect && effect.IsAlive(withChildren: false))
            return true;
        for (int i = 0; i < place.ChildCount; i++)
            if (IsAnyAlive(place.Child(i)))
                return true;
        return false;
    }

    private void Start()
    {
        const float Step = 0.05f;
        flow.Start();
        if (Loops && Prewarms)
            for (float passed = 0; passed < Seconds + Life.High; passed += Step)
                Advance(Step);
    }
}
