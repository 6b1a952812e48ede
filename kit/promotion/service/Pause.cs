using Modules.General;

namespace Modules.CrossPromo;

/// <summary>Waits on the game's clock: a game that rests in the background asks no server, and a test turns the hands itself.</summary>
internal static class Pause
{
    public static async Task For(float seconds, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var over = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var call = Scheduler.Instance.CallMethodWithDelay(over, () => over.TrySetResult(), seconds, unscaled: true);
        await using var _ = token.Register(() => over.TrySetCanceled(token));
        try
        {
            await over.Task;
        }
        finally
        {
            Scheduler.Instance.UnscheduleTask(call);
        }
    }

    /// <summary>A cancellation only shortens it.</summary>
    public static async Task Quietly(float seconds, CancellationToken token)
    {
        try
        {
            await For(seconds, token);
        }
        catch (OperationCanceledException) { }
    }
}
