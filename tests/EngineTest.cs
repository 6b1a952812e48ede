namespace Tests;

/// <summary>
/// A test that runs the engine: it leaves a fresh one to the next, and the test's own hand moves the clock.
/// An error in the log fails the test, unless the test asks for it with <see cref="TakeErrors"/>.
/// </summary>
public abstract class EngineTest : IDisposable
{
    private readonly List<string> errors = [];

    protected EngineTest()
    {
        // No reset here: things that the test's fields hold are alive already.
        MainThread.Claim();
        Log.Output = TextWriter.Null;
        Log.Written += line =>
        {
            lock (errors)
                if (line.Severity == Severity.Error)
                    errors.Add(line.Text);
        };
    }

    /// <summary>One frame of the game.</summary>
    protected static void Frame(double seconds = 1 / 60.0) => FrameLoop.Run(seconds);

    protected static void Frames(int count, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < count; i++)
            Frame(seconds);
    }

    /// <summary>What the log complained of since the last call.</summary>
    protected IReadOnlyList<string> TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    /// <summary>Bytes that this thread allocates in a hundred frames, after enough of them for the code to settle.</summary>
    protected static long BytesInHundredFrames()
    {
        Frames(100);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public void Dispose()
    {
        CleanUp();
        Runtime.Reset();
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }

    /// <summary>What a test has to put away itself: files, threads.</summary>
    protected virtual void CleanUp() { }
}
