using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>Pipes with their ends, signs and clamps.</summary>
internal sealed partial class SegmentWriter
{
    /// <summary>How far a pipe goes on behind the edge of the picture. A wide window shows more of what is beside it.</summary>
    private const float Beyond = 6;
    private const float BeyondSides = 40;

    /// <summary>A longer straight piece is held by a clamp in its middle.</summary>
    private const float FreeLength = 5;

    /// <summary>Beside the picture, where only a wide window shows it, a pipe is held this often.</summary>
    private const float BetweenClamps = 11;

    /// <summary>On the screen liquid runs faster than in the rules, and no pipe makes anybody wait for more than two and a half seconds.</summary>
    private const float LengthOfUnit = 0.4f;
    private const float MostLength = 5;

    /// <summary>Taps are full at once.</summary>
    private const float TapLength = 0.5f;

    /// <summary>How far a key stands out of its pipe.</summary>
    private const float KeyLength = 3;

    /// <summary>Over the plumber an outlet leaves room for the tap on his cap.</summary>
    private const float HatHeight = 1.6f;

    /// <summary>Below it people wait.</summary>
    private const float RoomTop = -3;

    /// <summary>What ends a pipe. A room may have a spout of its own for all that does not hang over the plumber.</summary>
    private const string PipeParts = "Prefabs/Pipes/";

    /// <summary>Of a shower head, with some air beside it.</summary>
    private const float ShowerWidth = 4.5f;

    /// <summary>Its collar still goes round the pipe.</summary>
    private const float LeastWidth = 0.66f;

    /// <summary>Where things stand that wait below a second outlet.</summary>
    private const string Others = "Prefabs/Rooms/Others/";
    private const float Floor = -18.2f;
    private const float ThingDepth = 2.6f;

    /// <summary>The sign of an outlet hangs in front of its pipe, above the room.</summary>
    private const float SignHeight = 3.6f;
    private const float SignDepth = -2;

    /// <summary>Half of the picture.</summary>
    private static readonly Vector2 edge = new(11, 20);

    private void AddPipe(string name, PipePlan pipe, ContentMap among)
    {
        var pieces = PipeCuts.Of(pipe);
        for (int i = 0; i < pieces.Count; i++)
            among[i == 0 ? name : $"{name} {i + 1}"] = WritePiece(i == 0 ? name : $"{name} {i + 1}", pieces[i], pipe.Line);
    }

    private ContentMap WritePiece(string name, List<Corner> corners, int line)
    {
        var below = new ContentMap(line);
        corners = [.. corners.Select((corner, i) => WhereItEnds(corner, corners[i == 0 ? 1 : i - 1].Place))];
        var points = corners.Select(static corner => corner.Place).ToList();
        for (int i = 0; i < corners.Count; i++)
        {
            bool isEnd = i == 0 || i == corners.Count - 1;
            var way = i == 0 ? points[0] - points[1] : points[i] - points[i - 1];
            Add(name, corners[i], Vector2.Normalize(way), isEnd, below);
            if (i > 0)
                foreach (var place in Clamps(points[i - 1], points[i]))
                    below[$"Clamp {below.Count()}"] = End("Clamp", place, way.X == 0 ? Vector2.UnitY : Vector2.UnitX);
        }
        var tap = corners[0].Kind == CornerKind.Source ? corners[0] : null;
        float length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
        return new ContentMap(line)
        {
            ["from"] = "Prefabs/Pipes/Pipe",
            ["points"] = points,
            ["length"] = tap is null ? Math.Min(length * LengthOfUnit, MostLength) : TapLength,
            ["liquid"] = tap?.Liquid ?? LiquidType.None,
            ["children"] = below,
        };
    }

    /// <summary>Pipes that leave the picture go on behind its edge, outlets leave room for hats, and a funnel stands with its rim at the sand.</summary>
    private Corner WhereItEnds(Corner corner, Vector2 before)
    {
        if (corner.Kind == CornerKind.Funnel)
            return corner with { Place = corner.Place with { Y = SandFloor - FunnelHeight(before.Y) } };
        float more = corner.Kind switch
        {
            CornerKind.Source or CornerKind.Wall => corner.Place.Y == before.Y ? BeyondSides : Beyond,
            CornerKind.Outlet when plan.HasRoom && plan.Wants.GetValueOrDefault(corner.Outlet) is null or { IsNothing: true } => -HatHeight,
            _ => 0,
        };
        return corner with { Place = corner.Place + Vector2.Normalize(corner.Place - before) * more };
    }

    /// <summary>Of a straight piece: one in the middle of what is seen, if that is long, and more beside the picture.</summary>
    private static IEnumerable<Vector2> Clamps(Vector2 one, Vector2 other)
    {
        var (from, to) = (Vector2.Clamp(one, -edge, edge), Vector2.Clamp(other, -edge, edge));
        if (Vector2.Distance(from, to) > FreeLength)
            yield return (from + to) / 2;
        var end = MathF.Abs(one.X) > MathF.Abs(other.X) ? one : other;
        for (float x = edge.X + BetweenClamps / 2; x < MathF.Abs(end.X); x += BetweenClamps)
            yield return new Vector2(MathF.CopySign(x, end.X), end.Y);
    }

