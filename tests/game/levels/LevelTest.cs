using System.Reflection;
using Kvor.Services;
using Modules.General;
using Quellan.Game;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game;

public sealed class LevelTest : EngineTest
{
    private readonly ContentFixture content = new();
    private readonly LevelContent.Screen screen = new();
    private readonly List<string> heard = [];

    public LevelTest()
    {
        LevelContent.Write(content);
        Assets.Load<GameManager>("Game")!.Copy();
        Levels.InGameScreen = screen;
        var events = ServicesHub.Instance.GameEventService.LevelEvents;
        // What a segment brings along asks for the level at once.
        events.SubLevelStarted += () => heard.Add(Levels.ActiveLevel is null ? "nothing" : "segment");
        events.LevelFinished += result => heard.Add(result.ToString());
        Levels.Initialize();
    }

    private static ILevelService Levels => ServicesHub.Instance.LevelService;

    private static Level Level => Levels.ActiveLevel!;

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void Segments_follow_one_another_to_the_end()
    {
        var seen = new List<LevelSegmentBase?>();
        Levels.OnSegmentStart += level => seen.Add(level.ActiveSegment);
        Levels.StartLevel();
        var first = Level.ActiveSegment!;
        first.Complete(true, LiquidType.Water);
        Frames(5, 0.19);
        Assert.Empty(screen.Reports);
        Frames(2, 0.1);
        Assert.Equal([true], screen.Reports);

        screen.GoOn!(true);
        Frame();
        Assert.True(first.IsDestroyed && ServicesHub.Instance.PlayerDataService.WasFirstSegmentCompleted);
        Assert.Equal((1, 1, true), (Level.CurrentSegmentIndex, screen.Stage, Level.ActiveSegment!.IsRoomless));
        // Without a room the report comes sooner.
        Level.ActiveSegment.Complete(true, LiquidType.Water);
        Frames(2, 0.3);
        Assert.Equal([true, true], screen.Reports);
        screen.GoOn(true);
        Assert.Equal((2, 2, 2), (screen.Stage, seen.Count, seen.Distinct().Count()));
        Assert.Equal(["segment", "segment", "Complete"], heard);
    }

    [Fact]
    public void A_segment_is_reported_once_and_the_last_outcome_before_it_counts()
    {
        Levels.StartLevel();
        var segment = Level.ActiveSegment!;
        segment.Complete(true, LiquidType.Water);
        Frame(0.5);
        segment.Complete(false, LiquidType.Acid);
        Frames(3, 0.5);
        segment.Complete(false, LiquidType.Acid);
        Frames(4, 0.5);
        Assert.Equal([false], screen.Reports);
        // Nothing is left to restart.
        Levels.ResetSegment();
        Assert.Equal(["segment"], heard);

        // The same segment, built anew, is reported again.
        Levels.PreloadLevel(Level.CurrentSegmentIndex);
        Level.ActiveSegment!.Complete(true, LiquidType.Water);
        Frames(3, 0.5);
        Assert.Equal([false, true], screen.Reports);
    }

    [Fact]
    public void Much_may_happen_while_an_advertisement_stands_between()
    {
        var beforeSegment = StandBetween<IAdvertisingManager>();
        var beforeRestart = StandBetween<IUiAdsController>();
        Levels.StartLevel();
        Assert.Null(Level.ActiveSegment);
        beforeSegment.End();

        Levels.ResetSegment();
        beforeRestart.End();
        Assert.Equal(["segment", "segment"], heard);

        // The player wants to restart, and the liquid is quicker.
        Levels.ResetSegment();
        Level.ActiveSegment!.Complete(true, LiquidType.Water);
        beforeRestart.End();
        Frames(4, 0.5);
        Assert.Equal([true], screen.Reports);

        // He leaves before the next segment has come.
        screen.GoOn!(true);
        Levels.DisposeActiveLevel();
        beforeSegment.End();
        Assert.Equal(["segment", "segment"], heard);
    }

    [Fact]
    public void A_level_that_is_left_says_nothing_more()
    {
        Levels.StartLevel();
        Level.ActiveSegment!.Complete(true, LiquidType.Water);
        Levels.DisposeActiveLevel();
        Frames(4, 0.5);
        Assert.Empty(screen.Reports);
        Assert.Null(Levels.ActiveLevel);
    }

    [Fact]
    public void The_camera_breathes_travels_and_always_comes_home()
    {
        Levels.StartLevel();
        var camera = GameManager.Instance!.GameCamera;
        var events = ServicesHub.Instance.GameEventService.LevelEvents;
        var home = camera.Transform.Position;

        events.ConnectHose();
        var (least, most) = (20f, 20f);
        for (int i = 0; i < 40; i++)
        {
            Frame(0.01);
            (least, most) = (Math.Min(least, camera.OrthographicSize), Math.Max(most, camera.OrthographicSize));
        }
        Assert.InRange(least, 19.65f, 19.9f);
        Assert.InRange(most, 20.1f, 20.35f);
        Assert.Equal(20, camera.OrthographicSize);

        // The player does not wait for the end of a journey.
        events.PlayCompleteSegmentAnimation(new Vector3(3, -9, 0), 14);
        Frames(3, 0.1);
        Assert.NotEqual(home, camera.Transform.Position);
        events.ResetSublevel();
        Frames(10, 0.1);
        Assert.Equal((home, 20), (camera.Transform.Position, camera.OrthographicSize));

        bool isBack = false;
        events.PrezoomSegmentObject(new Vector3(3, -9, 0), 7, () => isBack = true);
        Frames(5, 0.1);
        Assert.Equal((new Vector3(3, -9, home.Z), 7), (camera.Transform.Position, camera.OrthographicSize));
        Assert.False(isBack);
        Frames(13, 0.1);
        Assert.Equal((home, 20, true), (camera.Transform.Position, camera.OrthographicSize, isBack));

        isBack = false;
        events.PrezoomSegmentObject(new Vector3(3, -9, 0), 7, () => isBack = true);
        camera.Get<CameraTweener>()!.SetBaseValues();
        Frames(20, 0.1);
        Assert.Equal((home, 20, false), (camera.Transform.Position, camera.OrthographicSize, isBack));
    }

    private static Advertisement<T> StandBetween<T>()
        where T : class
    {
        var made = (Advertisement<T>)(object)DispatchProxy.Create<T, Advertisement<T>>();
        Services.CreateServiceSingleton<T, Advertisement<T>>(made);
        return made;
    }

    /// <summary>Covers the screen until the test ends it, whoever asked for it.</summary>
    public class Advertisement<T> : DispatchProxy
    {
        private Action<AdActionResultType>? whenOver;

        public void End() => whenOver!(AdActionResultType.Success);

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            whenOver = (Action<AdActionResultType>)args![^1]!;
            return null;
        }
    }
}
