namespace Modules.Builder;

/// <summary>The story of something new in the town: its steps follow one another, and it is told once.</summary>
public sealed class BuilderSequence
{
    private readonly List<BuilderSequenceStepBase> steps = [];
    private int stepIndex;
    private bool hasRunStarted;

    /// <exception cref="InvalidOperationException">It has begun.</exception>
    public void AddStep(BuilderSequenceStepBase step)
    {
        AssertNotRunning();
        steps.Add(step);
    }

    public void AddStep(Action action) => AddStep(new ActionSequenceStep(action));

    public void Run()
    {
        AssertNotRunning();
        hasRunStarted = true;
        RunStep();
    }

    public void Dispose()
    {
        foreach (var step in steps)
        {
            step.Completed -= GoOn;
            step.Dispose();
        }
    }

    public void AssertNotRunning()
    {
        if (hasRunStarted)
            throw new InvalidOperationException("This sequence has begun: make another one.");
    }

    private void RunStep()
    {
        var step = steps[stepIndex];
        step.Completed += GoOn;
        step.Run();
    }

    private void GoOn(BuilderSequenceStepBase step)
    {
        step.Completed -= GoOn;
        if (++stepIndex < steps.Count)
            RunStep();
    }
}
