namespace Engine;

/// <summary>
/// Lets its object fall, fly and turn. It stays where code puts it until <see cref="IsKinematic"/> is switched off, and it hits nothing.
/// How hard it is to turn follows from the collider on the same object.
/// </summary>
public sealed class SpaceBody : Component
{
    [Authored]
    private float mass = 1;

    [Authored]
    private bool isKinematic = true;

    private Vector3 force;
    private Vector3 torque;
    private Glide glide;

    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            isKinematic = value;
            if (isKinematic)
                Velocity = Spin = default;
        }
    }

    public Vector3 Velocity { get; set; }

    /// <summary>About the axes of the world, in radians per second.</summary>
    public Vector3 Spin { get; set; }

    protected internal override void Enabled()
    {
        if (mass <= 0)
            throw new InvalidOperationException($"{this} has a mass of {mass} and cannot move. Give it more than 0.");
        SpacePhysics.Join(this);
    }

    protected internal override void Disabled() => SpacePhysics.Leave(this);

    /// <summary>Pushes its middle for one step.</summary>
    public void AddForce(Vector3 push) => force += push;

    /// <summary>Turns it for one step.</summary>
    public void AddTorque(Vector3 turn) => torque += turn;

    internal void ShowAhead(float seconds)
    {
        if (!isKinematic)
            glide.Ahead(Transform, Velocity * seconds);
    }

    internal void Move(float seconds)
    {
        glide.Back(Transform);
        if (!isKinematic)
        {
            Velocity += (SpacePhysics.Gravity + force / mass) * seconds;
            Spin += Resist(torque) * seconds;
            Transform.Position += Velocity * seconds;
            Transform.TurnInWorld(Spin, Spin.Length() * seconds * Angles.ToDegrees);
        }
        force = torque = default;
    }

    private Vector3 Resist(Vector3 turn)
    {
        var shape = Get<Collider>();
        shape?.Refresh();
        var inertia = Vector3.Max(shape?.Volume.Inertia ?? Vector3.One, new Vector3(0.01f));
        return Transform.DirectionToWorld(Transform.DirectionToLocal(turn) / (mass * inertia));
    }
}
