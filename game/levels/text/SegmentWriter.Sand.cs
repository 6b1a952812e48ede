using Quellan.Sand;

namespace Quellan.Plans;

/// <summary>Sand with its hollows, ponds and stones, closed all around but for the funnels in its floor.</summary>
internal sealed partial class SegmentWriter
{
    /// <summary>It is drawn before the wall, and liquid between its face and its back.</summary>
    private const float SandDepth = 1;

    /// <summary>What is seen ends so far inside the area.</summary>
    private const float SandEdge = 0.36f;

    /// <summary>Of the logs of its frame, and how far outside their middle lies.</summary>
    private const float FrameRadius = 0.35f;
    private const float FrameOffset = 0.25f;

    /// <summary>Liquid that shoots against a side swells out under the log there, and stops so much earlier that it never comes out behind.</summary>
    private const float SideRoom = 0.15f;

    /// <summary>Up to here the sand is seen without moving the camera.</summary>
    private const float PictureTop = 17;

    private const float HollowRadius = 1.43f;
    private const int PondDrops = 64;

    /// <summary>A bowl as high as there is room for, and its mouth, from the middle to where drops stop.</summary>
    private const float MostFunnelHeight = 3;
    private const float LeastPipe = 0.9f;
    private const float FunnelMouth = 1.9f;
    private const float FunnelNeck = 0.62f;
    private const float HalfOpening = 1.65f;

    private float SandFloor => plan.Sand!.Area.Lower.Y + SandEdge;

    /// <param name="pipeEnd">Where the pipe below it goes.</param>
    private float FunnelHeight(float pipeEnd) => Math.Min(MostFunnelHeight, SandFloor - pipeEnd - LeastPipe);

    private ContentMap SandFunnel(Vector2 foot)
    {
        float height = SandFloor - foot.Y;
        return new ContentMap(1)
        {
            ["from"] = "Prefabs/Mechanics/SandFunnel",
            ["at"] = foot,
            ["side"] = new List<Vector2> { new(FunnelMouth, height), new(FunnelMouth, height * 0.77f), new(FunnelNeck, height * 0.37f), new(FunnelNeck, 0.3f) },
        };
    }

    /// <summary>Sand that is higher than the picture brings a camera that follows the liquid.</summary>
    private void AddCamera(ContentMap segment)
    {
        if (plan.Sand is { } sand && sand.Area.Upper.Y > PictureTop)
            segment[nameof(LiquidCameraController)] = new ContentMap(1) { ["cameraMin"] = 0f, ["cameraMax"] = sand.Area.Upper.Y - PictureTop };
    }

    private void AddSand(SandPlan sand, ContentMap segment)
    {
        var (middle, size) = ((sand.Area.Lower + sand.Area.Upper) / 2, sand.Area.Upper - sand.Area.Lower);
        var hollows = new ContentMap(1);
        foreach (var (name, pond) in sand.Pools)
        {
            hollows[$"Hollow of {name}"] = new ContentMap(1) { ["at"] = pond.Place - middle, ["LevelSandHole"] = new ContentMap(1) { ["radius"] = HollowRadius } };
            parts[$"Pond {name}"] = new ContentMap(1)
            {
                ["from"] = "Prefabs/Liquid/Pond",
                ["at"] = pond.Place,
                ["liquid"] = pond.Liquid,
                ["count"] = PondDrops,
                ["radius"] = 1,
            };
        }
        parts["Sand"] = new ContentMap(1)
        {
            ["from"] = "Prefabs/Mechanics/Sand",
            ["at"] = middle.WithZ(SandDepth),
            ["width"] = size.X,
            ["height"] = size.Y,
            ["with"] = new ContentMap(1) { ["Face"] = new ContentMap(1) { ["children"] = hollows } },
        };
        for (int i = 0; i < sand.Rocks.Count; i++)
        {
            var corners = sand.Rocks[i].Corners;
            var place = corners.Aggregate(static (sum, corner) => sum + corner) / corners.Count;
            parts[$"Stone {i + 1}"] = new ContentMap(1)
            {
                ["from"] = "Prefabs/Mechanics/Stone",
                ["at"] = place.WithZ(SandDepth),
                ["outline"] = corners.Select(corner => corner - place).ToList(),
            };
        }
        AddWalls(sand.Area);
        var wanted = sand.Pools.Values.MinBy(pond => Vector2.Distance(pond.Place, plan.MainOutlet?.Place ?? default));
        if (wanted is null)
            return;
        parts["Begin to dig"] = new ContentMap(1) { ["at"] = wanted.Place - new Vector2(0, HollowRadius) };
        segment["tutorialStartPoint"] = "Begin to dig";
    }

    /// <summary>One line from each funnel to the next, with logs along it; the last one goes on round the top to where the first begins.</summary>
    private void AddWalls(Area area)
    {
        var edge = new Vector2(SandEdge + SideRoom, SandEdge);
        var (low, high) = (area.Lower + edge, area.Upper - edge);
        var logs = new List<ContentMap>();
        List<Vector2> line = [high with { X = low.X }, low];
        int number = 1;
        var funnels = plan.Pipes.Values.Select(static pipe => pipe.Arms[0][0]).Where(static corner => corner.Kind == CornerKind.Funnel);
        foreach (float x in funnels.Select(static corner => corner.Place.X).Order())
        {
            line.Add(new Vector2(x - HalfOpening, low.Y));
            End();
            line.Add(new Vector2(x + HalfOpening, low.Y));
        }
        line.AddRange([low with { X = high.X }, high, high with { X = low.X }]);
        End();
        parts["Frame of the sand"] = new ContentMap(1) { ["from"] = "Prefabs/Mechanics/SandFrame", ["logs"] = logs };

        void End()
        {
            for (int i = 1; i < line.Count; i++)
                logs.Add(new ContentMap(1) { ["tube"] = new List<Vector2> { Outside(line[i - 1]), Outside(line[i]) }, ["thick"] = FrameRadius });
            parts[$"Edge of the sand {number++}"] = new ContentMap(1)
            {
                ["EdgeCollider"] = new ContentMap(1) { ["friction"] = 0, ["points"] = line.ToList() },
            };
            line.Clear();
        }

        Vector2 Outside(Vector2 place) => place + new Vector2(FrameOffset + SideRoom, FrameOffset) * new Vector2(Side(place.X, low.X, high.X), Side(place.Y, low.Y, high.Y));

        static int Side(float place, float low, float high) => place == low ? -1 : place == high ? 1 : 0;
    }
}
