using Quellan.Data;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Tests.Game.Liquids;

/// <summary>The mouth of a funnel. Drops float here, so that they stay where they are put.</summary>
public sealed class FunnelTest : LiquidTest
{
    private readonly FunnelParticlesHandler mouth;
    private readonly List<string> told = [];

    public FunnelTest()
    {
        FlatPhysics.Gravity = default;
        var area = new SceneObject("mouth", Segment.Transform).Add<FlatBox>();
        (area.IsTrigger, area.Size) = (true, new Vector2(4, 4));
        mouth = area.Owner.Add<FunnelParticlesHandler>();
        mouth.Initialization();
        mouth.OnFull += liquid => told.Add($"full of {liquid}");
        mouth.OnEmpty += () => told.Add("empty");
    }

    [Fact]
    public void A_few_drops_fill_it_after_a_while_and_many_at_once()
    {
        Catch(1, LiquidType.Acid);
        Catch(1, LiquidType.Water);
        Frames(19, 0.1);
        Assert.Empty(told);
        Frames(2, 0.1);
        Assert.Equal(["full of Water"], told);

        told.Clear();
        mouth.AddOutputs([Source(new Vector3(9, 0, 0))]);
        Frames(20, 0.1);
        Assert.Equal(["empty"], told);
        Catch(DataHub.Instance.SandLevelsData.ParticlesToActiveFunnel, LiquidType.Fire);
        Assert.Equal(["empty", "full of Fire"], told);
    }

    [Fact]
    public void What_it_caught_pours_out_in_turns_until_it_is_empty()
    {
        var (left, right) = (Source(new Vector3(-9, 0, 0)), Source(new Vector3(9, 0, 0), LiquidType.Acid));
        right.ConverterLiquid = LiquidType.Acid;
        Catch(12, LiquidType.Water);
        Frames(10, 0.1);
        Assert.DoesNotContain(Drops, static drop => Math.Abs(drop.Transform.Position.X) > 5);

        mouth.AddOutputs([left]);
        mouth.AddOutputs([right]);
        Frames(10, 0.1);
        var (lefts, rights) = (Drops.FindAll(static drop => drop.Transform.Position.X < -5), Drops.FindAll(static drop => drop.Transform.Position.X > 5));
        // The left one began alone.
        Assert.InRange(lefts.Count - rights.Count, 1, 2);
        Assert.InRange(lefts.Count + rights.Count, 10, 1 / DataHub.Instance.SandLevelsData.DeleteParticleDelay + 1);
        Assert.All(rights, static drop => Assert.Equal(LiquidType.Acid, drop.Liquid));

        // An end that somebody has closed gets nothing more.
        mouth.RemoveOutputs([left]);
        Frames(30, 0.1);
        Assert.Equal(lefts.Count, Drops.Count(static drop => drop.Transform.Position.X < -5));
        Assert.Equal(["full of Water", "empty"], told);
    }

    [Fact]
    public void What_ends_in_it_runs_off_and_what_comes_after_it_too()
    {
        Catch(6, LiquidType.Water);
        mouth.Swallow();
        Frames(10, 0.1);
        Assert.Empty(Drops);
        Catch(3, LiquidType.Water);
        Frames(10, 0.1);
        Assert.Empty(Drops);
    }

    /// <summary>Drops of each call lie in the mouth, apart from each other.</summary>
    private void Catch(int count, LiquidType liquid)
    {
        var source = Source(default, liquid);
        for (int i = 0; i < count; i++)
            Drop(source).Transform.Position = new Vector3(-1.6f + i % 6 * 0.6f, -1.5f + i / 6 * 0.6f, 0);
        Frame(0.02);
    }
}
