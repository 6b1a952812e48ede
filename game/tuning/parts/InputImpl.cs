using Kvor.Services;

namespace Kvor.Tuning;

public interface IInput : IUpdatable<IInput>
{
    /// <summary>False while the game's own way of steering holds.</summary>
    bool TryGetControlMode(out ControlMode controlMode);

    float GetAutoRotateSpeedMultiplier();

    float GetAutoAttackAngleSpeedMultiplier();
}

public sealed class InputImpl : IInput
{
    public event Action<IInput>? OnUpdated;

    public ControlMode CustomControlMode
    {
        get;
        set
        {
            field = value;
            OnUpdated.Raise(this);
        }
    }

    public float AutoRotateSpeedMultiplier { get; set; } = 1;
    public float AutoAttackAngleSpeedMultiplier { get; set; } = 1;

    public bool TryGetControlMode(out ControlMode controlMode)
    {
        controlMode = CustomControlMode;
        return controlMode != ControlMode.None;
    }

    public float GetAutoRotateSpeedMultiplier() => AutoRotateSpeedMultiplier;

    public float GetAutoAttackAngleSpeedMultiplier() => AutoAttackAngleSpeedMultiplier;
}
