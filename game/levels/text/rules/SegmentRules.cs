/*
 * Inspects a segment that has been built in the scene, where NameRules and PipeRules read only the
 * plan. Find walks the components below the segment and yields a text for each broken rule. It
 * relies on the network being connected already, as it reads the state of hose ends. FindInFirst
 * is a separate entry that takes the plan of the game's first segment and yields PlanFaults
 * instead.
 */
using Quellan.Data;
using Quellan.Level;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>What a segment must hold so that it works. Nothing in the game would complain: it would only not go on.</summary>
internal static class SegmentRules
{
    /// <param name="segment">In the scene, with its network put together.</param>
    public static IEnumerable<string> Find(LevelSegmentBase segment)
    {
        var place = segment.Transform;
        if (!LevelRules.IsInMiddle(place))
            yield return "A segment stands at the origin, neither turned nor scaled.";
        // Inactive markers count too, so a room that is still hidden passes.
        if (!segment.IsRoomless && segment.GetBelow<RoomMarker>(evenInactive: true) is null)
            yield return "A segment with a room needs a RoomMarker.";
        if (segment is LevelSegment { ShouldPreZoomFinalObject: true } && !HasNameOfItsOwn(segment))
            yield return "The camera remembers what it has shown by the second word of its name: call the room or tank 'Room_Bathroom', 'Tank_Red'.";
        // With a first connector, its pipe must list it; without one, a funnel must be found below
        // the segment.
        if (segment.FirstConnector is { } first ? !IsInPipe(first) : segment.GetBelow<Funnel>() is null)
            yield return "The first connector must sit in an active slot of its pipe. It may only be missing where a funnel starts the flow.";
        // A segment that is no LevelSegment has no such list, and the loop is skipped.
        foreach (var (outlet, accepted) in (segment as LevelSegment)?.FinalConnectorsList ?? [])
        {
            if (!IsInPipe(outlet))
                yield return $"The outlet {outlet.Owner.PathName} belongs to no pipe.";
            if (accepted.Contains(LiquidType.None) && !DataHub.Instance.Levels.IsPlumberFailEnabled)
                yield return $"wants: {outlet.Owner.Name} is meant for the plumber, but 'enablePlumberFail' is off in Data/Levels/Data_Levels.";
        }
        // A missing fixed connector fails the pattern just as an unconnected one does.
        foreach (var hose in All<CorrugatedHose>(segment))
            if (hose.FixedConnector is not { IsConnected: true })
                yield return $"{hose.Name}: its fixed end lies over no socket.";
        // The coin must be the only child of its parent, and that parent must not be the segment
        // itself. A coin without any parent is told as well.
        foreach (var coin in All<LevelCoin>(segment))
            if (coin.Transform.Parent is not { ChildCount: 1 } holder || holder == place)
                yield return $"{coin.Owner.PathName} needs a holder of its own, about which it sways.";
    }

    /// <summary>The first thing that anybody sees of the game.</summary>
    public static IEnumerable<PlanFault> FindInFirst(SegmentPlan plan)
    {
        if (plan.Pins.Count + plan.Valves.Count > 0)
            yield return new PlanFault(0, $"{(plan.Pins.Count > 0 ? "pins" : "valves")}: the game's very first segment has none. Its lesson is the hose.");
        // Moves that cannot be read give null and do not count as a plug.
        if (!plan.Solution.Any(static move => Move.Read(move) is { Kind: MoveKind.Plug }))
            yield return new PlanFault(0, "solution: the game's very first segment needs a free socket that its hose reaches.");
    }

    /// <summary>
    /// The room marker's name goes first, then that of the pump's parent. 'Room_Bathroom' passes
    /// and 'Room' fails; where neither name exists the result is null, which passes too.
    /// </summary>
    private static bool HasNameOfItsOwn(LevelSegmentBase segment) =>
        (segment.GetBelow<RoomMarker>(evenInactive: true)?.Name ?? segment.GetBelow<Pump>()?.Transform.Parent?.Owner.Name)?.Contains(
            '_',
            StringComparison.Ordinal
        ) != false;

    /// <summary>
    /// Having a Pipe above is not enough: that pipe must also list the connector.
    /// </summary>
    private static bool IsInPipe(BaseConnector connector) => connector.GetAbove<Pipe>()?.Connectors.Contains(connector) == true;

    private static List<T> All<T>(LevelSegmentBase segment)
        where T : Component
    {
        var found = new List<T>();
        segment.GetBelow(found, evenInactive: true);
        return found;
    }
}
