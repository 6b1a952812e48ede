using Modules.General;

namespace Modules.Advertising;

/// <summary>How long nobody has touched anything.</summary>
public sealed class InactivityTimer : SingletonComponent<InactivityTimer>
{
    /// <summary>In each frame in which the time grew.</summary>
    public event Action? OnUpdateInactivityTimer;

    /// <summary>While it answers no, the time stands still.</summary>
    public Func<bool>? UpdateTimerCondition { get; set; }

    public float InactivityTime { get; private set; }

    public void ResetInactivityTimer() => InactivityTime = 0;

    protected override void Update()
    {
        if (Pointer.IsHeld)
        {
            ResetInactivityTimer();
            return;
        }
        if (UpdateTimerCondition?.Invoke() == false)
            return;
        InactivityTime += Time.Frame;
        OnUpdateInactivityTimer.Raise();
    }
}
