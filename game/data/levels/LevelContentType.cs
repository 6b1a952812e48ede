/// <summary>What a level is about. It chooses the clients, their room and how they take the outcome.</summary>
public enum LevelContentType
{
    None = 0,
    Bathroom = 1,
    Fire = 2,
    BBQ = 3,
    Thief = 4,
    Gas = 5,
    Pig = 6,
    Lab = 7,
    Dungeon = 8,
    Builder = 9,
}
