/// <summary>The levels of a group in the order of play.</summary>
public struct LevelsGroupInfo
{
    [Authored] public List<LevelType> levels;
}
