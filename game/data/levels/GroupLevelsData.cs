/// <summary>A few levels that are played one after another. The menu shows how far the player has come in them.</summary>
public sealed class GroupLevelsData : Asset
{
    [Authored] public LevelsGroupInfo levelsGroupInfo;
}
