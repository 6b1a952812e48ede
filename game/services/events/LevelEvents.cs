using Modules.General;

namespace Kvor.Services;

/// <summary>The course of a level and its segments.</summary>
public sealed class LevelEvents
{
    public event Action? LevelStarted;
    /// <summary>A segment began, for the first time or anew.</summary>
    public event Action? SubLevelStarted;

    public event Action<CommonEvents.LevelResult>? SubLevelFinished;
    public event Action<CommonEvents.LevelResult>? LevelFinished;

    /// <summary>What was collected in the level waits no more: a mistake has taken it, or it was paid.</summary>
    public event Action? OnCollectedReset;

    public event Action? OnHoseConnected;

    /// <summary>The camera closes in on what was reached.</summary>
    public event Action<Vector3, float>? OnSegmentCompletedAnimationStarted;

    /// <summary>The words of a success have landed.</summary>
    public event Action? OnCheered;

    public event Action? OnSublevelReset;
    /// <summary>The camera shows an object first; the action runs when it is back.</summary>
    public event Action<Vector3, float, Action>? OnSegmentPrezoom;

    public void StartLevel() => LevelStarted.Raise();

    public void StartSubLevel() => SubLevelStarted.Raise();

    public void FinishSubLevel(CommonEvents.LevelResult result) => SubLevelFinished.Raise(result);

    public void FinishLevel(CommonEvents.LevelResult result) => LevelFinished.Raise(result);

    public void ResetCollected() => OnCollectedReset.Raise();

    public void ConnectHose() => OnHoseConnected.Raise();

    public void PlayCompleteSegmentAnimation(Vector3 targetPosition, float orthoSize) => OnSegmentCompletedAnimationStarted.Raise(targetPosition, orthoSize);

    public void Cheer() => OnCheered.Raise();

    public void ResetSublevel() => OnSublevelReset.Raise();

    public void PrezoomSegmentObject(Vector3 targetPosition, float orthoSize, Action completeAction) => OnSegmentPrezoom.Raise(targetPosition, orthoSize, completeAction);
}
