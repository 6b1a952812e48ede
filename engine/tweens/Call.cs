namespace Engine;

/// <summary>Something to do after a while; without an action, just the while.</summary>
internal sealed class Call(double seconds, Action? action) : Tween
{
    private int loopsDone;

    internal override double Length => seconds;

    internal override int LoopsDone => loopsDone;

    private protected override double NextMoment => (loopsDone + 1) * seconds;

    private protected override void RunMoment()
    {
        loopsDone++;
        if (loopsDone == LoopCount)
            Finish(action);
        else
            Act(action);
    }

    private protected override void Begin() => loopsDone = 0;

    private protected override void Jump(double time) => loopsDone = seconds > 0 ? (int)(time / seconds) : 0;
}
