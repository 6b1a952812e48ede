using Quellan.Pipes;

/// <summary>A thing on wheels. Of several outlets above it, it rolls below the one that pours.</summary>
public sealed class HurriesBelow : Component
{
    /// <summary>Liquid takes longer to fall.</summary>
    private const float Speed = 14;

    /// <summary>Outlets that are farther away belong to others.</summary>
    private const float Reach = 3.6f;

    /// <summary>Pipes that end higher do not end in the room.</summary>
    private const float RoomTop = -5;

    private readonly List<PipeConnector> outlets = [];

    [Authored] private Transform[] wheels = [];
    [Authored] private float wheelRadius = 0.44f;

    private float home;

    protected override void Created() => home = Transform.Position.X;

    protected override void Enabled()
    {
        GetAbove<LevelSegmentBase>()?.GetBelow(outlets);
        outlets.RemoveAll(one => one.Transform.Position.Y > RoomTop || MathF.Abs(one.Transform.Position.X - home) > Reach);
    }

    protected override void Update()
    {
        float wanted = home;
        foreach (var outlet in outlets)
            if (outlet.IsPouring)
                wanted = outlet.Transform.Position.X;
        var place = Transform.Position;
        float step = Math.Clamp(wanted - place.X, -Speed * Time.Frame, Speed * Time.Frame);
        if (step == 0)
            return;
        Transform.Position = place with { X = place.X + step };
        foreach (var wheel in wheels)
            wheel.LocalRotation *= Angles.About(Vector3.UnitZ, -step * Transform.LocalScale.X / wheelRadius * Angles.ToDegrees);
    }
}
