/// <summary>What a level has beside pipes and hoses. It is announced when the level begins.</summary>
public enum SpecialMechanicsType
{
    None = 0,
    Pin = 1,
    Valve = 2,
    Sand = 3,
    Mud = 4,
}
