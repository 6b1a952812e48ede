namespace Engine;

/// <summary>
/// Moves loose bodies through one step. The step is cut into parts, and in each of them every contact gets one push: that settles a pile
/// better than many rounds over the whole step. Overlaps are pressed apart softly, and the speed that this needs is taken out again.
/// </summary>
internal static class ContactSolver
{
    private const int Parts = 4;

    /// <summary>Like a strongly damped spring of so many swings a second.</summary>
    private const float Stiffness = 30;
    private const float Damping = 10;

    /// <summary>Overlaps open no faster than this.</summary>
    private const float FastestPress = 3;

    /// <summary>Slower blows than this do not bounce, or nothing would ever come to rest.</summary>
    private const float SlowestBounce = 1;

    /// <summary>A drop that overlaps another one by more than this is slowed down to the speed of a splash.</summary>
    private const float Squeezed = 0.05f;

    public const float FastestSplash = 6;

    public static void Run(Span<Mover> movers, Span<Contact> contacts, float seconds)
    {
        float part = seconds / Parts;
        for (int i = 0; i < Parts; i++)
        {
            foreach (ref var mover in movers)
                mover.Velocity = (mover.Velocity + mover.Pull * part) / (1 + mover.Drag * part);
            foreach (ref readonly var contact in contacts)
                Push(movers, contact, contact.Normal * contact.Impulse + Side.TurnLeft(contact.Normal) * contact.CrossImpulse);
            Solve(movers, contacts, part, press: true);
            foreach (ref var mover in movers)
            {
                mover.Shift += mover.Velocity * part;
                mover.Turn += mover.Spin * part;
            }
            Solve(movers, contacts, part, press: false);
        }
        Bounce(movers, contacts);
        Calm(movers, contacts);
    }

    private static void Solve(Span<Mover> movers, Span<Contact> contacts, float seconds, bool press)
    {
        const float Omega = 2 * MathF.PI * Stiffness;
        float firm = 2 * Damping + seconds * Omega;
        float hardness = seconds * Omega * firm / (1 + seconds * Omega * firm);
        float yielding = 1 / (1 + seconds * Omega * firm);

        foreach (ref var contact in contacts)
        {
            ref var one = ref movers[contact.One];
            ref var other = ref movers[contact.Other];
            float gap = contact.Gap + Vector2.Dot(one.ShiftAt(contact.OneArm) - other.ShiftAt(contact.OtherArm), contact.Normal);
            var velocity = one.VelocityAt(contact.OneArm) - other.VelocityAt(contact.OtherArm);
            float closing = Vector2.Dot(velocity, contact.Normal);

            float push;
            if (gap > 0)
                push = -contact.Weight * (closing + gap / seconds);
            else if (press)
                push = -contact.Weight * hardness * (closing + Math.Max(gap * Omega / firm, -FastestPress)) - yielding * contact.Impulse;
            else
                push = -contact.Weight * closing;
            float total = Math.Max(0, contact.Impulse + push);
            push = total - contact.Impulse;
            contact.Impulse = total;
            contact.StrongestImpulse = Math.Max(contact.StrongestImpulse, total);

            float rub = 0;
            if (contact.Friction > 0)
            {
                float most = contact.Friction * total;
                float sum = Math.Clamp(contact.CrossImpulse - contact.CrossWeight * Vector2.Dot(velocity, Side.TurnLeft(contact.Normal)), -most, most);
                rub = sum - contact.CrossImpulse;
                contact.CrossImpulse = sum;
            }
            Push(movers, contact, contact.Normal * push + Side.TurnLeft(contact.Normal) * rub);
        }
    }

    private static void Bounce(Span<Mover> movers, Span<Contact> contacts)
    {
        foreach (ref readonly var contact in contacts)
        {
            if (contact.Bounce == 0 || contact.Approach > -SlowestBounce || contact.StrongestImpulse == 0)
                continue;
            var velocity = movers[contact.One].VelocityAt(contact.OneArm) - movers[contact.Other].VelocityAt(contact.OtherArm);
            float missing = -contact.Bounce * contact.Approach - Vector2.Dot(velocity, contact.Normal);
            Push(movers, contact, contact.Normal * (contact.Weight * Math.Max(0, missing)));
        }
    }

    /// <summary>A drop that was squeezed, by a hose that was dragged through the basin, must not leave like a bullet.</summary>
    private static void Calm(Span<Mover> movers, Span<Contact> contacts)
    {
        foreach (ref readonly var contact in contacts)
        {
            if (contact.Gap > -Squeezed)
                continue;
            Slow(ref movers[contact.One]);
            Slow(ref movers[contact.Other]);
        }

        static void Slow(ref Mover mover)
        {
            float speed = mover.Velocity.Length();
            if (speed > FastestSplash && mover is { Ease: > 0, TurnEase: 0 })
                mover.Velocity *= FastestSplash / speed;
        }
    }

    private static void Push(Span<Mover> movers, in Contact contact, Vector2 impulse)
    {
        movers[contact.One].Push(impulse, contact.OneArm);
        movers[contact.Other].Push(-impulse, contact.OtherArm);
    }
}
