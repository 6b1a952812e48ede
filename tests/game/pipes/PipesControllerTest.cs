using Modules.Sound;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Pipes;

/// <summary>What follows when the player plugs a hose in and pulls it out.</summary>
public sealed class PipesControllerTest : EngineTest
{
    private readonly SoundManager manager = Assets.Load<SoundManager>("Prefabs/Sound/SoundManager")!.Copy();
    private readonly LevelSegment segment = Assets.Load<LevelSegment>("Scenes/Network")!.Copy();
    private readonly HashSet<AudioSource> heard = [];
    private readonly List<AudioSource> sources = [];
    private int routes;

    public PipesControllerTest()
    {
        // Somebody speaks at every second plug.
        Chance.Source = new Second();
        segment.Initialize();
        segment.Get<PipesController>()!.OnWaterRouteUpdated += (_, _, _) => routes++;
        Frames(6, 0.02);
        Assert.Equal(1, routes);
    }

    [Fact]
    public void A_plug_clicks_and_every_now_and_then_somebody_is_glad()
    {
        var (hose, mouth) = (Part<CorrugatedHose>("Water hose"), Part<Pipe>("Way to the flask").HoseConnectors[0]);
        Assert.Equal(["click_1"], Plug(hose, mouth));
        PullOut(hose);
        Assert.Equal(["click_1", "male_voice_small_reaction_gofra_take_05"], Plug(hose, mouth));
        PullOut(hose);
        // At an outlet all wait for what comes of it.
        segment.FinalConnectorsList[mouth] = [LiquidType.Water];
        Assert.Equal(["click_1"], Plug(hose, mouth));
        PullOut(hose);
        Assert.Equal(["click_1"], Plug(hose, mouth));
    }

    [Fact]
    public void The_hose_that_was_used_last_lies_in_front()
    {
        var (water, petrol) = (Part<CorrugatedHose>("Water hose"), Part<CorrugatedHose>("Petrol hose"));
        Assert.Equal((2, 4), (Depth(water), Depth(petrol)));
        Plug(petrol, Part<Pipe>("Other way").HoseConnectors[0]);
        Assert.Equal((4, 2), (Depth(water), Depth(petrol)));

        static float Depth(CorrugatedHose hose) => hose.Get<ElasticRopeController>()!.CurrentZPos;
    }

    /// <summary>Dry ends change nothing; an end that pours is led on, once. Pulled out, its pipe runs dry.</summary>
    [Fact]
    public void The_route_is_worked_out_when_liquid_takes_another_way()
    {
        var (hose, pipe) = (Part<CorrugatedHose>("Water hose"), Part<Pipe>("Way to the flask"));
        var dry = Part<CorrugatedHose>("Petrol hose");
        dry.FreeConnector!.IsEffectEnabled = false;
        Plug(dry, Part<Pipe>("Other way").HoseConnectors[0]);
        Assert.Equal(1, routes);
        PullOut(dry);
        Frames(200, 0.02);
        Assert.True(hose.FreeConnector!.IsPouring);
        int before = routes;
        Plug(hose, pipe.HoseConnectors[0]);
        Assert.Equal(before + 1, routes);
        Assert.Equal(LiquidType.Water, pipe.LiquidInPipe);
        PullOut(hose);
        Assert.Equal(before + 2, routes);
        Assert.Equal(LiquidType.None, pipe.LiquidInPipe);

        before = routes;
        segment.ResetSegment();
        Assert.Equal(before + 1, routes);
    }

    private List<string> Plug(CorrugatedHose hose, HoseConnector mouth)
    {
        Listen();
        var head = hose.GetBelow<HoseMovementHandler>()!;
        head.OnFingerTouch(head.Transform.Position.Flat);
        head.OnFingerDrag((mouth.Transform.Position + 4 * Vector3.UnitY).Flat);
        Frames(40, 0.02);
        head.OnFingerTouchEnd();
        for (int i = 0; i < 50 && !hose.FreeConnector!.IsConnected; i++)
            Frame(0.02);
        Frame(0.001);
        Assert.True(hose.FreeConnector!.IsConnected);
        return Listen();
    }

    private static void PullOut(CorrugatedHose hose)
    {
        var head = hose.GetBelow<HoseMovementHandler>()!;
        head.OnFingerTouch(head.Transform.Position.Flat);
        head.OnFingerDrag((hose.Transform.Position - 4 * Vector3.UnitY).Flat);
        Frames(40, 0.02);
        head.OnFingerTouchEnd();
        Frames(60, 0.02);
        Assert.False(hose.FreeConnector!.IsConnected);
    }

    /// <summary>Clicks and voices since the last time.</summary>
    private List<string> Listen()
    {
        // A voice is read beside the game.
        Beside.CatchUp();
        Frame(0.001);
        World.All(sources);
        var clips = sources.Where(heard.Add).Select(static source => source.Clip).ToList();
        return [.. ((string[])["click_1", "male_voice_small_reaction_gofra_take_05"]).Where(key => clips.Contains(manager.Catalogue[key].LoadReferencedClip()))];
    }

    private T Part<T>(string name)
        where T : Component => segment.Transform.Children.First(child => child.Name == name).Get<T>()!;

    private sealed class Second : Random
    {
        public override int Next(int minValue, int maxValue) => Math.Min(minValue + 1, maxValue - 1);
    }
}
