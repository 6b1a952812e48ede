using UaMenu.V2;

namespace Kvor.Tuning;

public sealed class VibrationsImpl : IVibrations, IWidgetsCreator
{
    public HapticType GrindSliceMadeVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType GrindIncorrectVibrationType { get; set; } = HapticType.MediumImpact;
    public HapticType TargetDamageVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType TargetDestroyVibrationType { get; set; } = HapticType.LightImpact;
    public HapticType BossVibrationType { get; set; } = HapticType.HeavyImpact;

    public void CreateWidgets(DevContent devContent, int tabIndex)
    {
        Add("vibrations.slice", "В процессе заточки", GrindSliceMadeVibrationType, type => GrindSliceMadeVibrationType = type);
        Add("vibrations.mistake", "Ошибка в процессе заточки", GrindIncorrectVibrationType, type => GrindIncorrectVibrationType = type);
        Add("vibrations.hit", "Удар по мишени", TargetDamageVibrationType, type => TargetDamageVibrationType = type);
        Add("vibrations.destroyed", "Уничтожение мишени", TargetDestroyVibrationType, type => TargetDestroyVibrationType = type);
        Add("vibrations.boss", "Падение босса", BossVibrationType, type => BossVibrationType = type);

        void Add(string id, string label, HapticType now, Action<HapticType> change) =>
            devContent.AddWidget(EnumPicker.Make(id, label, static type => $"{type}", change, now), tabIndex);
    }
}
