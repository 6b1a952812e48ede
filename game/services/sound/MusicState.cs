/// <summary>Which piece of music is heard. The others wait where they are.</summary>
public enum MusicState
{
    None = 0,
    Lobby = 1,
    Builder = 2,
    Meta = 3,
    Result = 4,
    InGame = 5,
    InGameBonus = 6,
}