    private void Add(string pipe, Corner corner, Vector2 way, bool isEnd, ContentMap below)
    {
        switch (corner.Kind)
        {
            case CornerKind.Source:
                taps.Add((pipe, corner.Place));
                below["Tap"] = End("Joint", corner.Place, way, ("PipeConnector", new ContentMap(1) { ["isEffectEnabled"] = false }));
                break;
            case CornerKind.Mouth:
                below["Mouth"] = End("Mouth", corner.Place, way, ("muddy", plan.Mud.Count > 0));
                break;
            case CornerKind.Hose:
                below["Socket"] = End("HoseSocket", corner.Place, way);
                break;
            case CornerKind.Joint:
                below[below.Any() ? "Last joint" : "Joint"] = End("Joint", corner.Place, way);
                break;
            case CornerKind.Funnel:
                below["Funnel"] = SandFunnel(corner.Place);
                break;
            case CornerKind.Flask:
                below["Flask"] = End("Flask", corner.Place, way, ("makes", corner.Liquid));
                break;
            case CornerKind.Key:
                below["Key"] = End("Key", corner.Place, isEnd ? way : SideWithRoom(corner.Place, way));
                break;
            case CornerKind.Outlet:
                AddOutlet(pipe, corner, way, below);
                break;
        }
    }

    private void AddOutlet(string pipe, Corner corner, Vector2 way, ContentMap below)
    {
        // Carts take what falls, and nobody judges it.
        if (plan.Carts.Count > 0)
        {
            below[corner.Outlet] = End("Joint", corner.Place, way);
            AddNozzle(corner);
            return;
        }
        var wish = plan.Wants.GetValueOrDefault(corner.Outlet);
        IReadOnlyList<LiquidType> accepted = wish is { IsNothing: false } ? wish.Liquids : [LiquidType.None];
        if (corner.Outlet.StartsWith("tank", StringComparison.Ordinal))
        {
            // The camera shows each kind of tank once, and tells them apart by the second word.
            string tank = $"Tank_{accepted[0]}";
            below[tank] = End("Tank", corner.Place, way, ("signed", true), ("wants", accepted[0]));
            outlets[$"{pipe}/{tank}/Body/Inlet"] = accepted;
            return;
        }
        string spout = $"Spouts/{plan.Room}";
        bool isNarrow = plan.HasRoom && accepted[0] != LiquidType.None && Assets.Load<SceneObject>(PipeParts + spout) is not null;
        var head = End(isNarrow ? spout : "Shower", corner.Place, way);
        if (!isNarrow && WidthFor(corner) is < 1 and var width)
            head["with"] = new ContentMap(1) { ["Head"] = new ContentMap(1) { ["scale"] = new Vector3(width, 1, width) } };
        below[corner.Outlet] = head;
        outlets[$"{pipe}/{corner.Outlet}"] = accepted;
        if (plan.HasRoom && corner.Outlet == plan.MainOutlet?.Outlet)
            mainOutlet = $"{pipe}/{corner.Outlet}";
        if (accepted[0] != LiquidType.None && plan.HasRoom && !plan.MainOutlets.Contains(corner) && Others + plan.Room is var other && Assets.Load<SceneObject>(other) is not null)
            parts[$"Below {corner.Outlet}"] = new ContentMap(1)
            {
                ["from"] = other,
                ["at"] = new Vector3(corner.Place.X, Floor, ThingDepth),
                ["SecondThing"] = new ContentMap(1) { ["outlet"] = $"{pipe}/{corner.Outlet}", ["wants"] = accepted },
            };
        if (accepted[0] != LiquidType.None)
            below[$"Sign of {corner.Outlet}"] = new ContentMap(1)
            {
                ["from"] = "Prefabs/Pipes/Sign",
                ["at"] = (corner.Place - way * SignHeight).WithZ(SignDepth),
                ["liquid"] = accepted[0],
            };
    }

    /// <summary>Part of its usual width that a shower head may have, so that it does not grow into the next one.</summary>
    private float WidthFor(Corner outlet)
    {
        float width = 1;
        foreach (var one in plan.Pipes.Values.SelectMany(static pipe => pipe.Corners))
            if (one.Kind == CornerKind.Outlet && one != outlet)
                width = Math.Min(width, MathF.Abs(one.Place.X - outlet.Place.X) / ShowerWidth);
        return Math.Max(width, LeastWidth);
    }

    /// <summary>Something that hangs on the side of a pipe takes the side where less is in its way.</summary>
    private Vector2 SideWithRoom(Vector2 place, Vector2 way)
    {
        var side = new Vector2(-way.Y, way.X);
        return Room(place + side * KeyLength) >= Room(place - side * KeyLength) ? side : -side;

        float Room(Vector2 at) =>
            MathF.Abs(at.X) > edge.X - KeyLength / 2 || at.Y < RoomTop
                ? 0
                : plan
                    .Pipes.Values.SelectMany(static pipe => pipe.Pieces)
                    .Concat(plan.Hoses.Values.Select(HoseRules.Rest))
                    .Where(piece => Distances.Between(place, piece.From, piece.To) > 0)
                    .Min(piece => Distances.Between(at, piece.From, piece.To));
    }
}
