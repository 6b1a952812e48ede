namespace Modules.Sound;

/// <summary>Every key that code or a clip plays stands in the catalogue, and every key of the catalogue is played.</summary>
internal sealed class SoundKeysRule : ContentRule
{
    private const string Catalogue = "Prefabs/Sound/SoundManager";

    public override IEnumerable<string> FindFaults()
    {
        // Either of them that does not load has complained already.
        if (Assets.Load<SoundKeys>() is not { } keys || Assets.Load<SoundManager>(Catalogue) is not { } manager)
            return [];
        var called = ClipCalls.Of("Sound").ToList();
        var played = keys.Groups.Values.SelectMany(static group => group).ToHashSet();
        return played.Where(key => !manager.ContainsSound(key)).Select(static key => $"{Catalogue} has no sound '{key}'. Add it to soundConfigs.")
            .Concat(manager.Catalogue.Keys.Except(played).Select(static key => $"{nameof(SoundKeys)} does not know '{key}' of the catalogue: who plays it?"))
            .Concat(manager.Catalogue.Where(static sound => FaultOf(sound.Value) is not null).Select(static sound => $"{Catalogue}: '{sound.Key}' {FaultOf(sound.Value)}"))
            .Concat(called.Where(call => !manager.ContainsSound(call.Argument)).Select(static call => $"{call.Place}: there is no sound '{call.Argument}'."))
            // Nobody holds what a clip begins, so nobody could end it.
            .Concat(
                called.Where(call => manager.Catalogue.GetValueOrDefault(call.Argument)?.Loop == true)
                    .Select(static call => $"{call.Place}: '{call.Argument}' is a loop and would never end.")
            );
    }

    private static string? FaultOf(SoundConfig config) =>
        config.LoadReferencedClip() is not { } clip ? "has a clip that does not load."
        : clip.IsLoop != config.Loop ? $"{(clip.IsLoop ? "is written as a loop, but ends" : "loops, but is written to end")}."
        : null;
}
