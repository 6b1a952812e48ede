namespace Engine;

/// <summary>
/// Makes recordings in the background, on threads that step back behind the game. What somebody waits for comes first.
/// </summary>
internal static class Studio
{
    /// <summary>So a click need not wait for pieces of music: one may be made that is wanted now, and one for later.</summary>
    private const int MostThreads = 3;

    private static readonly Lock gate = new();
    private static readonly LinkedList<Recording> wanted = [];
    private static int threads;

    /// <summary>Nobody waits for a recording: there is time for one that is wanted later.</summary>
    public static bool IsIdle
    {
        get
        {
            lock (gate)
                return threads == 0;
        }
    }

    /// <summary>Has a recording made unless it is made already or in the making.</summary>
    public static void Add(Recording recording, bool isUrgent = false)
    {
        lock (gate)
        {
            // One that waits in the line may move up; one that is being made has left it.
            if (recording.WasAsked && !(isUrgent && wanted.Remove(recording)))
                return;
            recording.WasAsked = true;
            if (isUrgent)
                wanted.AddFirst(recording);
            else
                wanted.AddLast(recording);
            if (threads == MostThreads)
                return;
            threads++;
        }
        // Whoever starts a thread waits until it runs, and on a busy machine that is no matter of a moment for one that steps back.
        ThreadPool.QueueUserWorkItem(static _ => new Thread(Work) { IsBackground = true, Name = "Sound studio", Priority = ThreadPriority.BelowNormal }.Start());
    }

    public static void Reset()
    {
        lock (gate)
        {
            foreach (var recording in wanted)
                recording.WasAsked = false;
            wanted.Clear();
        }
    }

    private static void Work()
    {
        while (Next() is { } recording)
            recording.Make();
    }

    private static Recording? Next()
    {
        lock (gate)
        {
            if (wanted.First is not { } first)
            {
                threads--;
                return null;
            }
            wanted.RemoveFirst();
            return first.Value;
        }
    }
}
