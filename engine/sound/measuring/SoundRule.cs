/*
 * Judges the sounds under Sounds/ and returns a sentence for each fault. FindFaults loads the
 * clips one by one, then goes through their recipes in parallel: a SoundRecipe is rendered and
 * measured in FaultsOf, a MusicRecipe goes to MusicReport.Rubs. Both fill one shared bag, which is
 * sorted at the end.
 */
using System.Collections.Concurrent;
using Engine.Synthesis;

namespace Engine;

/// <summary>Plays all sounds to itself and complains of what nobody wants to hear. Music is read, but not played: that takes a second for each piece.</summary>
internal sealed class SoundRule : ContentRule
{
    /// <summary>Effects of one group stay so many decibels around their group's loudness.</summary>
    private const double MostOffset = 1.5;

    public override IEnumerable<string> FindFaults()
    {
        if (Assets.Load<SoundBook>(SoundBook.Path) is not { } book)
            return [];
        var clips = ContentFolder.Files
            .Where(static file => file.Path.StartsWith("Sounds/", StringComparison.Ordinal) && file.Path != SoundBook.Path)
            .Select(static file => (file, Assets.Load<AudioClip>(file.Path)?.Recipe)).ToList();
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(clips, clip =>
        {
            // A clip that did not load or has no recipe is null here and yields no faults.
            var found = clip.Recipe switch
            {
                SoundRecipe sound => FaultsOf(book, sound, clip.file.Name),
                MusicRecipe piece => MusicReport.Rubs(piece),
                _ => [],
            };
            // FaultsOf is lazy: its tape is rendered only as this loop pulls, so that work stays
            // on the parallel thread.
            foreach (string fault in found)
                faults.Add($"{clip.file}: {fault}");
        });
        // Workers finish in no fixed order; ordinal sorting keeps the list alike from run to run.
        return faults.Order(StringComparer.Ordinal);
    }

    private static IEnumerable<string> FaultsOf(SoundBook book, SoundRecipe sound, string name)
    {
        using var tape = sound.Master(book, name, take: 0);
        var report = SoundReport.Of(tape);
        var group = book.Group(sound.Group!);
        if (report.Harshness > -15)
            yield return $"it is harsh: the part above 8 kHz has {report.Harshness:0} dB. Stay below -15.";
        // Seam is null for a sound that ends, Ending for a loop; a comparison with null is false,
        // so each skips the other's test.
        if (report.Seam > 4)
            yield return $"its loop clicks: the seam jumps by {report.Seam:0.0} usual steps.";
        if (report.Ending > -38)
            yield return $"it is cut off at {report.Ending:0} dB. Let it last longer than {report.Seconds * 1000:0} ms.";
        if (group.Quick && !tape.IsLoop && report.Attack > 10)
            yield return $"it answers a touch, but is there only after {report.Attack:0} ms. Begin within 10.";
        if (!tape.IsLoop && Math.Abs(sound.Offset ?? 0) > MostOffset)
            yield return $"it is {sound.Offset:+0.0;-0.0} dB off its group. Stay within {MostOffset}, or put it into another group.";
    }
}
