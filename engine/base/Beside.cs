namespace Engine;

/// <summary>Background work that ends by itself, such as reading files. The game does not wait for it, but looks later whether it is done.</summary>
public static class Beside
{
    private static readonly object gate = new();
    private static int running;

    public static Task<T> Run<T>(Func<T> work)
    {
        // Whoever awaits it has heard of its end before it counts as over.
        var done = new TaskCompletionSource<T>();
        lock (gate)
            running++;
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception fault)
            {
                done.SetException(fault);
            }
            lock (gate)
                if (--running == 0)
                    Monitor.PulseAll(gate);
        });
        return done.Task;
    }

    /// <summary>Waits until all of it is done. Where frames are played faster than time, the disk and other threads are always late: no frame passes for them.</summary>
    public static void CatchUp()
    {
        lock (gate)
            while (running > 0)
                Monitor.Wait(gate);
    }
}
