namespace Kvor.Services;

/// <summary>For clips and buttons that want to be felt.</summary>
public sealed class GameVibrationController : Component
{
    [Service] private IVibrationService vibration;

    public void PlayVibration() => vibration.PlayVibration(HapticType.HeavyImpact);
}
