namespace Modules.Advertising;

/// <summary>Counts down as long as its owner ticks it.</summary>
public sealed class SimpleTimer
{
    private Action? callback;

    /// <inheritdoc cref="ResetTimer"/>
    public SimpleTimer(float duration, Action? callback) => ResetTimer(duration, callback);

    public float RemainingTime { get; private set; }

    /// <param name="callback">Called once, when the time is over; at once where there is none.</param>
    public void ResetTimer(float duration, Action? callback)
    {
        (RemainingTime, this.callback) = (Math.Max(0, duration), callback);
        if (RemainingTime == 0)
            callback?.Invoke();
    }

    public void CustomUpdate(float delta)
    {
        if (RemainingTime <= 0)
            return;
        RemainingTime = Math.Max(0, RemainingTime - delta);
        if (RemainingTime == 0)
            callback?.Invoke();
    }
}
