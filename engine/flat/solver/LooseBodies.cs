using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Everything that moves by itself, laid out for the solver, and brought back to its objects afterwards.</summary>
internal sealed class LooseBodies
{
    private const float FastestDrive = 10;

    private readonly List<Mover> movers = [];
    private readonly List<Ball> balls = [];
    private readonly List<float> lefts = [];

    public Span<Mover> Movers => CollectionsMarshal.AsSpan(movers);

    /// <summary>Sorted by their left edges.</summary>
    public Span<Ball> Balls => CollectionsMarshal.AsSpan(balls);

    /// <summary>The largest radius and the farthest reach of any ball.</summary>
    public float WidestRadius { get; private set; }
    public float FarthestReach { get; private set; }

    public bool HasAny { get; private set; }

    public void Gather(List<FlatBody> bodies, List<FlatCollider> colliders, float seconds)
    {
        movers.Clear();
        movers.Add(default);
        balls.Clear();
        HasAny = false;
        foreach (var body in bodies)
        {
            HasAny |= body.IsLoose;
            body.Number = movers.Count;
            movers.Add(body.IsLoose ? Loose(body) : Driven(body));
        }
        for (int i = 0; i < colliders.Count; i++)
            if (colliders[i].IsLoose && !colliders[i].IsTrigger)
                BallMaker.Cover(colliders[i], i, balls);
        Weigh();
        foreach (var body in bodies)
            if (body.IsLoose)
                TakePushes(body, ref Movers[body.Number]);
        FindReach(seconds);
        Sort();
    }

    /// <summary>The first ball whose left edge is here or farther right.</summary>
    public int FirstFrom(float left)
    {
        int low = 0;
        for (int high = lefts.Count; low < high;)
        {
            int middle = (low + high) / 2;
            if (lefts[middle] < left)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }

    /// <summary>Again after balls were moved.</summary>
    public void Sort()
    {
        lefts.Clear();
        foreach (ref readonly var ball in Balls)
            lefts.Add(ball.Place.X - ball.Radius);
        CollectionsMarshal.AsSpan(lefts).Sort(Balls);
    }

    public void Bring(List<FlatBody> bodies)
    {
        foreach (var body in bodies)
        {
            if (!body.IsLoose)
                continue;
            ref readonly var mover = ref Movers[body.Number];
            var place = body.Transform.Position + new Vector3(mover.Carried, 0);
            if (mover.Turn != 0)
            {
                var arm = place.AsVector2() - mover.Middle;
                var (sin, cos) = MathF.SinCos(mover.Turn);
                place += new Vector3(arm.X * cos - arm.Y * sin - arm.X, arm.X * sin + arm.Y * cos - arm.Y, 0);
                body.Transform.TurnInWorld(Vector3.UnitZ, mover.Turn * Angles.ToDegrees);
            }
            body.Transform.Position = place + new Vector3(mover.Shift, 0);
            body.Settle(mover.Velocity, mover.Spin);
        }
    }

    private static Mover Loose(FlatBody body) =>
        new()
        {
            Middle = body.Transform.Position.AsVector2(),
            Velocity = body.Velocity,
            Spin = body.CanTurn ? body.Spin : 0,
            Pull = FlatPhysics.Gravity * body.Gravity + body.Force / body.Mass,
            Drag = body.Drag,
            Ease = 1 / body.Mass,
        };

    /// <summary>One that code moves gives way to nobody and pushes what is before it, though not like a racket.</summary>
    private static Mover Driven(FlatBody body)
    {
        float speed = body.Velocity.Length();
        return new Mover { Velocity = speed > FastestDrive ? body.Velocity * (FastestDrive / speed) : body.Velocity };
    }

    /// <summary>A body's weight is spread evenly over its balls.</summary>
    private void Weigh()
    {
        var all = Movers;
        foreach (ref readonly var ball in Balls)
        {
            ref var mover = ref all[ball.Mover];
            mover.BallCount++;
            mover.Middle += (ball.Place - mover.Middle) / mover.BallCount;
        }
        foreach (ref readonly var ball in Balls)
        {
            ref var mover = ref all[ball.Mover];
            mover.Breadth += (Vector2.DistanceSquared(ball.Place, mover.Middle) + ball.Radius * ball.Radius / 2) / mover.BallCount;
        }
    }

    private static void TakePushes(FlatBody body, ref Mover mover)
    {
        if (!body.CanTurn || mover.Breadth == 0)
            return;
        mover.TurnEase = mover.Ease / mover.Breadth;
        // The body noted its blows about the object's own place, which need not be the middle of its weight.
        var offset = mover.Middle - body.Transform.Position.AsVector2();
        mover.Spin += (body.TurnImpulse - Side.Cross(offset, body.Impulse)) * mover.TurnEase;
    }

    private void FindReach(float seconds)
    {
        WidestRadius = FarthestReach = 0;
        foreach (ref var ball in Balls)
        {
            ref readonly var mover = ref Movers[ball.Mover];
            ball.Reach = ContactList.Near + (mover.Velocity + mover.Pull * seconds).Length() * seconds;
            WidestRadius = Math.Max(WidestRadius, ball.Radius);
            FarthestReach = Math.Max(FarthestReach, ball.Reach);
        }
    }
}
