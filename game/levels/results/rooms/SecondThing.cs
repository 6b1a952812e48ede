using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>Where a room has more than one outlet that wants something, a smaller thing waits below each other one, and answers for itself.</summary>
public sealed class SecondThing : Component
{
    private static readonly int served = Animator.Parameter("Success");
    private static readonly int wronged = Animator.Parameter("Wrong");

    /// <summary>Each segment says above which of its things it hangs.</summary>
    [Authored] private BaseConnector? outlet;
    [Authored] private List<LiquidType> wants = [];
    [Authored] private Animator animator;

    private LevelSegmentBase? segment;
    private int? told;

    protected override void Created() => segment = GetAbove<LevelSegmentBase>();

    protected override void Update()
    {
        int? now =
            // Where one outlet is enough, all are glad of it: no pan burns on while everybody cheers.
            segment is { WasSegmentCompletedSuccessfully: true } ? served
            : outlet is not { IsPouring: true } ? null
            : wants.Contains(outlet.Liquid) ? served
            : wronged;
        if (now == told)
            return;
        told = now;
        if (now is { } mood)
            animator.SetTrigger(mood);
        else
            animator.Rebind();
    }
}
