namespace Tests.Space;

public sealed class TriggerTest : EngineTest
{
    private readonly List<string> story = [];

    [Fact]
    public void Two_that_overlap_at_birth_meet_in_their_first_step_and_only_once()
    {
        Ear("pin").Add<BoxCollider>().Size = new Vector3(1, 4, 1);
        Ear("joint", new Vector3(0, 2.2f, 0)).Add<BoxCollider>();
        Steps(3);
        Assert.Equal(["pin met joint", "joint met pin"], story);
    }

    [Fact]
    public void Moving_by_code_parts_and_joins_them_again_also_through_a_parent()
    {
        var pipes = new SceneObject("pipes");
        var joint = Ear("joint");
        joint.Transform.SetParent(pipes.Transform);
        joint.Add<BoxCollider>();
        new SceneObject("wall").Add<BoxCollider>();
        Steps(1);
        pipes.Transform.Position = new Vector3(100, 100, 100);
        Steps(2);
        pipes.Transform.Position = default;
        Steps(2);
        Assert.Equal(["joint met wall", "joint left wall", "joint met wall"], story);
    }

    [Fact]
    public void Who_is_switched_off_leaves_without_a_word_and_comes_back_anew()
    {
        Ear("pin").Add<BoxCollider>();
        var joint = Ear("joint");
        joint.Add<BoxCollider>();
        var gone = new SceneObject("gone");
        gone.Add<BoxCollider>();
        Steps(1);
        story.Clear();

        gone.DestroyNow();
        joint.IsActive = false;
        Steps(2);
        Assert.Empty(story);

        joint.IsActive = true;
        Steps(1);
        Assert.Equal(["pin met joint", "joint met pin"], story);
    }

    [Fact]
    public void A_fault_in_one_listener_is_logged_and_the_next_is_called()
    {
        var pin = new SceneObject("pin");
        pin.Add<Faulty>();
        pin.Add<Ears>().Story = story;
        pin.Add<BoxCollider>();
        new SceneObject("joint").Add<BoxCollider>();
        Steps(1);
        Assert.Equal(["pin met joint"], story);
        Assert.Contains("on purpose", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_listener_that_has_heard_enough_does_not_keep_the_next_from_hearing()
    {
        var pin = new SceneObject("pin");
        pin.Add<Bored>();
        pin.Add<Ears>().Story = story;
        pin.Add<BoxCollider>();
        new SceneObject("joint").Add<BoxCollider>();
        Steps(1);
        Assert.Equal(["pin met joint"], story);
    }

    [Fact]
    public void A_listener_that_switches_the_other_off_keeps_the_rest_from_hearing()
    {
        new SceneObject("pin").Add<Hermit>();
        World.Find("pin")!.Add<BoxCollider>();
        Ear("joint").Add<BoxCollider>();
        Steps(2);
        Assert.Empty(story);
    }

    /// <summary>Boxes of 2 x 2 x 2, turned and moved; half a diagonal is 1.414.</summary>
    [Theory]
    [InlineData(2.1f, 0, 0, 0, 0, false)]
    [InlineData(1.9f, 0, 0, 0, 0, true)]
    [InlineData(2.3f, 0, 0, 0, 45, true)]
    [InlineData(2.5f, 0, 0, 0, 45, false)]
    [InlineData(1.9f, 1.9f, 0, 0, 0, true)]
    [InlineData(1.9f, 1.9f, 0, 0, 45, false)]
    [InlineData(2.3f, 0, 0, 45, 0, true)]
    [InlineData(2.3f, 0, 1.9f, 45, 0, false)]
    public void Turned_boxes_meet_where_they_really_touch(float x, float y, float z, float aboutY, float aboutZ, bool meet)
    {
        Ear("one").Add<BoxCollider>().Size = new Vector3(2);
        var other = new SceneObject("other");
        other.Transform.LocalScale = new Vector3(-2, 4, 2);
        other.Transform.WorldAngles = new Vector3(0, aboutY, aboutZ);
        other.Transform.Position = new Vector3(x, y, z);
        other.Add<BoxCollider>().Size = new Vector3(1, 0.5f, 1);
        Steps(1);
        Assert.Equal(meet ? ["one met other"] : [], story);
    }

    [Fact]
    public void A_step_allocates_nothing()
    {
        for (int i = 0; i < 60; i++)
        {
            var ball = new SceneObject("ball");
            ball.Transform.Position = new Vector3(i * 0.7f, 0, 0);
            ball.Add<BoxCollider>();
        }
        int turn = 0;
        Assert.Equal(
            0,
            BytesInHundred(() =>
            {
                World.Roots[0].Position = new Vector3(turn++ % 10 * 5, 0, 0);
                SpacePhysics.Step();
            })
        );
    }

    private SceneObject Ear(string name, Vector3 place = default)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = place;
        thing.Add<Ears>().Story = story;
        return thing;
    }

    private static void Steps(int count) => Frames(count, 0.02);

    private sealed class Ears : Component, ITriggerListener
    {
        public List<string> Story { get; set; } = [];

        public void TriggerEntered(Collider other) => Story.Add($"{Owner.Name} met {other.Owner.Name}");

        public void TriggerLeft(Collider other) => Story.Add($"{Owner.Name} left {other.Owner.Name}");
    }

    private sealed class Faulty : Component, ITriggerListener
    {
        public void TriggerEntered(Collider other) => throw new InvalidOperationException("on purpose");
    }

    private sealed class Bored : Component, ITriggerListener
    {
        public void TriggerEntered(Collider other) => this.Destroy();
    }

    private sealed class Hermit : Component, ITriggerListener
    {
        public void TriggerEntered(Collider other) => other.Owner.IsActive = false;
    }
}
