using System.Runtime.CompilerServices;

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
        MainThread.Own();
        // A release build tells as much as any other here.
        Application.IsDevelopment = true;
        // What fails once fails again.
        Chance.Seed(1);
        Folders.PersistentData = Path.Combine(Path.GetTempPath(), "skarnel-tests", Path.GetRandomFileName());
        // Known from the first: after a reset the engine would answer with the player's own folder, and this one is deleted at the end.
        Folder = Folders.PersistentData;
        Log.Output = TextWriter.Null;
        Log.Written += line =>
        {
            lock (errors)
                if (line.Severity == Severity.Error)
                    errors.Add(line.Text);
        };
    }

    /// <summary>What the game stores during this test, and nobody else's.</summary>
    protected string Folder { get; }

    /// <summary>One frame of the game.</summary>
    protected static void Frame(double seconds = 1 / 60.0) => FrameLoop.Run(seconds);

    protected static void Frames(int count, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < count; i++)
            Frame(seconds);
    }

    /// <summary>
    /// Starts awaited work and runs frames until it is done: its continuations come with the frames, so a test that awaits it itself would wait for ever.
    /// </summary>
    protected static void Finish(Func<Task> start)
    {
        var work = InGame(start);
        FramesUntil(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <summary>Runs frames until something has come that takes real time: a file, an answer, another thread.</summary>
    /// <param name="seconds">Of one frame. Short ones where the game itself would not wait for long, and must.</param>
    protected static void FramesUntil(Func<bool> condition, double seconds = 1 / 60.0, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (int i = 0; !condition(); i++)
        {
            Assert.True(i < 10_000, $"It never comes: {what}");
            Frame(seconds);
            Thread.Sleep(i < 10 ? 0 : 1);
        }
    }

    /// <summary>Calls as the game does: what is awaited inside comes back with the frames.</summary>
    protected static T InGame<T>(Func<T> call)
    {
        var before = MainThread.Enter();
        try
        {
            return call();
        }
        finally
        {
            MainThread.Leave(before);
        }
    }

    /// <summary>What the log complained of since the last call.</summary>
    protected IReadOnlyList<string> TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    /// <summary>Bytes that a hundred frames allocate once the game runs smoothly.</summary>
    protected static long BytesInHundredFrames() => BytesInHundred(static () => Frame());

    /// <summary>The same for anything else that is done again and again.</summary>
    internal static long BytesInHundred(Action turn)
    {
        long least = long.MaxValue;
        for (int tries = 0; tries < 30 && least > 0; tries++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 100; i++)
                turn();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
            // Fresh code allocates until the runtime has optimised it, which it does beside us.
            if (least > 0)
                Thread.Sleep(20);
        }
        return least;
    }

    public void Dispose()
    {
        CleanUp();
        string stored = Folder;
        Runtime.Reset();
        // The next test's fields are filled before its constructor runs. Nothing may fail by chance.
        Chance.Seed(1);
        if (Directory.Exists(stored))
            Directory.Delete(stored, recursive: true);
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }

    /// <summary>What a test has to put away itself: files, threads.</summary>
    protected virtual void CleanUp() { }
}
