namespace Engine;

/// <summary>Where the authored files are: beside the program, or above it in the source tree, or where SKARNEL_CONTENT says.</summary>
public static class ContentFolder
{
    /// <summary>Files of this folder are read as they are and never become assets.</summary>
    public const string Streamed = "Streamed";

    private const string Variable = "SKARNEL_CONTENT";
    private const string FolderName = "content";

    // Other threads load content, too: a list of files must not outlive its folder.
    private static readonly Lock gate = new();
    private static string? root;
    private static Dictionary<string, List<AssetFile>>? files;

    /// <summary>Tests point it to a folder of their own.</summary>
    public static string Root
    {
        get => root ??= FindRoot();
        set
        {
            lock (gate)
                (root, files) = (value, null);
        }
    }

    /// <summary>All files that may become assets, in order of their paths.</summary>
    internal static IEnumerable<AssetFile> Files => Index.Values.SelectMany(static files => files).OrderBy(static file => file.ToString(), StringComparer.Ordinal);

    private static Dictionary<string, List<AssetFile>> Index
    {
        get
        {
            lock (gate)
                return files ??= ListFiles();
        }
    }

    /// <summary>The files with a resource path. Upper and lower case count on every system, or the game would break on the next one.</summary>
    internal static IReadOnlyList<AssetFile> Find(string path) => Index.TryGetValue(path, out var found) ? found : [];

    /// <summary>Resource paths in the same folder, or those with the same name elsewhere: what a misspelt path may have meant.</summary>
    internal static IEnumerable<string> PathsNear(string path)
    {
        int cut = path.LastIndexOf('/');
        return Index.Keys.Where(known => known.StartsWith(path[..(cut + 1)], StringComparison.Ordinal) || known.EndsWith('/' + path[(cut + 1)..], StringComparison.Ordinal));
    }

    internal static void Refresh()
    {
        lock (gate)
            files = null;
    }

    internal static void Reset()
    {
        lock (gate)
            (root, files) = (null, null);
    }

    private static Dictionary<string, List<AssetFile>> ListFiles()
    {
        var found = new Dictionary<string, List<AssetFile>>(StringComparer.Ordinal);
        var families = new List<AssetFile>();
        if (!Directory.Exists(Root))
            return found;
        foreach (string file in Directory.EnumerateFiles(Root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string path = Path.ChangeExtension(Path.GetRelativePath(Root, file), null).Replace(Path.DirectorySeparatorChar, '/');
            if (path.StartsWith(Streamed + "/", StringComparison.Ordinal) || Path.GetFileName(file).StartsWith('.'))
                continue;
            var one = new AssetFile(path, file);
            if (FileFamily.MembersOf(one).ToList() is { Count: > 0 } members)
                families.AddRange(members);
            else if (found.TryGetValue(path, out var sameName))
                sameName.Add(one);
            else
                found.Add(path, [one]);
        }
        // A value with a file of its own does not need the one for all.
        foreach (var member in families)
            found.TryAdd(member.Path, [member]);
        return found;
    }

    private static string FindRoot()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } given)
            return Path.GetFullPath(given);
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Directory.Exists(Path.Combine(at.FullName, FolderName)))
                return Path.Combine(at.FullName, FolderName);
        string beside = Path.Combine(AppContext.BaseDirectory, FolderName);
        Log.Error($"There is no folder '{FolderName}' beside the program or above it. Put it there, or name it in {Variable}.");
        return beside;
    }
}
