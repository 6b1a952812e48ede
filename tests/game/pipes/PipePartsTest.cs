using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Pipes;

/// <summary>Tanks, flasks and keys as content has them, at the end of a mouth into which the test pours.</summary>
public sealed class PipePartsTest : EngineTest
{
    private static readonly int maskOffset = Shader.Property("_Mask_Offset");
    private static readonly int coreColor = Shader.Property("_CoreColor");

    private readonly LevelSegment segment = Assets.Load<LevelSegment>("Scenes/Network")!.Copy();

    public PipePartsTest()
    {
        Chance.Seed(3);
        Quellan.Data.DataHub.Instance.PipesData.WaterSpeed = 2;
        segment.Initialize();
        Frames(10, 0.02);
    }

    [Fact]
    public void A_tank_fills_and_rejoices_each_time_its_liquid_comes()
    {
        var tank = Part<Pump>("Left tank");
        var (word, glass) = (tank.GetBelow<SpriteRenderer>(evenInactive: true)!, Glass(tank));
        Rejoices();
        Frames(41, 0.02);
        Assert.Equal(-0.14f, glass.GetFloat(maskOffset), 0.001f);
        Assert.Equal(Color.Parse("A8F21F"), glass.GetColor(coreColor));
        Frames(40, 0.02);
        Assert.False(word.Owner.IsActive);
        Rejoices();
        Assert.Equal(-0.14f, glass.GetFloat(maskOffset), 0.001f);

        // What it did not want fills it, too.
        tank.SetWaterFlowActivity(true, LiquidType.Water);
        Assert.False(IsLeverUp());
        tank.HasActiveWaterFlow = false;
        Frames(41, 0.02);
        Assert.Equal(0.52f, glass.GetFloat(maskOffset), 0.001f);

        void Rejoices()
        {
            int taps = Haptics.Count(HapticType.Selection);
            tank.SetWaterFlowActivity(true, LiquidType.Acid);
            Frames(10, 0.02);
            Assert.Equal(taps + 2, Haptics.Count(HapticType.Selection));
            Assert.True(word.Owner.IsActive);
            Assert.True(Vector3.Distance(tank.Transform.Position + new Vector3(0, 6, -2), word.Transform.Position) < 0.01f);
            Assert.True(IsLeverUp());
        }

        bool IsLeverUp() => tank.GetBelow<Animator>()!.GetBool("isActive");
    }

    [Fact]
    public void A_tank_is_not_glad_of_what_was_cut_off_on_its_way()
    {
        var (mouth, tank) = (Part<Pipe>("Way to the flask").Connectors[0], Part<Pump>("Left tank"));
        Pour();
        Frames(25, 0.02);
        segment.InitConnector = Part<Pipe>("Other way").Connectors[0];
        segment.Get<WaterEffectController>()!.OnWaterRouteUpdated_UpdateWaterEffect(null, null, mouth);
        // It still washes the key out.
        Until(() => Part<KeyPipe>("Key").HasActiveWaterFlow);
        for (int i = 0; i < 100; i++)
        {
            Frame(0.02);
            Assert.False(tank.HasActiveWaterFlow);
        }
    }

    [Fact]
    public void A_broken_tank_spills_until_the_segment_begins_anew()
    {
        var tank = Part<Pump>("Right tank");
        tank.Connectors[0].Liquid = LiquidType.Petrol;
        tank.Break();
        Assert.Null(tank.GetBelow<MeshRenderer>()!.GetAbove<LevelObjectDestructionHandler>());
        Assert.True(tank.GetBelow<Animator>()!.GetBool("isBroken"));
        Assert.True(tank.GetBelow<LiquidSource>()!.IsEmitting || Camera.Main is null);

        segment.ResetSegment();
        Frame();
        Assert.False(tank.GetBelow<Animator>()!.GetBool("isBroken"));
        Assert.Null(tank.GetBelow<LiquidSource>());
    }

