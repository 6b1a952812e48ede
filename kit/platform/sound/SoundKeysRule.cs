namespace Modules.Sound;

/// <summary>Every key that code plays stands in the catalogue, and every key of the catalogue is played.</summary>
internal sealed class SoundKeysRule : ContentRule
{
    private const string Catalogue = "Prefabs/Sound/SoundManager";

    public override IEnumerable<string> FindFaults()
    {
        // Either of them that does not load has complained already.
        if (Assets.Load<SoundKeys>() is not { } keys || Assets.Load<SoundManager>(Catalogue) is not { } manager)
            return [];
        var played = keys.Groups.Values.SelectMany(static group => group).ToHashSet();
        return played.Where(key => !manager.ContainsSound(key)).Select(static key => $"{Catalogue} has no sound '{key}'. Add it to soundConfigs.")
            .Concat(manager.Catalogue.Keys.Except(played).Select(static key => $"{nameof(SoundKeys)} does not know '{key}' of the catalogue: who plays it?"))
            .Concat(manager.Catalogue.Where(static sound => FaultOf(sound.Value) is not null).Select(static sound => $"{Catalogue}: '{sound.Key}' {FaultOf(sound.Value)}"));
    }

    private static string? FaultOf(SoundConfig config) =>
        config.LoadReferencedClip() is not { } clip ? "has a clip that does not load."
        : clip.IsLoop != config.Loop ? $"{(clip.IsLoop ? "is written as a loop, but ends" : "loops, but is written to end")}."
        : null;
}
