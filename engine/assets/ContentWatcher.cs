namespace Engine;

/// <summary>Hears from the system which content files have changed, and tells the main thread.</summary>
internal sealed class ContentWatcher : IDisposable
{
    /// <summary>Editors write a file in several steps.</summary>
    private const int RestMilliseconds = 100;

    private readonly Lock gate = new();
    private readonly HashSet<string> changed = [];
    private readonly FileSystemWatcher files = new(ContentFolder.Root) { IncludeSubdirectories = true };
    private readonly Timer rest;

    public ContentWatcher(Action<IEnumerable<string>> tell)
    {
        rest = new Timer(_ => MainThread.Post(() => tell(TakeChanged())));
        files.Changed += (_, change) => Note(change.FullPath);
        files.Created += (_, change) => Note(change.FullPath);
        files.Deleted += (_, change) => Note(change.FullPath);
        files.Renamed += (_, change) =>
        {
            Note(change.OldFullPath);
            Note(change.FullPath);
        };
        files.EnableRaisingEvents = true;
    }

    public void Dispose()
    {
        files.Dispose();
        rest.Dispose();
    }

    private void Note(string file)
    {
        lock (gate)
            changed.Add(file);
        rest.Change(RestMilliseconds, Timeout.Infinite);
    }

    private List<string> TakeChanged()
    {
        lock (gate)
        {
            List<string> taken = [.. changed];
            changed.Clear();
            return taken;
        }
    }
}
