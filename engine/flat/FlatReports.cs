namespace Engine;

/// <summary>Finds out which 2-D colliders touch where somebody listens, and tells both sides when that begins.</summary>
internal sealed class FlatReports
{
    /// <summary>A sleeping body wakes from harder blows than this.</summary>
    private const float WakingSpeed = 0.5f;

    private readonly Meetings<FlatCollider> meetings = new();

    /// <param name="contacts">What the solver found out about loose bodies, so that even the shortest touch counts.</param>
    public void Run(List<FlatCollider> colliders, ReadOnlySpan<Contact> contacts)
    {
        meetings.Begin();
        foreach (ref readonly var contact in contacts)
        {
            var (one, other) = (colliders[contact.OneCollider], colliders[contact.OtherCollider]);
            if (contact.StrongestImpulse > 0 && (one.HasListener || other.HasListener))
                meetings.Add(one, other);
            if (contact.Approach < -WakingSpeed && other.Body is { IsAsleep: true } sleeper)
                sleeper.Wake();
        }
        for (int i = 0; i < colliders.Count; i++)
            if (colliders[i].HasListener)
                FindAround(colliders[i], i, colliders);
        meetings.Compare();
        foreach (var (older, younger) in meetings.Begun)
            Tell(older, younger);
    }

    public void Forget(FlatCollider collider) => meetings.Forget(collider);

    public void Clear() => meetings.Clear();

    private void FindAround(FlatCollider one, int number, List<FlatCollider> colliders)
    {
        for (int i = 0; i < colliders.Count; i++)
        {
            var other = colliders[i];
            // Two listeners would find each other twice.
            if (other == one || i < number && other.HasListener || !CanMeet(one, other))
                continue;
            if (one.Shape.Touches(other.Shape, 0, out _))
                meetings.Add(one, other);
        }
    }

    private static bool CanMeet(FlatCollider one, FlatCollider other)
    {
        if (one.Owner == other.Owner || one.Body is not null && one.Body == other.Body)
            return false;
        // The solver knows about the collisions of loose bodies.
        return one.IsTrigger || other.IsTrigger || !one.IsLoose && !other.IsLoose && (one.Body ?? other.Body) is not null;
    }

    private static void Tell(FlatCollider one, FlatCollider other)
    {
        if (one.IsTrigger || other.IsTrigger)
        {
            Reports.Send<IFlatTriggerListener, FlatCollider>(one.Owner, other, static (listener, entered) => listener.TriggerEntered(entered), one, other);
            Reports.Send<IFlatTriggerListener, FlatCollider>(other.Owner, one, static (listener, entered) => listener.TriggerEntered(entered), one, other);
            return;
        }
        one.Shape.Touches(other.Shape, float.PositiveInfinity, out var point);
        var velocity = (other.Body?.ComingVelocity ?? default) - (one.Body?.ComingVelocity ?? default);
        Send(one, new Collision(other, velocity, point));
        Send(other, new Collision(one, -velocity, point));

        void Send(FlatCollider to, Collision collision) =>
            Reports.Send<ICollisionListener, Collision>(to.Owner, collision, static (listener, collision) => listener.CollisionBegan(collision), one, other);
    }
}
