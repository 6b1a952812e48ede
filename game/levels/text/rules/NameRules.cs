/*
 * Checks a plan's names against each other, without loading or playing anything. Find gathers the
 * corners of the pipes, indexes the outlets among them, and compares those with the solution,
 * wishes and valves. IsKnown judges one written move. PlanRules measures places only when nothing
 * is found here, and SegmentReport plays no plan with such a fault.
 */
namespace Quellan.Plans;

/// <summary>Whatever a plan names must exist in it.</summary>
internal static class NameRules
{
    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        var corners = plan.Pipes.Values.SelectMany(static pipe => pipe.Corners.Select(corner => (Corner: corner, pipe.Line))).ToList();
        // Several pipes may name the same outlet. The first one's line is kept, since ToDictionary
        // would throw on a repeated key.
        var outlets = corners
            .Where(static at => at.Corner.Kind == CornerKind.Outlet)
            .DistinctBy(static at => at.Corner.Outlet)
            .ToDictionary(static at => at.Corner.Outlet, static at => at.Line);
        if (plan.Pipes.Count == 0)
            yield return new PlanFault(1, "A segment needs pipes.");
        else if (!corners.Exists(static at => at.Corner.Kind is CornerKind.Source or CornerKind.Funnel))
            yield return new PlanFault(0, "pipes: none of them brings a liquid. Begin one with 'Water -5 20'.");
        if (plan.Solution.Count == 0)
            yield return new PlanFault(1, "Write one way to win as 'solution'. The command 'levels' finds it.");
        foreach (string move in plan.Solution)
            if (!IsKnown(plan, move))
                yield return new PlanFault(
                    0,
                    $"solution: '{move}' is nothing that can be done here. Write 'a in shower', 'turn wheel', 'pull ring' or 'dig pond to shower' with names of this plan."
                );
        // With carts, an outlet may go without a wish; the reverse check below runs either way.
        if (plan.Carts.Count == 0)
            foreach (var (outlet, line) in outlets.Where(outlet => !plan.Wants.ContainsKey(outlet.Key)))
                yield return new PlanFault(line, $"Nothing else is called '{outlet}', so it is an outlet. Say under 'wants' what it accepts.");
        foreach (string outlet in plan.Wants.Keys.Where(outlet => !outlets.ContainsKey(outlet)))
            yield return new PlanFault(0, $"wants: no pipe ends in {outlet}.");
        foreach (var valve in plan.Valves.Values)
            foreach (string pipe in valve.Pipes.Where(pipe => !plan.Pipes.ContainsKey(pipe)))
                yield return new PlanFault(valve.Line, $"There is no pipe '{pipe}' that could turn.");
    }

    /// <summary>
    /// Text that Read cannot parse gives null and so false. A plug needs more than an existing
    /// pipe: one of its corners must be a mouth. 'a off' falls to the last case, where the hose
    /// alone counts.
    /// </summary>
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
