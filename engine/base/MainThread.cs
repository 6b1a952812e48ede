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
    private static int id = Environment.CurrentManagedThreadId;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public static void Post(Action action) => context.Post(static call => ((Action)call!)(), action);

    /// <summary>Makes the calling thread the main one for good. The program calls it before its first await.</summary>
    public static void Claim()
    {
        Own();
        SynchronizationContext.SetSynchronizationContext(context);
    }

    /// <summary>From here to <see cref="Leave"/> awaited work comes back to the frames; then the thread is its owner's again, as tests need it.</summary>
    internal static SynchronizationContext? Enter()
    {
        var before = SynchronizationContext.Current;
        Claim();
        return before;
    }

    internal static void Leave(SynchronizationContext? before) => SynchronizationContext.SetSynchronizationContext(before);

    internal static void Own() => id = Environment.CurrentManagedThreadId;

    /// <summary>Runs what was posted until now; what these calls post waits for the next time.</summary>
    public static void RunPosted()
    {
        // Others put contexts of their own on this thread, such as a test framework: what begins in a frame goes on in one.
        SynchronizationContext.SetSynchronizationContext(context);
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

    internal static void Reset()
    {
        lock (gate)
            posted.Clear();
        Own();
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
