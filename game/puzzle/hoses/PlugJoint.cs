namespace Quellan.Pipes;

/// <summary>
/// Holds the plug at the head of its hose. The node that it stands on turns in jerks and wavers a little; the plug swings softly in the player's hand.
/// </summary>
public sealed class PlugJoint : Component
{
    /// <summary>Of the turn that is left, how much it does in the time of a physics step.</summary>
    [Authored]
    private float share = 0.35f;

    private FollowingNode node = null!;
    private Vector3 placeOnNode;

    /// <summary>Runs after the node, and what is seen after this one: a single follower would still show the jerks.</summary>
    private float leadingAngle;
    private float shownAngle;

    protected override void Created()
    {
        node = GetAbove<FollowingNode>() ?? throw new InvalidOperationException($"{this} stands on no {nameof(FollowingNode)}.");
        placeOnNode = Transform.LocalPosition;
    }

    protected override void Enabled() => leadingAngle = shownAngle = node.Transform.WorldAngles.Z;

    /// <summary>After tweens have turned the node.</summary>
    protected override void LateUpdate()
    {
        float part = 1 - MathF.Pow(1 - share, Time.Frame / Time.StepLength);
        float angle = node.Transform.WorldAngles.Z;
        leadingAngle += Angles.Difference(leadingAngle, angle) * part;
        shownAngle += Angles.Difference(shownAngle, leadingAngle) * part;
        Transform.LocalAngles = new Vector3(0, 0, Angles.Difference(angle, shownAngle));
        if (node.IsActive)
            Transform.Position = node.Transform.Parent!.Position;
        else
            Transform.LocalPosition = placeOnNode;
    }
}
