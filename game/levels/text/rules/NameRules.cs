namespace Quellan.Plans;

/// <summary>Whatever a plan names must exist in it.</summary>
internal static class NameRules
{
    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        var outlets = plan
            .Pipes.Values.SelectMany(static pipe => pipe.Corners)
            .Where(static corner => corner.Kind == CornerKind.Outlet)
            .Select(static corner => corner.Outlet)
            .ToHashSet();
        if (plan.Pipes.Count == 0)
            yield return new PlanFault(1, "A segment needs pipes.");
        if (plan.Solution.Count == 0)
            yield return new PlanFault(1, "Write one way to win as 'solution'. The command 'levels' finds it.");
        foreach (string move in plan.Solution)
            if (!IsKnown(plan, move))
                yield return new PlanFault(
                    0,
                    $"solution: '{move}' is nothing that can be done here. Write 'a in shower', 'turn wheel', 'pull ring' or 'dig pond to shower' with names of this plan."
                );
        if (plan.Carts.Count == 0)
            foreach (string outlet in outlets.Where(outlet => !plan.Wants.ContainsKey(outlet)))
                yield return new PlanFault(0, $"Say under 'wants' what {outlet} accepts.");
        foreach (string outlet in plan.Wants.Keys.Where(outlet => !outlets.Contains(outlet)))
            yield return new PlanFault(0, $"wants: no pipe ends in {outlet}.");
        foreach (var valve in plan.Valves.Values)
        foreach (string pipe in valve.Pipes.Where(pipe => !plan.Pipes.ContainsKey(pipe)))
            yield return new PlanFault(valve.Line, $"There is no pipe '{pipe}' that could turn.");
    }

    private static bool IsKnown(SegmentPlan plan, string text) =>
        Move.Read(text) is { } move
        && move.Kind switch
        {
            MoveKind.Turn => plan.Valves.ContainsKey(move.What),
            MoveKind.Pull => plan.Pins.ContainsKey(move.What),
            MoveKind.Dig => plan.Sand?.Pools.ContainsKey(move.What) == true && plan.Pipes.ContainsKey(move.Target),
            MoveKind.Plug => plan.Hoses.ContainsKey(move.What)
                && plan.Pipes.TryGetValue(move.Target, out var pipe)
                && pipe.Corners.Any(static corner => corner.Kind == CornerKind.Mouth),
            _ => plan.Hoses.ContainsKey(move.What),
        };
}