    /// <summary>Water comes into the flask, acid leaves it, and the key is washed out on its way. A restart in time keeps it.</summary>
    [Fact]
    public void A_flask_brews_and_a_key_is_washed_out()
    {
        int keys = 0;
        Quellan.Level.LevelCollectible.OnCollect += _ => keys++;
        var (flask, arm) = (Part<ConverterPipe>("Flask"), Part<KeyPipe>("Key"));
        var glass = Glass(flask);
        Assert.Equal(0.2f, glass.GetFloat(maskOffset));
        Assert.Equal(Color.Parse("A8F21F"), glass.GetColor(coreColor));

        Pour();
        Assert.Equal(LiquidType.Water, flask.NearPipes[0].LiquidInPipe);
        Assert.Equal(LiquidType.Acid, arm.LiquidInPipe);
        Frames(25, 0.02);
        Assert.InRange(glass.GetFloat(maskOffset), 0.55f, 0.65f);
        // At the flask's own inlet.
        var drops = flask.Connectors[0].GetBelow<ParticlesColorSetter>()!;
        Assert.Equal(Color.Parse("33BDFF"), drops.Get<ParticleEffect>()!.ColorOverLife!.At(0));
        Assert.Equal(Color.Parse("A8F21F"), drops.Get<ParticleEffect>()!.ColorOverLife!.At(1));

        Until(() => arm.HasActiveWaterFlow);
        segment.InitConnector = null;
        segment.ResetSegment();
        Frames(60, 0.02);
        Assert.Equal(0, keys);

        Pour();
        Until(() => arm.HasActiveWaterFlow);
        Frames(11, 0.02);
        Assert.Equal(0, keys);
        Frames(3, 0.02);
        Assert.Equal(1, keys);
    }

    /// <summary>The new colour's times begin where the old one's end.</summary>
    [Theory]
    [InlineData(new[] { 0, 0.5f }, new[] { 0.6f, 1 }, new[] { 0, 0.5f, 0.6f, 1 })]
    [InlineData(new[] { 0, 0.1f }, new[] { 0.2f, 0.3f, 0.4f }, new[] { 0, 0.1f, 0.2f, 0.3f, 0.4f })]
    public void Drops_change_their_colour_on_the_way_in(float[] old, float[] @new, float[] times)
    {
        var effect = new SceneObject("flask").Add<ConverterLiquidEffectController>();
        effect.EndColor = Color.White;
        var keys = effect.Colors(Color.Black, old, @new).Colors;
        Assert.Equal(times, keys.Select(static key => key.Time));
        Assert.Equal(old.Length, keys.Count(static key => key.Color == Color.Black));
    }

    [Fact]
    public void What_blinks_pulses_once_a_second_and_comes_to_rest()
    {
        var wheel = new SceneObject("wheel");
        wheel.Add<MeshRenderer>();
        wheel.Transform.LocalScale = new Vector3(2);
        var blinker = wheel.Add<BlinkTweener>();
        blinker.Initialize(wheel);
        blinker.StartBlinkEffect();
        // It blinks on its own object here, whose scale it sets back first.
        Frames(75, 0.02);
        Assert.Equal(2.2f, wheel.Transform.LocalScale.X, 0.01f);
        blinker.StopBlinkEffect();
        Frames(100, 0.02);
        Assert.Equal(2, wheel.Transform.LocalScale.X, 0.01f);
    }

    /// <summary>As if a hose with water had been plugged into the mouth.</summary>
    private void Pour()
    {
        var mouth = Part<Pipe>("Way to the flask").Connectors[0];
        mouth.Liquid = LiquidType.Water;
        segment.InitConnector = mouth;
        segment.Get<PipesController>()!.UpdateRoute();
    }

    private static void Until(Func<bool> condition)
    {
        for (int i = 0; i < 500 && !condition(); i++)
            Frame(0.02);
        Assert.True(condition());
    }

    private static PropertySet Glass(Pipe pipe)
    {
        var renderers = new List<MeshRenderer>();
        pipe.GetBelow(renderers);
        return renderers.SelectMany(static one => one.Materials).First(static one => one.Shader.Has(maskOffset)).Properties;
    }

    private T Part<T>(string name)
        where T : Component
    {
        var all = new List<T>();
        segment.GetBelow(all);
        return all.First(one => one.Name == name || one.Transform.Parent?.Name == name);
    }
}
