using static Quellan.Pipes.BaseConnector;

namespace Quellan.Plans;

/// <summary>Writes a plan as the template that a person would write by hand, out of the same nested templates.</summary>
internal sealed partial class SegmentWriter(SegmentPlan plan)
{
    private const string ThirdPlace = "Third place";

    /// <summary>Before the pipes, behind a hose in hand.</summary>
    private const float MudDepth = -3;

    private readonly ContentMap parts = new(1);
    private readonly ContentMap outlets = new(1);

    /// <summary>What hangs on each wheel.</summary>
    private readonly Dictionary<string, ContentMap> turning = [];

    /// <summary>Where liquid comes in: the pipe of each tap, and its end outside the picture.</summary>
    private readonly List<(string Pipe, Vector2 Place)> taps = [];

    /// <summary>Below it stands what the room is about.</summary>
    private string? mainOutlet;

    public ContentMap Write()
    {
        bool hasCarts = plan.Carts.Count > 0;
        var segment = new ContentMap(1) { ["isRoomless"] = !plan.HasRoom };
        if (!hasCarts)
        {
            segment["isAllConnectorsRequire"] = plan.NeedsAll;
            segment["shouldPreZoomFinalObject"] = true;
            segment["finalConnectorsList"] = outlets;
        }
        AddRoom(segment);
        segment["tutorialTextRoot"] = "Place of hints";
        parts["Place of hints"] = new ContentMap(1) { ["at"] = FindPlaceForHints(plan) };
        for (int i = 0; i < plan.Coins.Count; i++)
        {
            var (coin, line) = plan.Coins[i];
            bool isForPets = i > 0 && i == plan.Coins.Count - 1;
            var hanging = new ContentMap(line) { ["from"] = isForPets ? "Prefabs/Collectibles/HiddenCoin" : "Prefabs/Collectibles/Coin", ["at"] = coin };
            parts[$"Coin {coin.X} {coin.Y}"] = hanging;
            // Sand is nearer than the wall.
            if (plan.Sand is { Area: var area } && Vector2.Clamp(coin, area.Lower, area.Upper) == coin)
                hanging["shadowLift"] = -3f;
        }
        foreach (var (name, pipe) in plan.Pipes)
            AddPipe(name, pipe, PlaceFor(name));
        foreach (var (name, pin) in plan.Pins)
            parts[$"Pin {name}"] = new ContentMap(pin.Line)
            {
                ["at"] = pin.Place,
                ["turn"] = TurnTo(pin.Way),
                ["from"] = "Prefabs/Mechanics/Pin",
            };
        AddMud();
        if (plan.Sand is { } sand)
            AddSand(sand, segment);
        if (taps.Count > 0)
            segment["firstConnector"] = AddSource();
        AddHoses();
        if (plan.NeedsAll && mainOutlet is not null)
            segment["mainOutlet"] = mainOutlet;
        var written = new ContentMap(1)
        {
            [hasCarts ? nameof(LevelSegmentDungeon) : nameof(LevelSegment)] = segment,
            ["WaterEffectController"] = "",
        };
        AddCamera(written);
        written["children"] = parts;
        return written;
    }

    private void AddRoom(ContentMap segment)
    {
        parts["Wall"] = new ContentMap(1) { ["from"] = "Prefabs/Rooms/Wall" };
        string template = plan.RoomTemplate;
        var room = new ContentMap(1) { ["from"] = template };
        string[] people = plan.HasRoom ? ["plumber", "client"] : ["plumber"];
        string[] places = ["Plumber place", "Client place"];
        string[] fields = ["plumberSpawnPoint", "girlSpawnPoint"];
        for (int i = 0; i < people.Length && i < plan.People.Count; i++)
        {
            room[people[i]] = plan.People[i];
            // They look at each other; alone one looks at what happens in the middle. A robber among carts is turned round by the room, with all that he does.
            bool looksRight = plan.Carts.Count > 0 || plan.People[i] < (plan.People.Count > 1 ? plan.People[1 - i] : 0);
            segment[fields[i]] = new ContentMap(1)
            {
                ["spawnPoint"] = places[i],
                ["lookSide"] = looksRight ? SpawnSide.Right : SpawnSide.Left,
                ["isSpecialInRoomCharacter"] = i == 1 && plan.Client != SpeciallRoomSkinType.None,
                ["roomSpecialSkinType"] = plan.Client,
            };
        }
        if (HasThirdPlace(template))
        {
            segment["isThreeCharactersSegment"] = true;
            segment["thirdSpawnPoint"] = new ContentMap(1) { ["spawnPoint"] = ThirdPlace, ["lookSide"] = SpawnSide.Right };
        }
        if (plan.HasRoom && plan.ThingPlace is { } thing)
            room["thing"] = thing;
        if (plan.Carts.Count > 0)
            AddCarts(segment, room);      // their sheds stand beside the room
        else
            parts["Sides"] = new ContentMap(1) { ["from"] = "Prefabs/Rooms/Sides" };
        parts[$"Room_{(plan.HasRoom ? plan.Room : "Open")}"] = room;
    }

    /// <summary>In some rooms somebody more waits, such as a pig. The room itself says where.</summary>
    private static bool HasThirdPlace(string room)
    {
        var parts = new List<Transform>();
        Assets.Load<SceneObject>(room)?.GetBelow(parts);
        return parts.Exists(static part => part.Name == ThirdPlace);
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

    /// <summary>A finger shows how the first lump is wiped away.</summary>
    private void AddMud()
    {
        for (int i = 0; i < plan.Mud.Count; i++)
        {
            var (place, line) = plan.Mud[i];
            parts[$"Mud {i + 1}"] = new ContentMap(line) { ["from"] = "Prefabs/Mechanics/Mud", ["at"] = place.WithZ(MudDepth), ["hint"] = i == 0 };
        }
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

    /// <summary>Pipes that turn hang on their wheel, all others on the segment.</summary>
    private ContentMap PlaceFor(string pipe)
    {
        var (name, valve) = plan.Valves.FirstOrDefault(valve => valve.Value.Pipes.Contains(pipe));
        if (valve is null)
            return parts;
        if (!turning.TryGetValue(name, out var below))
        {
            turning[name] = below = new ContentMap(valve.Line);
            // Its pipes keep the places of the segment.
            var group = new ContentMap(valve.Line) { ["at"] = -valve.Place, ["children"] = below };
            parts[$"Valve {name}"] = new ContentMap(valve.Line)
            {
                ["at"] = valve.Place,
                ["from"] = "Prefabs/Mechanics/Valve",
                ["angle"] = valve.IsClockwise ? 90 : -90,
                ["with"] = new ContentMap(valve.Line) { ["Turning"] = new ContentMap(valve.Line) { ["children"] = new ContentMap(valve.Line) { ["Pipes"] = group } } },
            };
        }
        return below;
    }

    private static ContentMap End(string template, Vector2 place, Vector2 way, params ReadOnlySpan<(string Key, object Value)> more)
    {
        var end = new ContentMap(1)
        {
            ["from"] = PipeParts + template,
            ["at"] = place,
            ["turn"] = TurnTo(way),
        };
        foreach (var (key, value) in more)
            end[key] = value;
        return end;
    }

    /// <summary>What turns something that looks up.</summary>
    private static float TurnTo(Vector2 way) => MathF.Round(float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
}
