using Quellan.Data;

/// <summary>What nobody would notice before the moment comes: a movement or a face that somebody is asked for and does not have.</summary>
internal sealed class CharactersRule : ContentRule
{
    public override IEnumerable<string> FindFaults() => DataHub.Instance.Characters.All.SelectMany(FaultsOf);

    public override IEnumerable<string> FindGaps() =>
        DataHub.Instance.Characters.Missing.Select(static name => $"Prefabs/Characters/{name}");

    private static IEnumerable<string> FaultsOf(Character character)
    {
        if (character.StatesAnimData is not { } states)
            return [$"{character} does nothing: give it 'states'."];
        var moves = character.Get<Animator>()!.Parameters.Select(static parameter => parameter.Name).ToHashSet();
        var faces = DataHub.Instance.Characters.GetEmotionSettingsByCharacter(character.AuthoredType);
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
