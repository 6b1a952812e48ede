namespace Engine;

/// <summary>
/// Carries the flat colliders on its object and below. It falls, flows and bumps by itself, unless it is kinematic: then code moves it,
/// and it tells others how fast it comes.
/// </summary>
public sealed class FlatBody : Component
{
    /// <summary>Farther than this within one step is no movement: somebody put it elsewhere.</summary>
    internal const float LongestWay = 4;

    private Vector2 velocity;
    private Vector2 lastPlace;
    private Glide glide;

    [field: Authored] public bool IsKinematic { get; set; }
    [field: Authored] public float Mass { get; set; } = 1;

    /// <summary>Share of its speed that it loses in a second, roughly.</summary>
    [field: Authored] public float Drag { get; set; }

    /// <summary>How much of the world's gravity it feels.</summary>
    [field: Authored] public float Gravity { get; set; } = 1;

    /// <summary>Drops of liquid do not turn; that also makes them quicker to work out.</summary>
    [field: Authored] public bool CanTurn { get; set; } = true;

    /// <summary>Units per second. Of a kinematic body: how code moved it in the last step.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            IsAsleep = false;
        }
    }

    /// <summary>Radians per second; more than 0 turns x towards y.</summary>
    public float Spin { get; set; }

    /// <summary>Stands still, whatever gravity says, until something pushes it.</summary>
    public bool IsAsleep { get; private set; }

    internal bool IsLoose => !IsKinematic && !IsAsleep;

    /// <summary>As it was before the blows of this step changed it.</summary>
    internal Vector2 ComingVelocity { get; set; }

    /// <summary>Its number in the running step.</summary>
    internal int Number { get; set; }

    /// <summary>What has pushed it since the last step. Pushes off the middle are kept as turns about the object's own place.</summary>
    internal Vector2 Force { get; private set; }
    internal Vector2 Impulse { get; private set; }
    internal float TurnImpulse { get; private set; }

    protected internal override void Enabled()
    {
        if (!IsKinematic && Mass <= 0)
            throw new InvalidOperationException($"{this} has a mass of {Mass} and cannot move. Give it more than 0, or make it kinematic.");
        IsAsleep = false;
        lastPlace = Place;
        FlatPhysics.Join(this);
    }

    protected internal override void Disabled() => FlatPhysics.Leave(this);

    /// <summary>Pushes for the length of one step.</summary>
    public void AddForce(Vector2 push)
    {
        Force += push;
        IsAsleep = false;
    }

    /// <summary>A blow at a place in the world: it changes the velocity at once, and the spin with the next step.</summary>
    public void AddImpulse(Vector2 blow, Vector2 at)
    {
        Velocity += blow / Mass;
        Impulse += blow;
        TurnImpulse += Side.Cross(at - Place, blow);
    }

    /// <summary>Stops it where it is.</summary>
    public void Sleep()
    {
        velocity = default;
        Spin = 0;
        ForgetPushes();
        IsAsleep = true;
    }

    internal void Wake() => IsAsleep = false;

    /// <summary>What a step made of its movement.</summary>
    internal void Settle(Vector2 newVelocity, float newSpin)
    {
        velocity = newVelocity;
        Spin = newSpin;
        ForgetPushes();
    }

    internal void ForgetPushes()
    {
        Force = Impulse = default;
        TurnImpulse = 0;
    }

    internal void ShowAhead(float seconds)
    {
        if (IsLoose)
            glide.Ahead(Transform, new Vector3(velocity * seconds, 0));
    }

    internal void ComeBack() => glide.Back(Transform);

    /// <summary>For a body that code moves: how fast that was.</summary>
    internal void MeasureVelocity(float seconds)
    {
        var way = Place - lastPlace;
        lastPlace = Place;
        if (IsKinematic)
            velocity = way.LengthSquared() < LongestWay * LongestWay ? way / seconds : default;
        ComingVelocity = velocity;
    }

    private Vector2 Place => Transform.Position.AsVector2();
}
