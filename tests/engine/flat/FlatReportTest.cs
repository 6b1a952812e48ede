namespace Tests.Flat;

public sealed class FlatReportTest : FlatTest
{
    private readonly List<string> story = [];
    private readonly List<Collision> collisions = [];

    /// <summary>A coin that only waits, and a hose end that only code moves.</summary>
    [Fact]
    public void A_dragged_hose_bumps_into_a_resting_coin()
    {
        var coin = Ear("coin", 5, 0);
        coin.Add<CircleCollider>().Radius = 1;
        var hose = Ear("hose", 0, 0);
        hose.Add<CircleCollider>().Radius = 1;
        hose.Add<FlatBody>().IsKinematic = true;
        for (int i = 0; i < 30; i++)
        {
            hose.Transform.Position += new Vector3(0.2f, 0, 0);
            Steps(1);
        }
        Assert.Equal(["coin hit by hose", "hose hit by coin"], story);
        Assert.Equal(10, collisions[0].Velocity.X, 0.01f);
        Assert.Equal(-10, collisions[1].Velocity.X, 0.01f);
        Assert.Equal(4, collisions[0].Point.X, 0.15f);
    }

    /// <summary>The edges along a hose belong to the body above them.</summary>
    [Fact]
    public void An_edge_that_is_rewritten_bumps_into_things()
    {
        Ear("coin", 5, 0).Add<CircleCollider>().Radius = 1;
        var hose = At("hose", 0, 0);
        hose.Add<FlatBody>().IsKinematic = true;
        var edge = new SceneObject("edge", hose.Transform).Add<EdgeCollider>();
        for (int i = 0; i < 10; i++)
        {
            edge.SetPoints([new(0, -3), new(i * 0.5f, 0), new(0, 3)]);
            Steps(1);
        }
        Assert.Equal(["coin hit by edge"], story);
    }

    /// <summary>Liquid breaks a bottle if it comes fast enough; what counts is the speed before the blow.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(30)]
    public void A_drop_tells_how_fast_it_came(float speed)
    {
        Ear("bottle", 0, 0).Add<FlatBox>();
        var drop = Drop(0, 2);
        drop.Gravity = 0;
        drop.Velocity = new Vector2(0, -speed);
        Steps(50);
        Assert.Equal(["bottle hit by drop"], story);
        Assert.Equal(-speed, collisions[0].Velocity.Y, 0.01f);
        Assert.Equal(0.5f, collisions[0].Point.Y, 0.1f);
    }

    [Fact]
    public void Scenery_does_not_collide_with_scenery()
    {
        var coin = Ear("coin", 0, 0.9f);
        coin.Add<CircleCollider>();
        Box("sand", 0, 0, 4, 1);
        coin.Transform.Position = new Vector3(0, 0.95f, 0);
        Steps(3);
        Assert.Empty(story);
    }

    [Fact]
    public void Triggers_meet_whatever_moves_them()
    {
        var funnel = Ear("funnel", 0, 0);
        funnel.Add<FlatBox>().IsTrigger = true;
        var head = Ear("head", 0.5f, 0);
        head.Add<CircleCollider>().IsTrigger = true;
        Steps(2);
        Assert.Equal(["funnel entered by head", "head entered by funnel"], story);

        story.Clear();
        head.Transform.Position = new Vector3(5, 0, 0);
        Drop(0, 2);
        Steps(40);
        Assert.Equal(["funnel entered by drop"], story);

        story.Clear();
        head.Transform.Position = default;
        Steps(1);
        Assert.Equal(["funnel entered by head", "head entered by funnel"], story);
    }

    private SceneObject Ear(string name, float x, float y)
    {
        var thing = At(name, x, y);
        thing.Add<Ears>().Test = this;
        return thing;
    }

    private sealed class Ears : Component, ICollisionListener, IFlatTriggerListener
    {
        public FlatReportTest? Test { get; set; }

        public void CollisionBegan(in Collision collision)
        {
            Test!.story.Add($"{Owner.Name} hit by {collision.Other.Owner.Name}");
            Test.collisions.Add(collision);
        }

        public void TriggerEntered(FlatCollider other) => Test!.story.Add($"{Owner.Name} entered by {other.Owner.Name}");
    }
}
