/// <summary>Says which piece of a figure or thing its object is, for those who must find it.</summary>
public sealed class MeshMarker : Component
{
    [Authored] public MeshPart myMeshPart;

    public enum MeshPart
    {
        LeftArm = 0,
        RightArm = 1,
        Body = 2,
        LeftLeg = 3,
        RightLeg = 4,
        Head = 5,
        Car_Gasoline = 6,
        Kitchen_Stove = 7,
        BBQ = 8,
        BBQ_Chicken = 9,
        Minivan = 10,
        Car_Gasoline_Flipped = 11,
        PigFarmHose = 12,
        DreamsBubble = 13,
        TeslaConverter = 14,
        TeslaConverterExplosion = 15,
        None = 16,
    }
}
