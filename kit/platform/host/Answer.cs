namespace Modules.General;

/// <summary>
/// What somebody waits for that may never come: the first answer counts, and after two seconds what is known is the answer.
/// The start of the game waits for nothing but the player without one of these.
/// </summary>
public sealed class Answer<T>
{
    private Action<T>? callback;

    /// <param name="callback">Called once: on the thread that answers, or on the main one when the time is over.</param>
    /// <param name="otherwise">The answer of last resort.</param>
    public Answer(Action<T> callback, T otherwise)
    {
        this.callback = callback;
        Scheduler.Instance.CallMethodWithDelay(this, () => Give(otherwise), Answer.Limit, unscaled: true);
    }

    /// <summary>A second answer is dropped.</summary>
    public void Give(T value) => Interlocked.Exchange(ref callback, null)?.Invoke(value);
}

public static class Answer
{
    /// <summary>Seconds that anything outside may take.</summary>
    public const float Limit = 2;

    /// <summary>The same for awaited work. One that fails has no answer either.</summary>
    public static Task<T> To<T>(Task<T> work, T otherwise)
    {
        if (work.IsCompletedSuccessfully)
            return work;
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        var answer = new Answer<T>(result.SetResult, otherwise);
        work.ContinueWith(done => answer.Give(done.IsCompletedSuccessfully ? done.Result : otherwise), TaskScheduler.Default);
        return result.Task;
    }
}
