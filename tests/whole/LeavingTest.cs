using System.Runtime.CompilerServices;
using Kvor.Services;
using Modules.General;
using Quellan.Data;
using Quellan.Game;
using Scenes;

namespace Tests;

/// <summary>What the player has behind him makes room for what comes.</summary>
public sealed class LeavingTest : EngineTest
{
    private const double Step = 1 / 30.0;

    /// <summary>With its last segment: nothing takes the place of what is still remembered.</summary>
    [Theory]
    [InlineData(LevelType.LevelFebruaryKitchen1)]
    [InlineData(LevelType.LevelFebruaryDungeon1)]
    [InlineData(LevelType.LevelFebruarySwampy1)]
    public void Nobody_remembers_a_level_that_is_over(LevelType kind)
    {
        var level = Play(SolveLast(kind));
        Frames(60, Step);
        GC.Collect();
        Assert.False(level.IsAlive);
    }

    [Theory]
    [InlineData("the people cheer")]
    [InlineData("the report")]
    public void A_level_that_is_won_stays_won_when_the_game_is_closed_there(string moment)
    {
        var run = SolveLast(LevelType.LevelFebruaryKitchen1);
        while (run.Step is { Name: not "\"Continue\" can be pressed" })
            run.Frame(Step);
        FramesUntil(static () => ServicesHub.Instance.LevelService.ActiveLevel is { IsSuccessCurrentSegment: true });
        if (moment == "the report")
            FramesUntil(static () => Hand.FindButton("Continue") is not null);
        int level = ServicesHub.Instance.PlayerDataService.CurrentLevel;
        Application.End();
        Assert.Equal(level + 1, Preferences.GetInt("current_level"));
        Assert.NotEqual("", CustomPrefs.GetString("owed_rewards", ""));
    }

    [Fact]
    public void A_level_whose_end_was_skipped_for_a_film_is_won_when_the_game_is_closed_on_it()
    {
        var run = SceneCatalog.Start("ending Gas1/no-smoking: a in hat");
        while (run.Step is not null)
            run.Frame(Step);
        Frames(90, Step);
        int level = ServicesHub.Instance.PlayerDataService.CurrentLevel;
        Hand.Click(Hand.FindButton("Skip")!);
        Frames(240, Step);
        Application.End();
        Assert.Equal(level + 1, Preferences.GetInt("current_level"));
    }

    private static SceneRun SolveLast(LevelType kind)
    {
        var last = Assets.Load<LevelData>($"Levels/{kind}")!.LevelSegments[^1].segmentType;
        return SceneCatalog.Start($"solve {DataHub.Instance.Segments.TemplatePaths[last].path["Levels/".Length..]}");
    }

    /// <summary>Apart, since a method keeps what it has held until it ends.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Play(SceneRun run)
    {
        WeakReference? level = null;
        while (run.Step is { } step)
        {
            if (step.Name == "look who is waiting")
                level ??= new WeakReference(Assert.IsType<Level>(ServicesHub.Instance.LevelService.ActiveLevel));
            run.Frame(Step);
        }
        return level!;
    }
}
