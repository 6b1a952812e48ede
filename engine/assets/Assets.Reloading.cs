namespace Engine;

/// <summary>How content follows its files while the game runs.</summary>
public static partial class Assets
{
    private static ContentWatcher? watcher;

    /// <summary>Content was read again because its file, or one that it depends on, has changed. Gets its resource path, on the main thread.</summary>
    public static event Action<string>? Reloaded;

    /// <summary>Reads files again as soon as they change on the disk. For people who draw levels; a player's game never asks for it.</summary>
    public static void Watch() => watcher ??= new ContentWatcher(Reload);

    /// <summary>Reads changed files again, and all that was made with their help.</summary>
    internal static void Reload(IEnumerable<string> changedFiles)
    {
        var renewed = new List<string>();
        using (Turn.TakeAlone())
        {
            ready.Clear();
            ContentFolder.Refresh();
            // What was broken may have missed just these files.
            var stale = new HashSet<string>(loaded.Where(static one => one.Value.IsBroken).Select(static one => one.Key));
            var changed = new Queue<string>(changedFiles);
            while (changed.TryDequeue(out string? file))
            {
                if (loaded.ContainsKey(file) && !stale.Add(file))
                    continue;
                foreach (var (user, made) in loaded)
                    if (made.Uses(file) && !stale.Contains(user))
                        changed.Enqueue(user);
            }
            while (stale.Count > 0)
                Renew(stale.First(), stale, renewed);
        }
        foreach (string path in renewed)
            Reloaded.Raise(path);
    }

    /// <summary>First what a file is made of, then the file.</summary>
    private static void Renew(string file, HashSet<string> stale, List<string> renewed)
    {
        stale.Remove(file);
        var made = loaded[file];
        foreach (string part in stale.Where(made.Uses).ToList())
            if (stale.Contains(part))
                Renew(part, stale, renewed);
        if (!made.IsOnDisk)
            loaded.Remove(file);
        else if (made.Renew())
            renewed.Add(made.Path);
    }
}
