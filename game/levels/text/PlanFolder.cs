using System.IO;
using Quellan.Data;

namespace Quellan.Plans;

/// <summary>All plans of the game: those of levels in the order of play, then those that are in no level yet.</summary>
public static class PlanFolder
{
    private const string Folder = "Levels";

    /// <summary>Their resource paths. Each level has a folder of its own; what stands beside the folders are the levels.</summary>
    public static IEnumerable<string> Paths => Played.Concat(Written.Order(StringComparer.Ordinal)).Distinct();

    /// <summary>Without the two tables of levels and segments nothing can be said about any. Why they do not load stands in the log.</summary>
    public static bool HasLevels =>
        Assets.Load<LevelSegmentsData>("Data/LevelSegments/Data_LevelSegments") is not null && Assets.Load<LevelsData>("Data/Levels/Data_Levels") is not null;

    /// <summary>"Bathroom1/first-shower": a path without what all of them share.</summary>
    public static string NameOf(string path) => path[(Folder.Length + 1)..];

    public static string PathOf(string name) => $"{Folder}/{name}";

    public static bool IsPlayed(string path) => Played.Contains(path);

    private static IEnumerable<string> Played => DataHub.Instance.Segments.TemplatePaths.Values.Select(static info => info.path);

    private static IEnumerable<string> Written =>
        from folder in Directory.EnumerateDirectories(Path.Combine(ContentFolder.Root, Folder))
        from file in Directory.EnumerateFiles(folder, "*.yaml")
        select PathOf($"{Path.GetFileName(folder)}/{Path.GetFileNameWithoutExtension(file)}");
}
