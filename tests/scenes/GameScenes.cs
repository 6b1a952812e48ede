using Kvor.Services;
using Modules.UiKit;
using Quellan.Game;

namespace Scenes;

/// <summary>Levels from their beginning to their end, and the screens over them.</summary>
public sealed class GameScenes : SceneBook
{
    /// <summary>The same scene as in the game.</summary>
    public IEnumerable<SceneStep> PlayLevels()
    {
        var game = Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        yield return Until("a segment is there", static () => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null);
        yield return Watch("play", 3);
    }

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
