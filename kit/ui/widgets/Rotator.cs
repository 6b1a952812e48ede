namespace Modules.UiKit;

/// <summary>Turns for ever.</summary>
public sealed class Rotator : Component
{
    /// <summary>Degrees a second about its own axes.</summary>
    [Authored] private Vector3 speed;

    protected override void Update() => Transform.LocalRotation *= Angles.ToRotation(speed * Time.Frame);
}
