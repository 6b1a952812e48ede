using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Game;
using Quellan.Pipes;

namespace Scenes;

/// <summary>Levels from their beginning to their end, and the screens over them.</summary>
public sealed class GameScenes : SceneBook
{
    private static ILevelService Levels => ServicesHub.Instance.LevelService;

    private static LevelSegmentBase? Segment => Levels.ActiveLevel?.ActiveSegment;

    /// <summary>The same scene as in the game.</summary>
    public IEnumerable<SceneStep> PlayLevels()
    {
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("a segment is there", static () => Segment is not null);
        yield return Watch("play", 2);
        foreach (var step in Plug("Hose a", "shower"))
            yield return step;
        yield return Watch("water runs", 14);
    }

    /// <summary>Drags a hose to the mouth of a pipe, as a player does.</summary>
    private static IEnumerable<SceneStep> Plug(string hose, string pipe)
    {
        var plug = Part(hose).GetBelow<CorrugatedHose>()!.FreeConnector!;
        var mouth = Part(pipe).GetBelow<HoseConnector>()!;
        yield return Do($"take {hose}", () => Pointer.Report(Seen(plug), true));
        yield return Watch("it gives way", 0.1f);
        var start = Seen(plug);
        for (int i = 1; i <= 10; i++)
        {
            var place = Vector2.Lerp(start, Seen(mouth), i / 10f);
            yield return Do($"pull it to the {pipe}", () => Pointer.Report(place, true));
            yield return Watch("it comes", 0.06f);
        }
        yield return Do("let go", () => Pointer.Report(Seen(mouth), false));
        yield return Until("it sits", () => plug.IsConnected, 1.5f);
    }

    private static Transform Part(string name) => Segment!.Transform.Children.First(part => part.Owner.Name == name);

    private static Vector2 Seen(Component thing) => GameManager.Instance!.GameCamera.WorldToScreen(thing.Transform.Position).Flat;

    public IEnumerable<SceneStep> LevelResult()
    {
        Sheet.Eye();
        var canvas = CanvasRect.New("canvas");
        canvas.Owner.Add<Canvas>();
        var result = Assets.Load<LevelResult>("Prefabs/Gui/Level/Result")!.Copy(canvas);
        yield return Do("two stars", () => result.Show(new ResultUnlockSettings { StarsReward = 2, CoinsReward = 115 }));
        yield return Watch("they land, and the coins are counted", 3);
    }
}
