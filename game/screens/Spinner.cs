namespace Kvor.Gui;

/// <summary>Turns while something is under way.</summary>
public sealed class Spinner : Component
{
    /// <summary>Degrees a frame.</summary>
    [Authored] private float speed;

    public void Show() => Owner.IsActive = true;

    public void Hide() => Owner.IsActive = false;

    protected override void Update() => Transform.Turn(Vector3.UnitZ, speed);
}
