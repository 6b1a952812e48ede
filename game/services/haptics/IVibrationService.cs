namespace Kvor.Services;

/// <summary>Lets the player feel what happens, but never more than the hand can tell apart.</summary>
public interface IVibrationService
{
    /// <summary>The player's switch.</summary>
    bool IsVibrationDisabled { get; set; }

    /// <summary>One tap.</summary>
    void PlayVibration(HapticType type);

    /// <summary>A tap that goes on vibrating for some real seconds. Nothing else is felt meanwhile.</summary>
    void PlayVibration(HapticType type, float time);

    /// <summary>The least real time between two taps of one type; 0.05 s where nothing is said.</summary>
    void SetVibrationDelay(HapticType type, float delay);

    void ResetVibrationDelay(HapticType type);
}
