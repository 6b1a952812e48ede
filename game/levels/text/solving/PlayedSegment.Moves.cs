/*
 * Carries out moves on the segment in the scene and remembers what has been done. Possible lists
 * the moves open now; Do hands one to its method and calls Settle if it succeeded. Hoses are
 * dragged and valves turned in small steps, with Run called between them. The fields for plugs,
 * turns, pulled pins and digging are this class's own record, from which Situation is built
 * together with cartsFilled and HasKey. Scene objects are found through At, by the places in the
 * plan.
 */
using System.Globalization;
using Quellan.Pipes;
using Quellan.Sand;

namespace Quellan.Plans;

/// <summary>The hands of the program.</summary>
internal sealed partial class PlayedSegment
{
    /// <summary>A hose that was just pulled out does not plug in again at once.</summary>
    private const double DragSeconds = 1.1;
    private const double FlightSeconds = 0.8;

    private const int TurnSteps = 10;

    /// <summary>
    /// From hose to the pipe it is plugged into. A hose that hangs free has no entry.
    /// </summary>
    private readonly Dictionary<string, string> plugs = [];
    /// <summary>
    /// Quarter turns from 0 to 3, so four turns lead back to the same Situation. A valve without an
    /// entry counts as 0.
    /// </summary>
    private readonly Dictionary<string, int> turns = [];
    /// <summary>
    /// Sorted, so that the order in which pins were pulled makes no difference to Situation.
    /// </summary>
    private readonly SortedSet<string> pulled = [];
    /// <summary>
    /// Pond and pipe of the one tunnel; empty until something is dug, after which Possible offers
    /// no more digging.
    /// </summary>
    private string dug = "";

    /// <summary>The same for two ways that lead to the same situation.</summary>
    public string Situation =>
        string.Join(
            ' ',
            plan.Hoses.Keys.Select(hose => plugs.GetValueOrDefault(hose, "-"))
                .Concat(plan.Valves.Keys.Select(valve => turns.GetValueOrDefault(valve).ToString(CultureInfo.InvariantCulture)))
                .Concat(pulled)
        )
        + dug
        + cartsFilled
        + HasKey;

    /// <summary>
    /// Evaluated while the caller enumerates: a Do in between changes which moves still follow.
    /// </summary>
    public IEnumerable<Move> Possible()
    {
        foreach (string hose in plan.Hoses.Keys)
        {
            // A mouth takes one hose. A hose that is already plugged in may move straight to
            // another free mouth.
            foreach (var (pipe, place) in Mouths())
                if (!plugs.ContainsValue(pipe) && !IsOwn(hose, place))
                    yield return new Move(MoveKind.Plug, hose, pipe);
            if (plugs.ContainsKey(hose))
                yield return new Move(MoveKind.Unplug, hose);
        }
        foreach (string valve in plan.Valves.Keys)
            yield return new Move(MoveKind.Turn, valve);
        foreach (string pin in plan.Pins.Keys)
            if (!pulled.Contains(pin) && !IsHeld(pin))
                yield return new Move(MoveKind.Pull, pin);
        if (plan.Sand is not { } sand || dug.Length > 0)
            yield break;
        // Liquid can only be led to a pipe that begins with a funnel, and only if a route exists.
        foreach (string pool in sand.Pools.Keys)
            foreach (var (name, pipe) in plan.Pipes)
                if (pipe.Arms[0][0] is { Kind: CornerKind.Funnel } funnel && DigRoutes.Find(sand, pool, funnel.Place) is not null)
                    yield return new Move(MoveKind.Dig, pool, name);
    }

    /// <summary>False when it cannot be done.</summary>
    public bool Do(Move move)
    {
        bool isDone = move.Kind switch
        {
            MoveKind.Plug => Plug(move.What, move.Target),
            MoveKind.Unplug => Unplug(move.What),
            MoveKind.Turn => Turn(move.What),
            MoveKind.Pull => Pull(move.What),
            _ => Dig(move.What, move.Target),
        };
        // A failed move skips Settle, though the attempt may already have moved a hose.
        if (isDone)
            Settle();
        return isDone;
    }

    private bool Plug(string name, string pipe)
    {
        var (hose, mouth) = (Hose(name), Mouths().First(mouth => mouth.Pipe == pipe).Place);
        // The drag pulls the hose from its old mouth, so the old entry must go first; otherwise a
        // failed attempt would still return true.
        plugs.Remove(name);
        DragTo(hose, mouth);
        // Both ends are asked, because the hose's own connector would also report a connection to
        // some other socket.
        if (hose.FreeConnector!.IsConnected && At<HoseConnector>(mouth).IsConnected)
            plugs[name] = pipe;
        return plugs.ContainsKey(name);
    }

