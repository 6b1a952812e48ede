using Kvor.Services;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>Drops and where they come from.</summary>
public sealed class LooseLiquidTest : LiquidTest
{
    [Theory]
    [InlineData(0.02, 50, 10)]
    [InlineData(1 / 60.0, 60, 10)]
    [InlineData(0.25, 4, 10)] // two or three at once
    public void A_source_pours_at_its_rate(double frame, int frames, int drops)
    {
        Source(default).Play();
        Frames(frames, frame);
        Assert.Equal(drops, Drops.Count);
    }

    [Fact]
    public void Drops_of_one_long_frame_come_one_after_the_other()
    {
        Source(default, speed: 4).Play();
        Frame(0.35);
        Assert.Equal([-1, -0.6f, -0.2f], Drops.Select(static drop => drop.Transform.Position.X), static (a, b) => Math.Abs(a - b) < 0.01f);
    }

    [Fact]
    public void Spilled_drops_burst_on_a_rim_and_one_now_and_then_meets_a_hat()
    {
        var walls = Assets.Load<SceneObject>("Prefabs/Rooms/Walls")!.Copy(Segment.Transform);
        var rim = walls.GetBelow<DripEdge>()!;
        List<LiquidType> met = [];
        rim.OnHatMet += met.Add;
        bool isBusy = true;
        rim.FindHat = () => isBusy ? null : new Vector3(4, -9, 0);
        Source(new Vector3(-3, -2, 0), LiquidType.Acid, life: 9).Play();
        Frames(80, 0.1);
        Assert.Empty(met);
        isBusy = false;
        Frames(20, 0.1);
        Assert.Equal([LiquidType.Acid], met);
        Assert.DoesNotContain(Drops, static drop => drop.Transform.Position.Y < -5);
    }

    [Fact]
    public void A_source_that_nobody_sees_stays_silent_until_it_is_played_again()
    {
        var source = Source(new Vector3(0, 21, 0));
        source.Play();
        source.Transform.Position = default;
        Frames(20, 0.1);
        Assert.Empty(Drops);

        source.Play();
        Frame(0.1);
        source.Stop();
        Frames(20, 0.1);
        Assert.Single(Drops);
    }

    [Fact]
    public void Drops_return_to_the_source_that_made_them()
    {
        var (one, other) = (Source(default, life: 1, speed: 3), Source(new Vector3(5, 0, 0), life: 1, speed: 7));
        var drop = Drop(one);
        Assert.Equal(3, drop.Velocity, 0.01f);
        Frames(5, 0.1);
        // Halfway through its life it has lost a quarter of what it loses.
        Assert.Equal(1.84f, drop.Transform.LocalScale.X, 0.01f);

        other.TransferParticle(drop);
        Assert.Equal(new Vector3(5, 0, 0), drop.Transform.Position);
        Frames(11, 0.1);
        Assert.Empty(Drops);

        Assert.NotSame(drop, Drop(other));
        Assert.Same(drop, Drop(one));
        Assert.Equal((new Vector3(5, 0, 0), 7), (drop.Transform.Position, MathF.Round(drop.Velocity)));

        // On its way from the other one again it is not free.
        Frames(11, 0.1);
        other.TransferParticle(drop);
        Assert.NotSame(drop, Drop(one));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(float.PositiveInfinity)]
    public void Endless_drops_that_fall_out_of_the_world_begin_anew(float life)
    {
        var source = Source(new Vector3(0, 3, 0), life: life);
        var drop = Drop(source);
        Assert.Equal(0.2f, drop.Get<FlatBody>()!.Drag);
        drop.Transform.Position = new Vector3(0, -101, 0);
        Frame();
        Assert.Equal(3, drop.Transform.Position.Y, 0.1f);

        // The pipe that poured it is gone.
        source.Owner.DestroyNow();
        drop.Transform.Position = new Vector3(0, -101, 0);
        Frame();
        Assert.Empty(Drops);
    }

    [Fact]
    public void Drops_have_the_colours_of_their_liquid()
    {
        var acid = DataHub.Instance.LiquidData.GetLiquidInfo(LiquidType.Acid);
        var source = Source(default, LiquidType.Acid, color: 7);
        var drop = Drop(source);
        Assert.Equal(acid.baseColors.Count - 1, drop.SourceInfo.colorIndex);
        Assert.Equal(acid.baseColors[^1].G, ColorOf(drop).G, acid.colorVariance);

        // Petrol shimmers: any of its colours will do.
        var petrol = Source(default, LiquidType.Petrol);
        petrol.ConverterLiquid = LiquidType.Petrol;
        petrol.TransferParticle(drop);
        Assert.Equal((LiquidType.Petrol, -1), (drop.Liquid, drop.SourceInfo.colorIndex));
        Assert.Contains(DataHub.Instance.LiquidData.GetLiquidInfo(LiquidType.Petrol).baseColors, color => color.R == ColorOf(drop).R);
    }

    [Fact]
    public void A_pond_is_there_from_the_beginning_and_costs_no_memory()
    {
        Assets.Load<LiquidPool>("Prefabs/Liquid/Pond")!.Copy(Segment.Transform);
        Assert.Equal(100, Drops.Count);
        Assert.All(Drops, drop => Assert.Equal((Segment.LiquidContainer, LayerManager.WaterLayer), (drop.Transform.Parent, drop.Owner.Layer)));

        var source = Source(new Vector3(0, 10, 0), rate: 30, life: 0.5f);
        source.Play();
        Frames(100);
        Assert.Equal(0, BytesInHundredFrames());
    }

    private static Color ColorOf(LiquidParticle drop) => drop.Get<SpriteRenderer>()!.Color;
}
