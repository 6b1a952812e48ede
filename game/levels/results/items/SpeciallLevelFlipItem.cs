/// <summary>Here stands a thing that is chosen when the segment begins. It may have to look the other way.</summary>
public sealed class SpeciallLevelFlipItem : Component
{
    [Authored] private bool isFlipped;
    [Authored] private SpecialFlipItem itemType;

    public enum SpecialFlipItem
    {
        None = 0,
        GasStationCar = 1,
        TeslaConverter = 2,
    }

    public bool IsFlipped => isFlipped;

    public SpecialFlipItem FlipItem => itemType;
}
