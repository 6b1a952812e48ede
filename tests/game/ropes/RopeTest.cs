using Quellan.Pipes;

namespace Tests.Game.Ropes;

/// <summary>The body of a hose between its fixed end at (-4.5, 11.5) and a head that is pulled about.</summary>
public sealed class RopeTest : EngineTest
{
    private readonly ElasticRopeController rope = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy();

    private Transform Head => rope.GetBelow<FollowingNode>()!.Transform.Parent!;

    private Vector2 Tail => Head.GetBelow<FollowingNode>()!.Transform.Child(1).Position.Flat;

    private Vector3 Middle => Place(20);

    [Fact]
    public void It_swings_alike_at_any_frame_rate()
    {
        var places = new List<Vector2>();
        foreach (int rate in (int[])[50, 30, 60, 144])
        {
            Head.Position = new Vector3(-4.5f, 5.5f, 0);
            Frames(3 * rate, 1.0 / rate);
            Head.Position = new Vector3(1.5f, 8.5f, 0);
            Frames(rate / 10, 1.0 / rate);
            places.Add(Middle.Flat);
        }
        Assert.All(places, place => Assert.Equal(places[0], place, (one, other) => Vector2.Distance(one, other) < 0.05f));
        Frames(100);
        Assert.True(Vector2.Distance(places[0], Middle.Flat) > 0.1f, "It swings no more.");
    }

    [Fact]
    public void It_moves_in_every_picture_and_never_leaves_its_ends()
    {
        Frames(50);
        for (int i = 0; i < 40; i++)
        {
            var before = Middle;
            Head.Position += new Vector3(0.05f, 0.02f, 0);
            Frame(1 / 144.0);
            Assert.NotEqual(before, Middle);
            Assert.Equal(Tail, Place(39).Flat, Near);
            Assert.Equal(new Vector2(-4.5f, 11.9f), Place(0).Flat, Near);
        }
    }

    [Fact]
    public void A_hose_that_is_turned_is_not_drawn_turned_twice()
    {
        var turned = Assets.Load<ElasticRopeController>("Scenes/Rope")!.Copy(default, Angles.ToRotation(new Vector3(0, 0, 90)));
        Frame();
        // It hangs to the right now.
        Assert.Equal(new Vector2(5.7f, 0), turned.SplinePoints[39].AsVector3().Flat, Near);
        Assert.Equal(0, turned.Transform.Child(turned.Transform.ChildCount - 1).WorldAngles.Z, 0.01f);
    }

    [Fact]
    public void Pulled_to_its_end_it_trembles_until_it_is_let_go()
    {
        Frames(100);
        var calm = Middle;
        rope.SetTensionTweenState(true);
        float widest = 0;
        for (int i = 0; i < 30; i++)
        {
            Frame(0.02);
            widest = Math.Max(widest, Vector3.Distance(calm, Middle));
        }
        Assert.InRange(widest, 0.03f, 0.5f);
        rope.SetTensionTweenState(false);
        Frames(100);
        Assert.Equal(calm.Flat, Middle.Flat, Near);
    }

    [Fact]
    public void Its_place_in_the_order_is_a_depth()
    {
        float connectorDepth = 0;
        rope.FreeConnectorPlacement = depth => connectorDepth = depth;
        rope.FreeConnectorPlacement = static _ => Assert.Fail("The first one stays.");
        foreach (int index in (int[])[0, 2])
        {
            rope.UpdateZPos(index);
            Frame();
            Assert.Equal(2 * index + 2, connectorDepth);
            Assert.All(rope.SplinePoints, point => Assert.Equal(2 * index + 2, point.Z));
        }
    }

    [Fact]
    public void Taken_in_hand_it_is_in_front_at_once_but_its_shadow_glides()
    {
        rope.UpdateZPos(3);
        Frames(60);
        Assert.Equal(3, Lit(), 0.01f);
        rope.Transform.Position = rope.Transform.Position with { Z = -6 };
        rope.CurrentZPos = 0;
        Frame(1 / 144.0);
        Assert.InRange(Lit(), 2, 2.99f);
        Frames(60);
        Assert.Equal(0, Lit(), 0.01f);

        // Where the lamp sees its middle.
        float Lit() => Place(20).Z - rope.Body.ShadowLift;
    }

    [Fact]
    public void A_blow_runs_through_it_and_dies_away()
    {
        Frames(100);
        var calm = Middle.Flat;
        rope.Kick(Vector3.UnitX);
        Frames(6);
        Assert.True(Middle.X > calm.X + 0.3f);
        Frames(100);
        Assert.Equal(calm, Middle.Flat, Near);
    }

    [Fact]
    public void A_frame_allocates_nothing() => Assert.Equal(0, BytesInHundredFrames());

    private Vector3 Place(int point) => rope.Transform.Position + rope.SplinePoints[point].AsVector3();

    private static bool Near(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < 0.01f;
}
