namespace Quellan.Plans;

/// <summary>All that can be said about one segment.</summary>
public sealed class SegmentReport
{
    /// <param name="path">The plan's resource path.</param>
    /// <param name="isThorough">All ways are played, not only that of the plan's solution.</param>
    public SegmentReport(string path, bool isThorough = true)
    {
        Path = path;
        if (Assets.Load<SegmentPlan>(path) is not { } plan || Assets.Load<LevelSegmentBase>(path) is not { } template)
        {
            Faults.Add(Assets.FindFault(path, typeof(SegmentPlan)) ?? $"content/{path}.yaml does not load: see its own errors.");
            return;
        }
        Plan = plan;
        Faults.AddRange(PlanRules.Find(plan).Select(fault => fault.In(path)));
        // A plan that names what does not exist cannot be played.
        if (NameRules.Find(plan).Any())
            return;
        var solver = new SegmentSolver(plan, template.Owner);
        Faults.AddRange(solver.Check().Select(Tell));
        if (!isThorough)
            return;
        solver.Search();
        (Win, Losses) = (solver.Win, solver.Losses);
        if (solver.Win is { } win && win.Count < plan.Solution.Count)
            Faults.Add(Tell($"solution: there is a shorter way: [{string.Join(", ", win)}]."));
        if (solver.DeadEnd is { } deadEnd)
            Faults.Add(Tell($"Whoever does this is stuck: [{string.Join(", ", deadEnd)}]. Nothing can be won or lost any more."));
    }

    public string Path { get; }

    public SegmentPlan? Plan { get; }

    /// <summary>Each names the file.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>One shortest way to win.</summary>
    public IReadOnlyList<Move>? Win { get; }

    /// <summary>What the segment tempts to: each wrong end with the way to it.</summary>
    public IReadOnlyDictionary<string, List<Move>> Losses { get; } = new Dictionary<string, List<Move>>();

    private string Tell(string fault) => new PlanFault(0, fault).In(Path);
}
