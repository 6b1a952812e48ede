/*
 * Lets a haptic through only if two checks pass: a gate shared by all types, and a least interval
 * for each type. Both ways to play go through TryBegin, which drops an early request instead of
 * queueing it, and then differ in when the gate opens again.
 */
namespace Kvor.Services;

/// <summary>Spaces haptics in time: what comes too early is left out.</summary>
public sealed class VibrationPlayer : Component
{
    private const float MinVibrationDelay = 0.05f;

    private readonly Dictionary<HapticType, float> vibrationDelays = [];
    private readonly Dictionary<HapticType, double> lastVibrationTime = [];
    private bool canPlayVibration = true;

    protected override void Update() => Haptics.Run();

    protected override void Destroyed() => Haptics.Stop();

    public void PlayVibration(HapticType type)
    {
        if (!TryBegin(type))
            return;
        // On game time: while the game stands still, so do the player's hands.
        Tween.After(MinVibrationDelay, OpenGate).Unscaled(false).EndsWith(this);
    }

    public void PlayVibration(HapticType type, float time)
    {
        if (!TryBegin(type))
            return;
        // Adds a lasting vibration to the tap that TryBegin has just played. The gate stays shut
        // until EndVibration.
        Haptics.Vibrate(StrengthOf(type));
        Tween.After(time, EndVibration).EndsWith(this);
    }

    public void SetVibrationTypeDelay(HapticType type, float delay) => vibrationDelays[type] = delay;

    public void ResetVibrationTypeDelay(HapticType type) => vibrationDelays.Remove(type);

    private bool TryBegin(HapticType type)
    {
        if (!canPlayVibration || !CanPlayVibrationType(type))
            return false;
        Haptics.Play(type);
        canPlayVibration = false;
        // Only played taps are noted, so refused requests do not push the next one further back.
        lastVibrationTime[type] = Time.UnscaledNow;
        return true;
    }

    /// <summary>
    /// A type not played yet passes. With a delay of 0.2 and a last tap at 10.0, a request at 10.1
    /// is refused and one at 10.3 passes.
    /// </summary>
    private bool CanPlayVibrationType(HapticType type) =>
        !lastVibrationTime.TryGetValue(type, out double last)
        || Time.UnscaledNow - last >= vibrationDelays.GetValueOrDefault(type, MinVibrationDelay);

    private void EndVibration()
    {
        Haptics.Stop();
        OpenGate();
    }

    private void OpenGate() => canPlayVibration = true;

    private static HapticStrength StrengthOf(HapticType type) =>
        type switch
        {
            HapticType.Selection or HapticType.LightImpact => HapticStrength.Light,
            HapticType.MediumImpact => HapticStrength.Medium,
            _ => HapticStrength.Heavy,
        };
}
