namespace Engine;

/// <summary>
/// Whose turn it is to read content. One thread reads at a time; one that reads beside the game makes way between two files,
/// so that no frame waits for a whole town.
/// </summary>
internal static class Turn
{
    private static readonly object gate = new();

    /// <summary>Held by the one that reads beside the game: the others come after it.</summary>
    private static readonly object beside = new();

    /// <summary>The game waits for its turn, or for a file that is being read beside it.</summary>
    private static int wanted;
    private static int gameDepth;
    private static int besideDepth;

    /// <summary>Disposing it ends the turn. It may be taken again inside.</summary>
    public static Entry Take()
    {
        if (MainThread.IsCurrent)
        {
            Interlocked.Increment(ref wanted);
            Monitor.Enter(gate);
            Interlocked.Decrement(ref wanted);
            gameDepth++;
            return new Entry(ofGame: true);
        }
        Monitor.Enter(beside);
        Monitor.Enter(gate);
        if (besideDepth > 0)
            MakeWay();
        // Whatever the game is in the middle of would look finished.
        while (besideDepth == 0 && (Volatile.Read(ref wanted) > 0 || gameDepth > 0))
            Monitor.Wait(gate);
        besideDepth++;
        return new Entry(ofGame: false);
    }

    /// <summary>With nobody else in the middle of anything.</summary>
    public static Entry TakeAlone()
    {
        var entry = Take();
        if (MainThread.IsCurrent)
            WaitWhile(static _ => besideDepth > 0, 0);
        return entry;
    }

    /// <summary>Within a turn of the game: lets the other go on until this is no longer so.</summary>
    public static void WaitWhile<T>(Func<T, bool> condition, T about)
    {
        Interlocked.Increment(ref wanted);
        while (condition(about))
            LetOthers();
        Interlocked.Decrement(ref wanted);
    }

    private static void MakeWay()
    {
        if (Volatile.Read(ref wanted) > 0)
            LetOthers();
    }

    private static void LetOthers()
    {
        Monitor.PulseAll(gate);
        Monitor.Wait(gate);
    }

    public readonly ref struct Entry(bool ofGame)
    {
        public void Dispose()
        {
            if ((ofGame ? --gameDepth : --besideDepth) == 0)
                Monitor.PulseAll(gate);
            Monitor.Exit(gate);
            if (!ofGame)
                Monitor.Exit(beside);
        }
    }
}
