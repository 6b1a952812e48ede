using System.Collections;

namespace Modules.General;

/// <summary>Waits for work beside the game, and calls when it is done. Work that is done already calls before the start returns.</summary>
public static class AsyncOperationExtension
{
    private static readonly List<Routine> allRoutines = [];
    private static AsyncOperationBehaviour? asyncOperationBehaviour;

    static AsyncOperationExtension() => Runtime.AlsoReset(allRoutines.Clear);

    /// <summary>Does one step a frame, whatever the steps answer.</summary>
    public static Routine StartRoutine(IEnumerator iterator, Action? finishCallback) => Start(RunTaskInner(iterator, finishCallback));

    public static Routine StartRoutine(Task task, Action? finishCallback) => Start(RunTaskAsyncInner(task, finishCallback));

    public static Routine StartRoutine(StreamedFile task, Action? finishCallback) => Start(RunTaskWwwInner(task, finishCallback));

    /// <summary>Stops only what was started here.</summary>
    public static void StopRoutine(Routine? handle)
    {
        if (handle is not null && allRoutines.Remove(handle))
            handle.Stop();
    }

    public static IEnumerator<Wait> RunTaskInner(IEnumerator task, Action? finishCallback)
    {
        while (task.MoveNext())
            yield return Wait.Frame;
        finishCallback?.Invoke();
    }

    public static IEnumerator<Wait> RunTaskAsyncInner(Task task, Action? finishCallback) => Until(() => task.IsCompleted, finishCallback);

    public static IEnumerator<Wait> RunTaskWwwInner(StreamedFile task, Action? finishCallback) => Until(() => task.IsDone, finishCallback);

    private static IEnumerator<Wait> Until(Func<bool> isDone, Action? finishCallback)
    {
        while (!isDone())
            yield return Wait.Frame;
        finishCallback?.Invoke();
    }

    private static Routine Start(IEnumerator<Wait> parts)
    {
        var routine = Host().Run(parts);
        allRoutines.RemoveAll(static one => !one.IsRunning);
        if (routine.IsRunning)
            allRoutines.Add(routine);
        return routine;
    }

    private static AsyncOperationBehaviour Host()
    {
        if (asyncOperationBehaviour.Exists())
            return asyncOperationBehaviour;
        var owner = new SceneObject(nameof(AsyncOperationBehaviour));
        owner.SurviveSceneChanges();
        return asyncOperationBehaviour = owner.Add<AsyncOperationBehaviour>();
    }
}

/// <summary>Carries the routines that belong to nobody.</summary>
public sealed class AsyncOperationBehaviour : Component;
