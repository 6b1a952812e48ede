namespace Modules.General;

/// <summary>Paths of assets and of streamed files.</summary>
public static partial class PathUtils
{
    private static readonly char[] PATH_SEPARATORS = ['/', '\\'];

    public static string AppendPathComponent(string str, string component) => Path.Combine(str, component);

    public static string AppendPathExtension(string str, string extension) => $"{str}.{extension}";

    public static string AppendWwwFilePrefix(string str) => WithPrefix(str, "file://");

    public static string AppendWwwJarPrefix(string str) => WithPrefix(str, "jar:");

    /// <summary>Empty where the path has no extension.</summary>
    public static string RemovePathExtension(string str) => BeforeLast(str, '.');

    /// <summary>Empty where the path has only one component.</summary>
    public static string RemoveLastPathComponent(string str) => BeforeLast(str, Path.DirectorySeparatorChar);

    public static string GetDataRoot() => Folders.StreamedFiles;

    public static string GetStreamingAssetsFile(string fileName, string? extension = null)
    {
        string path = AppendPathComponent(GetDataRoot(), fileName);
        return extension.IsNullOrEmpty() ? path : AppendPathExtension(path, extension);
    }

    public static string GetStreamingAssetsCsv(string fileName) => GetStreamingAssetsFile(fileName, "csv");

    public static string GetStreamingAssetsPng(string fileName) => GetStreamingAssetsFile(fileName, "png");

    public static string GetStreamingAssetsCaf(string fileName) => GetStreamingAssetsFile(fileName, "caf");

    public static string ShellString(string str) => $"\"{str}\"";

    /// <summary>The separators of this system, and never two in a row.</summary>
    public static string ValidatePathSeparators(string str) =>
        string.Join(Path.DirectorySeparatorChar, str.Split(PATH_SEPARATORS, StringSplitOptions.RemoveEmptyEntries));

    /// <summary>What follows a folder in a path; nothing where the path does not lead through it.</summary>
    internal static string? After(string path, string folder) =>
        path.IndexOf(folder, StringComparison.Ordinal) is >= 0 and int place ? path[(place + folder.Length)..] : null;

    private static string WithPrefix(string str, string prefix) => str.Contains(prefix, StringComparison.Ordinal) ? str : prefix + str;

    /// <summary>A mark at the very end does not count, and there must be something before it.</summary>
    private static string BeforeLast(string str, char mark) =>
        str.Length > 1 && str.LastIndexOf(mark, str.Length - 2) is > 0 and int place ? str[..place] : "";
}
