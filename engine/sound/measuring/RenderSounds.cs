using System.Diagnostics;
using System.Globalization;
using Engine.Synthesis;

namespace Engine;

/// <summary>The command that lets people see, measure and keep sounds as files.</summary>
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
                MeasureAll(ContentFolder.Files.Where(static file => file.Path.StartsWith(Folder, StringComparison.Ordinal) && file.Path != SoundBook.Path));
            else
                Measure(Find(args[0]), args.ElementAtOrDefault(1), args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 0);
            return 0;
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
    }

    private static void MeasureAll(IEnumerable<AssetFile> files)
    {
        Console.WriteLine($"{"sound",-40} {SoundReport.Head}  made in");
        foreach (var file in files)
            if (Assets.Load<AudioClip>(file.Path) is { } clip)
                Measure(clip, null, 0, isOneOfMany: true);
    }

    private static void Measure(AudioClip clip, string? file, int take, bool isOneOfMany = false)
    {
        if (clip.Recipe is not { } recipe)
            throw new ArgumentException($"{clip} is no written sound.");
        var clock = Stopwatch.StartNew();
        using var tape = recipe.Master(clip.Name, take);
        var time = clock.Elapsed;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{clip.Name,-40} {SoundReport.Of(tape)} {time.TotalMilliseconds,5:0} ms"));
        if (!isOneOfMany && recipe is MusicRecipe piece)
            foreach (string line in MusicReport.Lines(piece))
                Console.WriteLine(line);
        if (file is not null)
            WaveFile.Write(file, tape.Interleave(), 2, Mixer.Rate);
    }

    /// <summary>By its path, or by its name alone.</summary>
    private static AudioClip Find(string name)
    {
        string path = ContentFolder.Files.FirstOrDefault(file => file.Name == name && file.Path.StartsWith(Folder, StringComparison.Ordinal))?.Path ?? name;
        return Assets.Load<AudioClip>(path) ?? throw new ArgumentException($"There is no sound '{name}' below {Folder}.");
    }
}
