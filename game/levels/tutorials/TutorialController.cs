using Quellan.Pipes;

/// <summary>Shows how a hose is plugged in, or mud wiped away.</summary>
public sealed class TutorialController : FingerTutorial
{
    /// <summary>Where it wipes mud away.</summary>
    [Authored] private Transform? fromPos;

    [Authored] private Transform? toPos;

    /// <returns>False where there is no hose to show.</returns>
    public bool TryPlayTutorial(List<Pipe> pipes, BaseConnector initialConnector) =>
        TutorialCalculator.TryCalculatePathPoints(pipes, initialConnector, out var start, out var end) && TryPlay(() => (start, end), "Drag\nto connect");

    public void PlayMudTutorial()
    {
        if (fromPos is null || toPos is null)
            return;
        TryPlay(() =>
        {
            TutorialCalculator.CountPoints(fromPos, toPos, out var start, out var end);
            return (start, end);
        });
    }
}
