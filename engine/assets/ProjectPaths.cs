using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// Files as links name them: "Assets/Resources/Icons/coin.png" is the asset "Icons/coin", "Assets/StreamingAssets/a.ogg" a streamed file.
/// Stored identifiers lead to such paths through the file "guids" among the streamed files, a JSON map from text to text.
/// </summary>
public static class ProjectPaths
{
    public const string Resources = "Assets/Resources/";
    public const string Streamed = "Assets/StreamingAssets/";

    internal const string Identifiers = "guids";

    /// <summary>The project path of an asset, with its extension; null where there is none.</summary>
    public static string? Of(string resourcePath) =>
        ContentFolder.Find(resourcePath) is [var file, ..] ? Resources + file.Path + file.Extension : null;

    public static bool Exists(string projectPath)
    {
        if (projectPath.StartsWith(Streamed, StringComparison.Ordinal))
            return File.Exists(Path.Combine(Folders.StreamedFiles, projectPath[Streamed.Length..]));
        return projectPath.StartsWith(Resources, StringComparison.Ordinal)
            && ContentFolder.Find(Path.ChangeExtension(projectPath[Resources.Length..], null)).Any(file => file.Extension == Path.GetExtension(projectPath));
    }
}

/// <summary>Every stored identifier leads to a file.</summary>
internal sealed class IdentifierRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        string file = Path.Combine(Folders.StreamedFiles, ProjectPaths.Identifiers);
        if (!File.Exists(file))
            return [];
        var paths = JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(file)) ?? [];
        return paths
            .Where(static entry => !ProjectPaths.Exists(entry.Value))
            .Select(entry =>
                $"{file}: '{entry.Key}' leads to '{entry.Value}', which is no file. "
                + $"Write {ProjectPaths.Resources} or {ProjectPaths.Streamed}, its path and its extension."
            );
    }
}
