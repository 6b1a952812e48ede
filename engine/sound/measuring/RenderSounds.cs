using System.Diagnostics;
using System.Globalization;
using Engine.Synthesis;

namespace Engine;

/// <summary>The command <c>sound</c>: measures sounds and writes them into files.</summary>
public static class RenderSounds
{
    private const string Folder = "Sounds/";

    /// <summary>Without arguments it measures all sounds, with a NAME one of them, and with a FILE it writes that one down.</summary>
    /// <returns>0 where all is well.</returns>
    public static int Run(string[] args)
    {
        try
        {
            if (args is [])
                MeasureAll();
            else
                Show(Find(args[0]), args.ElementAtOrDefault(1), args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 0);
            return 0;
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    private static void MeasureAll()
    {
        TellHead();
        var loudness = new SortedDictionary<string, List<double>>(StringComparer.Ordinal);
        foreach (var file in ContentFolder.Files)
        {
            if (!file.Path.StartsWith(Folder, StringComparison.Ordinal) || file.Path == SoundBook.Path || Assets.Load<AudioClip>(file.Path) is not { } clip)
                continue;
            using var tape = Play(clip, take: 0, out var report);
            string group = clip.Recipe is SoundRecipe sound ? sound.Group + (clip.IsLoop ? ", loops" : "") : "music";
            if (!loudness.TryGetValue(group, out var levels))
                loudness.Add(group, levels = []);
            levels.Add(report.Loudness);
        }
        foreach (var (group, levels) in loudness)
            Console.WriteLine($"{group,-40} {levels.Min(),14:0.0} to {levels.Max():0.0} LUFS");
    }

    private static void Show(AudioClip clip, string? file, int take)
    {
        TellHead();
        using var tape = Play(clip, take, out _);
        if (clip.Recipe is MusicRecipe piece)
            foreach (string line in MusicReport.Lines(piece))
                Console.WriteLine(line);
        if (file is not null)
            WaveFile.Write(file, tape.Interleave(), 2, Mixer.Rate);
    }

    private static void TellHead() => Console.WriteLine($"{"sound",-40} {SoundReport.Head}  made in");

    private static Tape Play(AudioClip clip, int take, out SoundReport report)
    {
        var recipe = clip.Recipe ?? throw new ArgumentException($"{clip} is no written sound.");
        var clock = Stopwatch.StartNew();
        var tape = recipe.Master(SoundBook.Current, clip.Name, take);
        var time = clock.Elapsed;
        report = SoundReport.Of(tape);
        Console.WriteLine($"{clip.Name,-40} {report} {time.TotalMilliseconds,5:0} ms");
        return tape;
    }

    /// <summary>By its path, or by its name alone.</summary>
    private static AudioClip Find(string name)
    {
        string? path = ContentFolder.Files.FirstOrDefault(file => file.Name == name && file.Path.StartsWith(Folder, StringComparison.Ordinal))?.Path;
        return Assets.Load<AudioClip>(path ?? name)
            ?? throw new ArgumentException(path is null ? $"There is no sound '{name}' below {Folder}." : $"'{path}' is no sound yet: mend its file.");
    }
}
