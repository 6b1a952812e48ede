namespace Tests.Game;

internal static class PeopleStates
{
    /// <summary>What somebody was last asked to do belongs to this state.</summary>
    public static bool Does(this Character character, CharactersState state)
    {
        var data = character.StatesAnimData!.GetDataByState(state);
        return data.isRandomAnimations ? data.animTriggersRandom.Contains(character.LastState) : data.animTrigger == character.LastState;
    }
}
