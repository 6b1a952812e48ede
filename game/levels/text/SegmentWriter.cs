using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>Writes a plan as the template that a person would write by hand, out of the same nested templates.</summary>
internal sealed partial class SegmentWriter(SegmentPlan plan)
{
    private readonly ContentMap parts = new(1);
    private readonly ContentMap outlets = new(1);

    /// <summary>Where liquid comes in: the pipe of each tap, and its end outside the picture.</summary>
    private readonly List<(string Pipe, Vector2 Place)> taps = [];

    public ContentMap Write()
    {
        var segment = new ContentMap(1)
        {
            ["isRoomless"] = !plan.HasRoom,
            ["isAllConnectorsRequire"] = plan.NeedsAll,
            ["shouldPreZoomFinalObject"] = true,
            ["finalConnectorsList"] = outlets,
        };
        AddRoom(segment);
        foreach (var (name, pipe) in plan.Pipes)
            AddPipe(name, pipe);
        if (taps.Count > 0)
            segment["firstConnector"] = AddSource();
        AddHoses();
        return new ContentMap(1) { ["LevelSegment"] = segment, ["WaterEffectController"] = "", ["children"] = parts };
    }

    private void AddRoom(ContentMap segment)
    {
        var room = new ContentMap(1) { ["from"] = PlanGaps.RoomOf(plan) };
        string[] people = plan.HasRoom ? ["plumber", "client"] : ["plumber"];
        string[] places = ["Plumber place", "Client place"];
        string[] fields = ["plumberSpawnPoint", "girlSpawnPoint"];
        for (int i = 0; i < people.Length && i < plan.People.Count; i++)
        {
            room[people[i]] = plan.People[i];
            // They look at each other; alone one looks at what happens in the middle.
            bool looksRight = plan.People[i] < (plan.People.Count > 1 ? plan.People[1 - i] : 0);
            segment[fields[i]] = new ContentMap(1) { ["spawnPoint"] = places[i], ["lookSide"] = looksRight ? SpawnSide.Right : SpawnSide.Left };
        }
        parts[$"Room_{(plan.HasRoom ? plan.Room : "Open")}"] = room;
    }

    /// <summary>The liquid of a segment begins in one place. Several taps hang on one pipe outside the picture, each with its own liquid.</summary>
    private string AddSource()
    {
        if (taps.Count == 1)
            return $"{taps[0].Pipe}/Tap";
        var joints = new ContentMap(1);
        foreach (var (pipe, place) in taps)
            joints[$"To {pipe}"] = End("Joint", place, Vector2.UnitY);
        parts["Source"] = new ContentMap(1) { ["Pipe"] = "", ["children"] = joints };
        return $"Source/To {taps[0].Pipe}";
    }

    private void AddHoses()
    {
        int order = 0;
        foreach (var (name, hose) in plan.Hoses)
            parts[$"Hose {name}"] = new ContentMap(hose.Line)
            {
                ["from"] = "Prefabs/Hoses/Hose",
                ["at"] = hose.Place,
                // 0 hangs down.
                ["way"] = TurnTo(-hose.Way),
                ["order"] = order++,
            };
    }

    private static ContentMap End(string template, Vector2 place, Vector2 way, params ReadOnlySpan<(string Key, object Value)> more)
    {
        var end = new ContentMap(1) { ["from"] = $"Prefabs/Pipes/{template}", ["at"] = place, ["turn"] = TurnTo(way) };
        foreach (var (key, value) in more)
            end[key] = value;
        return end;
    }

    /// <summary>What turns something that looks up.</summary>
    private static float TurnTo(Vector2 way) => MathF.Round(float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
}
