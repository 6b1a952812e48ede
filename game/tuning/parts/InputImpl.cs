using Kvor.Services;
using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class InputImpl : IInput, IWidgetsCreator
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

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        devContent.AddWidget(EnumPicker.Make<ControlMode>("input.mode", "Режим управления", ControlModeExtension.GetRussian, mode => CustomControlMode = mode), tabIndex);
        AddSpeed("input.rotation", "Множитель скорости автовращения", AutoRotateSpeedMultiplier, speed => AutoRotateSpeedMultiplier = speed);
        AddSpeed("input.tilt", "Множитель скорости автоматического наклона заготовки", AutoAttackAngleSpeedMultiplier, speed => AutoAttackAngleSpeedMultiplier = speed);

        void AddSpeed(string id, string label, float now, Action<float> change) =>
            devContent.AddWidget(new SliderModel { id = id, Label = label, Min = -20, Max = 20, Value = now, onChange = change }, tabIndex);
    }
}
