namespace Engine;

/// <summary>
/// Keeps two runs of the game from writing the same saved progress. The first one locks a file, which the system frees however the run ends;
/// a second one finds it locked, and calls the first.
/// </summary>
public sealed class OnlyRun : IDisposable
{
    private const string Lock = "playing.lock";
    private const string Call = "playing.call";

    private readonly FileStream? held;
    private readonly FileSystemWatcher? calls;

    private OnlyRun(FileStream? held, FileSystemWatcher? calls) => (this.held, this.calls) = (held, calls);

    /// <summary>Null where the player's folder is in use: its game was called then.</summary>
    /// <param name="called">Another run has begun and ended. Comes on any thread.</param>
    public static OnlyRun? TryBegin(Action called)
    {
        string folder = Folders.PersistentData;
        string file = Path.Combine(folder, Lock);
        FileStream? held = null;
        try
        {
            Directory.CreateDirectory(folder);
            held = Hold(file);
            var calls = new FileSystemWatcher(folder, Call) { NotifyFilter = NotifyFilters.FileName | NotifyFilters.LastWrite };
            calls.Created += (_, _) => called();
            calls.Changed += (_, _) => called();
            calls.EnableRaisingEvents = true;
            return new OnlyRun(held, calls);
        }
        catch (IOException) when (held is null && File.Exists(file))
        {
            CallFirst(folder);
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nothing can be stored there, so nothing can be taken back; or nobody can be called, which is no reason not to play.
            return new OnlyRun(held, null);
        }
    }

    public void Dispose()
    {
        calls?.Dispose();
        held?.Dispose();
    }

    private static FileStream Hold(string file)
    {
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            // A disk that nobody can write refuses it, too, though nobody plays.
            return new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
        }
    }

    private static void CallFirst(string folder)
    {
        try
        {
            File.WriteAllText(Path.Combine(folder, Call), $"{Environment.ProcessId}");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Somebody else calls it at this very moment.
        }
    }
}
