namespace Quellan.Pipes;

/// <summary>
/// Holds the plug at the head of its hose. The node that it stands on turns in jerks and wavers a little; the plug swings softly in the player's hand.
/// </summary>
public sealed class PlugJoint : Component
{
    /// <summary>Of the turn that is left, how much it does in the time of a physics step.</summary>
    [Authored] private float share = 0.35f;

    /// <summary>What gushes out pushes a free plug back: degrees to one side, and how far it swings about there.</summary>
    [Authored] private float lean = 11;

    [Authored] private float swing = 7;

    /// <summary>Units that it goes aside for each degree.</summary>
    [Authored] private float aside = 0.018f;

    /// <summary>Every so many seconds the pressure runs through the hose, too.</summary>
    [Authored] private float beat = 0.45f;

    [Authored] private float beatStrength = 0.17f;

    private FollowingNode node = null!;
    private HoseConnector? plug;
    private HoseMovementHandler? head;
    private ElasticRopeController? rope;
    private Vector3 placeOnNode;

    /// <summary>From 0, at rest, to 1, with the full pressure.</summary>
    private float pressure;
    private float untilBeat;

    /// <summary>1 or -1: to which side it is pushed, and in between while that changes.</summary>
    private float side = 1;

    /// <summary>Runs after the node, and what is seen after this one: a single follower would still show the jerks.</summary>
    private float leadingAngle;
    private float shownAngle;

    protected override void Created()
    {
        node = GetAbove<FollowingNode>() ?? throw new InvalidOperationException($"{this} stands on no {nameof(FollowingNode)}.");
        placeOnNode = Transform.LocalPosition;
        plug = GetBelow<HoseConnector>();
        head = GetAbove<HoseMovementHandler>();
        rope = GetAbove<ElasticRopeController>();
    }

    protected override void Enabled() => leadingAngle = shownAngle = node.Transform.WorldAngles.Z;

    /// <summary>After tweens have turned the node.</summary>
    protected override void LateUpdate()
    {
        float part = 1 - MathF.Pow(1 - share, Time.Frame / Time.StepLength);
        float angle = node.Transform.WorldAngles.Z;
        leadingAngle += Angles.Difference(leadingAngle, angle) * part;
        shownAngle += Angles.Difference(shownAngle, leadingAngle) * part;
        float recoil = Recoil();
        Transform.LocalAngles = new Vector3(0, 0, Angles.Difference(angle, shownAngle) + recoil);
        if (node.IsActive)
            Transform.Position = node.Transform.Parent!.Position;
        else
            Transform.LocalPosition = placeOnNode;
        Transform.Position += node.Transform.Up * (recoil * aside);
    }

    /// <summary>In degrees.</summary>
    private float Recoil()
    {
        // Over before it sits: a socket holds it still. Coins have no pressure, and fall straight.
        bool isFree = plug is { IsPouring: true, Liquid: not BaseConnector.LiquidType.Money } && !node.IsActive && head is { CanCollectCoin: false };
        pressure = plug is { IsConnected: true } ? 0 : Math.Clamp(pressure + (isFree ? 2 : -6) * Time.Frame, 0, 1);
        // Away from a mouth beside it: where the two touch, they ask to be joined.
        float away = node.TargetConnector.Exists() && Vector3.Dot(node.TargetConnector.Position - Transform.Position, node.Transform.Up) > 0 ? -1 : 1;
        side = pressure == 0 ? away : Math.Clamp(side + away * 4 * Time.Frame, -1, 1);
        if (pressure == 0)
            return 0;
        untilBeat -= Time.Frame;
        if (untilBeat <= 0)
        {
            untilBeat = beat;
            rope?.Kick(node.Transform.Up * beatStrength);
        }
        float time = (float)Time.Now + Transform.Position.X;
        return side * pressure * (lean + swing * (0.7f * MathF.Sin(time * 6.9f) + 0.3f * MathF.Sin(time * 11.3f)));
    }
}
