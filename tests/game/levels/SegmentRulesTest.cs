using Quellan.Level;
using Quellan.Pipes;
using Quellan.Plans;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Levels;

/// <summary>Faults of a template that nobody would notice before a player does.</summary>
public sealed class SegmentRulesTest : EngineTest
{
    private static readonly Dictionary<string, Action<LevelSegment>> breaks = new()
    {
        ["stands at the origin"] = static segment => segment.Transform.LocalScale *= 2,
        ["needs a RoomMarker"] = static segment => segment.GetBelow<RoomMarker>()!.Owner.DestroyNow(),
        ["call the room or tank"] = static segment => segment.GetBelow<RoomMarker>()!.Owner.Name = "Bathroom",
        ["lies over no socket"] = static segment => segment.GetBelow<CorrugatedHose>()!.Transform.Position += new Vector3(4, 0, 0),
        ["belongs to no pipe"] = static segment => segment.FinalConnectorsList[Below<PipeConnector>(segment)] = [LiquidType.Water],
        ["needs a holder of its own"] = static segment => Below<LevelCoin>(segment),
    };

    public static TheoryData<string> Faults => [.. breaks.Keys];

    [Theory]
    [MemberData(nameof(Faults))]
    public void What_would_fail_silently_is_told(string fault)
    {
        Assert.Empty(Check(static _ => { }));
        Assert.Contains(fault, Assert.Single(Check(breaks[fault])), StringComparison.Ordinal);
    }

    private static List<string> Check(Action<LevelSegment> change)
    {
        var segment = Assets.Load<LevelSegment>("Levels/Bathroom1/first-shower")!.Copy();
        change(segment);
        var controller = segment.Owner.Add<PipesController>();
        segment.Get<WaterEffectController>()!.Initialize(controller, segment.InitConnector, segment.FinalConnectorsList, false, false);
        controller.Initialize();
        List<string> found = [.. SegmentRules.Find(segment)];
        segment.Owner.DestroyNow();
        return found;
    }

    private static T Below<T>(LevelSegment segment)
        where T : Component, new() => new SceneObject("Loose", segment.Transform).Add<T>();
}
