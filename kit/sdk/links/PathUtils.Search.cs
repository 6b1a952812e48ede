namespace Modules.General;

/// <summary>Finds files and folders of the game by the end of their path.</summary>
public static partial class PathUtils
{
    public enum PathPatternType
    {
        File = 1,
        Directory = 2,
    }

    /// <summary>The first file or folder whose path ends like the pattern; the empty text where there is none.</summary>
    public static string FindPathByPattern(string pattern, PathPatternType type)
    {
        string end = ValidatePathSeparators(pattern);
        if (end.Length == 0)
            return "";
        if (type is not (PathPatternType.File or PathPatternType.Directory))
        {
            CustomDebug.LogWarning("Unknown path pattern type!");
            return "";
        }
        string name = Path.GetFileName(end);
        string above = Path.GetDirectoryName(end) ?? "";
        var candidates =
            type == PathPatternType.File
                ? Directory.EnumerateFiles(Folders.ApplicationData, name, SearchOption.AllDirectories)
                : Directory.EnumerateDirectories(Folders.ApplicationData, name, SearchOption.AllDirectories);
        var found = candidates.Where(path => IsDirectoryInDirectoriesPattern(Path.GetDirectoryName(path)!, above)).Take(2).ToList();
        if (found.Count > 1)
            CustomDebug.LogWarning($"Found multiple paths with pattern: {pattern}. It may leads to inconsistent results!");
        return found.Count > 0 ? found[0] : "";
    }

    /// <summary>True where the folder and those above it have the names that the pattern ends with.</summary>
    public static bool IsDirectoryInDirectoriesPattern(string directory, string pattern)
    {
        string[] names = pattern.Split(PATH_SEPARATORS, StringSplitOptions.RemoveEmptyEntries);
        var folder = new DirectoryInfo(directory);
        for (int i = names.Length - 1; i >= 0; i--)
        {
            if (folder?.Name != names[i])
                return false;
            folder = folder.Parent;
        }
        return true;
    }
}
