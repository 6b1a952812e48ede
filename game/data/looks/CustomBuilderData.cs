namespace Quellan.Data;

/// <summary>Older settings of how a town moves under the finger. Ours reads those of its own data: nobody asks for these.</summary>
public sealed class CustomBuilderData : Asset
{
    [Authored] private float widthSensitivity;
    [Authored] private float inertia;
    [Authored] private float inertiaStopSpeed;

    public float WidthSensitivity => widthSensitivity;

    public float Inertia => inertia;

    public float InertiaStopSpeed => inertiaStopSpeed;

    public void SetSensitivity(float value) => widthSensitivity = value;

    public void SetInertia(float value) => inertia = value;

    public void SetStopSpeed(float value) => inertiaStopSpeed = value;
}
