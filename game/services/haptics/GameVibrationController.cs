namespace Kvor.Services;

/// <summary>For clips and buttons that want to be felt.</summary>
public sealed class GameVibrationController : Component
{
    public void PlayVibration() => ServicesHub.Instance.VibrationService.PlayVibration(HapticType.HeavyImpact);
}
