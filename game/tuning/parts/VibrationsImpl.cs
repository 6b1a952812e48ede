namespace Kvor.Tuning;

/// <summary>What is felt when.</summary>
public interface IVibrations
{
    HapticType GrindSliceMadeVibrationType { get; }
    HapticType GrindIncorrectVibrationType { get; }
    HapticType TargetDamageVibrationType { get; }
    HapticType TargetDestroyVibrationType { get; }
    HapticType BossVibrationType { get; }
}

public sealed class VibrationsImpl : IVibrations
{
    public HapticType GrindSliceMadeVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType GrindIncorrectVibrationType { get; set; } = HapticType.MediumImpact;
    public HapticType TargetDamageVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType TargetDestroyVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType BossVibrationType { get; set; } = HapticType.HeavyImpact;
}
