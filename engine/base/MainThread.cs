namespace Engine;

/// <summary>
/// The thread that runs the game. Awaited work resumes here, and any thread can post to it;
/// what was posted runs at the beginning of the next frame, in order.
/// </summary>
public static class MainThread
{
    private static readonly Lock gate = new();
    private static readonly Context context = new();
    private static List<(SendOrPostCallback Call, object? State)> posted = [];
    private static List<(SendOrPostCallback Call, object? State)> running = [];
    private static SynchronizationContext? before;
    private static int id = Environment.CurrentManagedThreadId;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public static void Post(Action action) => context.Post(static call => ((Action)call!)(), action);

    /// <summary>Makes the calling thread the main one. Call it before the first await.</summary>
    public static void Claim()
    {
        id = Environment.CurrentManagedThreadId;
        if (SynchronizationContext.Current != context)
            before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(context);
    }

    /// <summary>Runs what was posted until now; what these calls post waits for the next time.</summary>
    public static void RunPosted()
    {
        lock (gate)
            (posted, running) = (running, posted);
        foreach (var (call, state) in running)
        {
            try
            {
                call(state);
            }
            catch (Exception fault)
            {
                Log.Exception(fault);
            }
        }
        running.Clear();
    }

    /// <summary>Gives the thread back: whoever used it before may await something, too.</summary>
    internal static void Reset()
    {
        lock (gate)
            posted.Clear();
        id = Environment.CurrentManagedThreadId;
        if (SynchronizationContext.Current == context)
            SynchronizationContext.SetSynchronizationContext(before);
    }

    private sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state)
        {
            lock (gate)
                posted.Add((d, state));
        }

        /// <summary>Blocks the caller until the main thread has run it; on the main thread it runs at once.</summary>
        public override void Send(SendOrPostCallback d, object? state)
        {
            if (IsCurrent)
            {
                d(state);
                return;
            }
            using var done = new ManualResetEventSlim();
            Exception? fault = null;
            Post(
                _ =>
                {
                    try
                    {
                        d(state);
                    }
                    catch (Exception thrown)
                    {
                        fault = thrown;
                    }
                    done.Set();
                },
                null
            );
            done.Wait();
            if (fault is not null)
                throw new InvalidOperationException("A call that was sent to the main thread failed.", fault);
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