    private bool Unplug(string name)
    {
        // Pulls the end to a point 6 units out from the hose's place, along its own direction.
        DragTo(Hose(name), plan.Hoses[name].Place + plan.Hoses[name].Way * 6);
        return plugs.Remove(name) && !Hose(name).FreeConnector!.IsConnected;
    }

    /// <summary>
    /// Plays one touch from start to release. The target must differ from the hose's own position,
    /// as Normalize has no direction for a zero vector.
    /// </summary>
    private static void DragTo(CorrugatedHose hose, Vector2 place)
    {
        var head = hose.GetBelow<HoseMovementHandler>()!;
        // The touch begins at the plug, not at the head. Their distance is taken off the target
        // below: for a mouth 5 units away and a gap of 1, the finger stops at 4.
        var start = hose.FreeConnector!.Transform.Position.Flat;
        // The plug goes before the finger.
        place -= Vector2.Normalize(place - hose.Transform.Position.Flat) * Vector2.Distance(start, head.Transform.Position.Flat);
        head.OnFingerTouch(start);
        for (double passed = 0; passed < DragSeconds; passed += Frame)
        {
            // The finger arrives after half of the time and then holds still: at 0.275 of 1.1
            // seconds it is halfway, from 0.55 on it is there.
            head.OnFingerDrag(Vector2.Lerp(start, place, (float)Math.Min(1, passed / DragSeconds * 2)));
            Run(Frame);
        }
        head.OnFingerTouchEnd();
        Run(FlightSeconds);
    }

    private bool Turn(string name)
    {
        var valve = plan.Valves[name];
        // Hoses on the pipes that turn come off first. The copy is needed because Unplug changes
        // plugs during the loop.
        foreach (var (hose, pipe) in plugs.Where(plug => valve.Pipes.Contains(plug.Value)).ToList())
            Unplug(hose);
        int before = turns.GetValueOrDefault(name);
        turns[name] = (before + 1) % 4;
        // Not in one leap: joints part first, and meet others later.
        for (int i = 1; i <= TurnSteps; i++)
        {
            // Counts on from the unwrapped old value. From 3 the steps run 3.1 to 4 quarters, 279
            // to 360 degrees; starting from the wrapped 0 would swing the pipe back.
            At<ValveHandler>(valve.Place).Root.LocalAngles = new Vector3(0, 0, (before + i / (float)TurnSteps) * (valve.IsClockwise ? -90 : 90));
            Run(Frame);
        }
        ValveHandler.TellRotated();
        return true;
    }

    private bool Pull(string name)
    {
        pulled.Add(name);
        At<PinHandler>(plan.Pins[name].Place).OnFingerTouch();
        return true;
    }

    private bool Dig(string pool, string pipe)
    {
        if (DigRoutes.Find(plan.Sand!, pool, plan.Pipes[pipe].Arms[0][0].Place) is not { } way)
            return false;
        var sand = root.GetBelow<LevelSandHandler>()!;
        // Each pair of neighbouring points makes one stretch of tunnel, from the pond downwards.
        for (int i = 1; i < way.Count; i++)
            sand.Dig(way[i - 1], way[i]);
        dug = $"{pool} {pipe}";
        return true;
    }

    /// <summary>Another rod lies across the way out.</summary>
    private bool IsHeld(string name)
    {
        const float RodLength = 5;
        var (place, way) = (plan.Pins[name].Place, plan.Pins[name].Way);
        return plan.Pins.Any(other =>
            other.Key != name
            && !pulled.Contains(other.Key)
            && Distances.Between(
                (place + way, place + way * (RodLength * 1.5f)),
                (other.Value.Place - other.Value.Way * (RodLength / 2), other.Value.Place + other.Value.Way * (RodLength / 2))
            ) < 0.3f
        );
    }

    private IEnumerable<(string Pipe, Vector2 Place)> Mouths() =>
        from pipe in plan.Pipes
        from corner in pipe.Value.Corners
        where corner.Kind == CornerKind.Mouth
        select (pipe.Key, corner.Place);

    /// <summary>A hose does not reach back to the pipe on which it hangs.</summary>
    private bool IsOwn(string hose, Vector2 mouth) =>
        plan.Pipes.Values.Any(pipe =>
            pipe.Corners.Any(corner => corner.Place == mouth) && pipe.Corners.Any(corner => corner.Place == plan.Hoses[hose].Place)
        );

    private CorrugatedHose Hose(string name) => At<CorrugatedHose>(plan.Hoses[name].Place);

    /// <summary>Whatever stands there: plans and segments share their places.</summary>
    private T At<T>(Vector2 place)
        where T : Component
    {
        // Takes the nearest component of that type, however far away it is; with none below root
        // the result is null.
        var found = new List<T>();
        root.GetBelow(found);
        return found.MinBy(one => Vector2.Distance(one.Transform.Position.Flat, place))!;
    }
}
