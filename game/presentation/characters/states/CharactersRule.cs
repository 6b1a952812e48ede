using Quellan.Data;

/// <summary>What nobody would notice before the moment comes: a movement or a face that somebody is asked for and does not have.</summary>
internal sealed class CharactersRule : ContentRule
{
    // Where it does not load, that has been told already.
    private static CharactersData? Data => Assets.Load<CharactersData>("Data/Characters/Data_Characters");

    public override IEnumerable<string> FindFaults() => Data is { } data ? data.All.SelectMany(character => FaultsOf(character, data)) : [];

    private static IEnumerable<string> FaultsOf(Character character, CharactersData data)
    {
        if (character.StatesAnimData is not { } states)
            return [$"{character} does nothing: give it 'states'."];
        var moves = character.Get<Animator>()!.Parameters.Select(static parameter => parameter.Name).ToHashSet();
        var faces = data.GetEmotionSettingsByCharacter(character.AuthoredType);
        return states
            .All.SelectMany(static state => state.Triggers)
            .Where(trigger => trigger != AnimTrigger.None && !moves.Contains(trigger.ToString()))
            .Select(trigger => $"{character} cannot do '{trigger}': its animator has no state with that trigger.")
            .Concat(
                states
                    .All.SelectMany(static state => state.Emotions)
                    .Where(emotion => emotion != EmotionType.None && faces?.Has(emotion) != true)
                    .Select(emotion => $"{character} has no face for '{emotion}'.")
            )
            .Distinct();
    }
}
