/*
 * Looks up what somebody does by state, falling back on LevelStart.
 */
using Modules.General;

/// <summary>What somebody does, shows and says in each state.</summary>
public sealed partial class CharacterAnimationData : Asset
{
    [Authored] private Dictionary<CharactersState, StateData> stateDatas;

    internal IEnumerable<StateData> All => stateDatas.Values;

    public StateData GetDataByState(CharactersState state)
    {
        if (stateDatas.TryGetValue(state, out var data))
            return data;
        CustomDebug.LogError($"State not implemented - {state}");
        // If LevelStart is missing too, a default StateData comes back, whose lists are null.
        return stateDatas.GetValueOrDefault(CharactersState.LevelStart);
    }
}
