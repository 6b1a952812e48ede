namespace Quellan.Pipes;

/// <summary>Turns after its parent, which turns in jerks: so a plug swings softly in the player's hand.</summary>
public sealed class SoftTurn : Component
{
    /// <summary>Of the turn that is left, how much it does in the time of a physics step.</summary>
    [Authored]
    private float share = 0.22f;

    private float shownAngle;

    protected override void Enabled() => shownAngle = Transform.Parent!.WorldAngles.Z;

    /// <summary>After tweens have turned the parent.</summary>
    protected override void LateUpdate()
    {
        float left = Angles.Difference(shownAngle, Transform.Parent!.WorldAngles.Z) * MathF.Pow(1 - share, Time.Frame / Time.StepLength);
        shownAngle = Transform.Parent.WorldAngles.Z - left;
        Transform.LocalAngles = new Vector3(0, 0, -left);
    }
}
