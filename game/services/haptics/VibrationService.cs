/*
 * Puts the player's switch in front of a VibrationPlayer, which this service creates on its own
 * scene object and which does the timing. Delays are passed on even while vibration is off.
 */
namespace Kvor.Services;

/// <inheritdoc/>
public sealed class VibrationService : IVibrationService
{
    private readonly VibrationPlayer player;

    public VibrationService()
    {
        var carrier = new SceneObject("VibrationPlayer");
        // The service is made once: without this the first change of the scene would end all haptics.
        carrier.SurviveSceneChanges();
        player = carrier.Add<VibrationPlayer>();
    }

    public bool IsVibrationDisabled
    {
        // Without a statistics manager the pattern does not match, so vibration counts as enabled;
        // the setter then stores nothing.
        get => KitServices.StatisticsManager is { IsVibrationEnabled: false };
        set
        {
            if (KitServices.StatisticsManager is { } statistics)
                statistics.IsVibrationEnabled = !value;
        }
    }

    public void PlayVibration(HapticType type)
    {
        // Asked at each call, so a changed switch takes effect with the next request.
        if (!IsVibrationDisabled)
            player.PlayVibration(type);
    }

    public void PlayVibration(HapticType type, float time)
    {
        if (!IsVibrationDisabled)
            player.PlayVibration(type, time);
    }

    public void SetVibrationDelay(HapticType type, float delay) => player.SetVibrationTypeDelay(type, delay);

    public void ResetVibrationDelay(HapticType type) => player.ResetVibrationTypeDelay(type);
}
