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

    private LiquidType got;

    protected override void Update()
    {
        var now = outlet is { IsPouring: true } ? outlet.Liquid : LiquidType.None;
        if (now == got)
            return;
        got = now;
        if (now == LiquidType.None)
            animator.Rebind();
        else
            animator.SetTrigger(wants.Contains(now) ? served : wronged);
    }
}
