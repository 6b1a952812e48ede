using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>Pipes with their ends, signs and clamps.</summary>
internal sealed partial class SegmentWriter
{
    /// <summary>How far a pipe goes on behind the edge of the picture.</summary>
    private const float Beyond = 6;

    /// <summary>A longer straight piece is held by a clamp in its middle.</summary>
    private const float FreeLength = 5;

    /// <summary>On the screen liquid runs faster than in the rules, and no pipe makes anybody wait for more than two and a half seconds.</summary>
    private const float LengthOfUnit = 0.4f;
    private const float MostLength = 5;

    /// <summary>Taps are full at once.</summary>
    private const float TapLength = 0.5f;

    /// <summary>The sign of an outlet hangs on its pipe, above the room.</summary>
    private const float SignHeight = 3.6f;

    /// <summary>In front of the pipe.</summary>
    private const float SignDepth = -2;

    private void AddPipe(string name, PipePlan pipe)
    {
        var pieces = PipeCuts.Of(pipe);
        for (int i = 0; i < pieces.Count; i++)
            AddPiece(i == 0 ? name : $"{name} {i + 1}", pieces[i], pipe.Line);
    }

    private void AddPiece(string name, List<Corner> corners, int line)
    {
        var below = new ContentMap(line);
        var points = corners.Select(static corner => corner.Place).ToList();
        for (int i = 0; i < corners.Count; i++)
        {
            bool isEnd = i == 0 || i == corners.Count - 1;
            var way = i == 0 ? points[0] - points[1] : points[i] - points[i - 1];
            Add(name, corners[i], Vector2.Normalize(way), isEnd, below);
            if (i > 0 && way.Length() > FreeLength)
                below[$"Clamp {i}"] = End("Clamp", (points[i] + points[i - 1]) / 2, way.X == 0 ? Vector2.UnitY : Vector2.UnitX);
        }
        var tap = corners[0].Kind == CornerKind.Source ? corners[0] : null;
        float length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
        parts[name] = new ContentMap(line)
        {
            ["from"] = "Prefabs/Pipes/Pipe",
            ["points"] = corners.Select((corner, i) => PlaceOf(corner, corners[i == 0 ? 1 : i - 1].Place)),
            ["length"] = tap is null ? Math.Min(length * LengthOfUnit, MostLength) : TapLength,
            ["liquid"] = tap?.Liquid ?? LiquidType.None,
            ["children"] = below,
        };
    }

    /// <summary>Pipes that leave the picture go on behind its edge.</summary>
    private static Vector2 PlaceOf(Corner corner, Vector2 before) =>
        corner.Kind is CornerKind.Source or CornerKind.Wall ? corner.Place + Vector2.Normalize(corner.Place - before) * Beyond : corner.Place;

    private void Add(string pipe, Corner corner, Vector2 way, bool isEnd, ContentMap below)
    {
        string name = corner.Kind.ToString();
        switch (corner.Kind)
        {
            case CornerKind.Source:
                taps.Add((pipe, corner.Place));
                below["Tap"] = End("Joint", corner.Place, way, ("PipeConnector", new ContentMap(1) { ["isEffectEnabled"] = false }));
                break;
            case CornerKind.Mouth:
                below["Mouth"] = End("Mouth", corner.Place, way);
                break;
            case CornerKind.Hose:
                below["Socket"] = End("HoseSocket", corner.Place, way);
                break;
            case CornerKind.Joint:
                below[below.Any() ? "Last joint" : "Joint"] = End("Joint", corner.Place, way);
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
        bool isTank = corner.Outlet.StartsWith("tank", StringComparison.Ordinal);
        below[corner.Outlet] = End(isTank ? "Tank" : "Shower", corner.Place, way);
        var wish = plan.Wants.GetValueOrDefault(corner.Outlet);
        outlets[$"{pipe}/{corner.Outlet}{(isTank ? "/Body/Inlet" : "")}"] = wish is { IsNothing: false } ? wish.Liquids : [LiquidType.None];
        if (wish is { IsNothing: false })
        {
            var sign = corner.Place - way * SignHeight;
            below[$"Sign of {corner.Outlet}"] = new ContentMap(1) { ["from"] = "Prefabs/Pipes/Sign", ["at"] = new Vector3(sign, SignDepth), ["liquid"] = wish.Liquids[0] };
        }
    }

    /// <summary>Something that hangs on the side of a pipe takes the side where less is in its way.</summary>
    private Vector2 SideWithRoom(Vector2 place, Vector2 way)
    {
        var side = new Vector2(-way.Y, way.X);
        return Room(place + side * 3) >= Room(place - side * 3) ? side : -side;

        float Room(Vector2 at) => plan.Pipes.Values.SelectMany(static pipe => pipe.Pieces).Min(piece => Distances.Between(at, piece.From, piece.To));
    }
}
