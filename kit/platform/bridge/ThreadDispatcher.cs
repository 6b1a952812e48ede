using Modules.Corvex.Java;

namespace Modules.General;

/// <summary>Remembers the main thread, and lets other threads call the native side.</summary>
public sealed class ThreadDispatcher : Component
{
    private static ThreadDispatcher? instance;

    /// <summary>How many calls this thread is inside of: only the outermost one attaches it.</summary>
    [ThreadStatic]
    private static int depth;

    private Thread? mainThread;

    static ThreadDispatcher() => Runtime.AlsoReset(static () => instance = null);

    public static void Initialize()
    {
        if (instance.Exists())
            return;
        var owner = new SceneObject(nameof(ThreadDispatcher));
        owner.SurviveSceneChanges();
        instance = owner.Add<ThreadDispatcher>();
    }

    /// <summary>Before the start every thread counts as the main one.</summary>
    public static bool IsMainThread(Thread currentThread) => !instance.Exists() || instance.mainThread is not { } main || main == currentThread;

    /// <summary>Runs the call here and now, and tells the native side of this thread for as long as it lasts.</summary>
    public static void CheckThreadAttach(Action callback)
    {
        if (IsMainThread(Thread.CurrentThread) || JavaRuntime.Current is not { } runtime)
        {
            callback();
            return;
        }
        if (depth++ == 0)
            runtime.AttachCurrentThread();
        try
        {
            callback();
        }
        finally
        {
            if (--depth == 0)
                runtime.DetachCurrentThread();
        }
    }

    protected override void Created() => mainThread = Thread.CurrentThread;
}
