using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// What the player's game remembers, by text keys: whole numbers, numbers and texts. A write is seen by the next read.
/// It saves itself some seconds after a change and whenever the player turns away, so a crash costs seconds at most.
/// </summary>
public static class Preferences
{
    private const double SecondsUntilSaved = 3;

    private static readonly Lock gate = new();
    private static PreferencesFile? file;
    private static Dictionary<string, object>? values;
    private static double changedAt = double.PositiveInfinity;
    private static Task saving = Task.CompletedTask;

    /// <summary>Copied, and not yet on its way to the disk. A newer state takes its place.</summary>
    private static Dictionary<string, object>? waiting;
    private static bool isFailing;

    /// <summary>What is being written beside the game.</summary>
    internal static Task Saving => saving;

    private static Dictionary<string, object> Values => values ??= (file ??= new PreferencesFile(Folders.PersistentData)).Read();

    /// <summary>Nothing can be saved, for whatever reason. Heard once, until a save has succeeded again; another try is made every few seconds.</summary>
    public static event Action? SavingFailed;

    /// <summary>The default where nothing is stored, or something of another kind.</summary>
    public static int GetInt(string key, int byDefault = 0) => Get(key, byDefault);

    public static float GetFloat(string key, float byDefault = 0) => Get(key, byDefault);

    [return: NotNullIfNotNull(nameof(byDefault))]
    public static string? GetText(string key, string? byDefault = "") => Get(key, byDefault);

    public static void Set(string key, int value) => Put(key, value);

    public static void Set(string key, float value) => Put(key, value);

    public static void Set(string key, string value) => Put(key, value);

    public static bool Has(string key)
    {
        lock (gate)
            return Values.ContainsKey(key);
    }

    public static void Delete(string key)
    {
        lock (gate)
            if (Values.Remove(key))
                NoteChange();
    }

    public static void DeleteAll()
    {
        lock (gate)
        {
            Values.Clear();
            NoteChange();
        }
    }

    /// <summary>Of what is deleted from now on, nothing stays on the disk: no earlier state, and none that was set aside as damaged.</summary>
    public static void KeepNoCopies()
    {
        lock (gate)
        {
            _ = Values;
            file!.KeepsCopies = false;
        }
    }

    /// <summary>Writes everything now. When this returns, it is on the disk.</summary>
    public static bool Save()
    {
        saving.Wait();
        return Write(CopyValues());
    }

    /// <summary>For what must not be lost, like money: all that has changed by the end of this frame is written then, and nothing waits for the disk.</summary>
    public static void SaveSoon()
    {
        lock (gate)
            changedAt = double.NegativeInfinity;
    }

    /// <summary>
    /// At the end of a frame: changes that are old enough are written beside the game, which does not wait for the disk.
    /// The values are copied here, where no purchase is half done.
    /// </summary>
    internal static void Run()
    {
        if (Time.UnscaledNow - changedAt < SecondsUntilSaved)
            return;
        Interlocked.Exchange(ref waiting, CopyValues());
        // A slow disk may still write the state before this one.
        saving = saving.ContinueWith(static _ => WriteWaiting(), TaskScheduler.Default);
    }

    /// <summary>The player looks elsewhere, and may still see the game: whatever is not written yet is on its way by the end of this frame.</summary>
    internal static void SaveChangesSoon()
    {
        if (!double.IsPositiveInfinity(changedAt))
            SaveSoon();
    }

    /// <summary>The player puts the game away or ends it: whatever is not written yet is written.</summary>
    internal static void SaveChanges()
    {
        if (!double.IsPositiveInfinity(changedAt) || !saving.IsCompleted)
            Save();
    }

    internal static void Reset()
    {
        SaveChanges();
        lock (gate)
            (file, values, changedAt, isFailing) = (null, null, double.PositiveInfinity, false);
        SavingFailed = null;
    }

    private static T Get<T>(string key, T byDefault)
    {
        lock (gate)
            return Values.TryGetValue(key, out var value) && value is T found ? found : byDefault;
    }

    private static void Put(string key, object value)
    {
        lock (gate)
        {
            if (Values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            Values[key] = value;
            NoteChange();
        }
    }

    private static void NoteChange()
    {
        // From the first change on: a game that writes all the time is saved all the same.
        if (double.IsPositiveInfinity(changedAt))
            changedAt = Time.UnscaledNow;
    }

    private static Dictionary<string, object> CopyValues()
    {
        lock (gate)
        {
            changedAt = double.PositiveInfinity;
            return new Dictionary<string, object>(Values);
        }
    }

    private static void WriteWaiting()
    {
        if (Interlocked.Exchange(ref waiting, null) is { } state)
            Write(state);
    }

    private static bool Write(Dictionary<string, object> state)
    {
        bool isWritten = file!.Write(PreferencesFile.Format(state));
        lock (gate)
        {
            if (!isWritten)
                NoteChange();
            if (!isWritten && !isFailing)
                MainThread.Post(static () => SavingFailed.Raise());
            isFailing = !isWritten;
        }
        return isWritten;
    }
}
