namespace Engine;

/// <summary>Where files of the player and of the program lie.</summary>
public static class Folders
{
    private const string Setting = "SKARNEL_DATA";

    private static string? root;

    /// <summary>What must survive: preferences, saved games. Tests and tools set their own.</summary>
    public static string PersistentData
    {
        get => root ??= Environment.GetEnvironmentVariable(Setting) is { Length: > 0 } chosen ? Path.GetFullPath(chosen) : OfPlayer();
        set => root = Path.GetFullPath(value);
    }

    /// <summary>What may be lost at any time.</summary>
    public static string TemporaryCache => Path.Combine(PersistentData, "cache");

    /// <summary>Files that are read as they are, not as assets.</summary>
    public static string StreamedFiles => Path.Combine(ApplicationData, ContentFolder.Streamed);

    /// <summary>The program's own content.</summary>
    public static string ApplicationData => ContentFolder.Root;

    internal static void Reset() => root = null;

    private static string OfPlayer() =>
        Path.Combine(
            // Whoever writes makes the folder: where that fails, the game still plays.
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            Application.ProductName
        );
}
