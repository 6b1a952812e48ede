namespace Quellan.Plans;

/// <summary>Outlets pour into the room, and people stand where their part of the joke happens.</summary>
internal static class StageRules
{
    /// <summary>Beyond it the closing camera would cut somebody.</summary>
    private const float Wall = 7;
    private const float Frame = 8.3f;
    private const float PersonRoom = 4.6f;

    /// <summary>All who are seen stand around the middle of the room.</summary>
    private const float FromMiddle = 1.5f;

    /// <summary>How far beside an outlet somebody still gets what it pours.</summary>
    private const float Below = 0.6f;

    /// <summary>From the middle of a stove or a car to the one who waits beside it.</summary>
    private const float Beside = 1.5f;

    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        if (!plan.HasRoom || plan.Carts.Count > 0)
        {
            if (plan.People.Count != 1)
                yield return new PlanFault(0, "people: one stands here, so write one number.");
            yield break;
        }
        if (plan.People.Count != 2)
        {
            yield return new PlanFault(0, "people: write where the plumber stands, and where the client does.");
            yield break;
        }
        if (plan.People.Any(static x => MathF.Abs(x) > Wall) || MathF.Abs(plan.People[0] - plan.People[1]) < PersonRoom)
            yield return new PlanFault(
                0,
                $"people: nobody stands beside the closing picture (beyond {Wall}), and the two need {PersonRoom} units between them."
            );
        if (plan.ThingPlace is { } thing)
        {
            var wanted = plan.Pipes.Values.SelectMany(static pipe => pipe.Corners).Where(corner => plan.Wants.GetValueOrDefault(corner.Outlet) is { IsNothing: false });
            float[] all = [.. plan.People, .. wanted.Select(static outlet => outlet.Place.X)];
            bool isSeated = plan.Room is "Bathroom" or "Gas";
            // A car is long, and others stand below their outlets.
            bool isFree = plan.Room != "Gas" && (plan.Room is not ("Bathroom" or "Bank") || !plan.Wants.Values.Any(static wish => wish.IsNothing));
            if (isFree && MathF.Abs(all.Min() + all.Max()) / 2 > FromMiddle)
                yield return new PlanFault(0, $"people: the group's middle is {(all.Min() + all.Max()) / 2:0.#} beside that of the room: {FromMiddle} at most.");
            float distance = MathF.Abs(thing - plan.People[1]);
            if (isSeated && distance > Below)
                yield return new PlanFault(0, $"people: the client sits in a tub or a car, and that stands at {thing}, below its outlet.");
            if (!isSeated && plan.Room != "Bank" && distance < Beside)
                yield return new PlanFault(0, $"people: the client stands in what waits at {thing}, below its outlet. Leave 3 units or more between them.");
        }
        foreach (var (name, pipe) in plan.Pipes)
            foreach (var (corner, way) in pipe.Ends.Where(static end => end.Corner.Kind == CornerKind.Outlet))
            {
                if (way.Y > -0.9f || corner.Place.Y is < -7.6f or > -6.4f || MathF.Abs(corner.Place.X) > Frame)
                    yield return new PlanFault(
                        pipe.Line,
                        $"{name}: {corner.Outlet} must pour down into the room, from y -7 and at most {Frame} from the middle."
                    );
                if (plan.Wants.GetValueOrDefault(corner.Outlet) is { IsNothing: true } && MathF.Abs(corner.Place.X - plan.People[0]) > Below)
                    yield return new PlanFault(pipe.Line, $"{name}: {corner.Outlet} is meant for the plumber, who stands at {plan.People[0]}.");
            }
    }
}
