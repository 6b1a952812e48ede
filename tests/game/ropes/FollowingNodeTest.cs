using Quellan.Pipes;

namespace Tests.Game.Ropes;

/// <summary>The piece behind a head that hangs 6 units below its root and looks down.</summary>
public sealed class FollowingNodeTest : EngineTest
{
    private readonly Transform head = new SceneObject("head").Transform;
    private readonly FollowingNode node;

    public FollowingNodeTest()
    {
        head.LocalAngles = new Vector3(0, 0, -90);
        node = new SceneObject("node", head).Add<FollowingNode>();
        node.Transform.LocalPosition = new Vector3(-0.2f, 0, 0);
        node.Initialize(default, default, new Vector3(0, 6, 0), 1);
    }

    private Vector3 Behind => node.Transform.Position - head.Position;

    [Theory]
    [InlineData(0, -0.1f)]
    [InlineData(0.5f, -0.2f)]
    [InlineData(1, -0.3f)]
    public void It_rests_on_its_own_side(float factor, float place)
    {
        node.Initialize(default, default, default, factor);
        Assert.Equal(place, node.Transform.LocalPosition.X, 1e-5f);
    }

    [Fact]
    public void It_trails_and_looks_at_the_head()
    {
        node.IsActive = true;
        for (int i = 0; i < 60; i++)
        {
            head.Position += new Vector3(0.2f, 0, 0);
            node.UpdatePosition();
            Assert.InRange(Behind.Length(), 0.0999f, 0.3001f);
        }
        Assert.True(Behind.X < -0.29f);
        Assert.True(node.Transform.Right.X > 0.98f);
    }

    [Fact]
    public void Going_home_the_head_pushes_it_round()
    {
        node.IsActive = true;
        for (int i = 0; i < 60; i++)
        {
            head.Position += new Vector3(0, 0.05f, 0);
            node.UpdatePosition();
        }
        Assert.Equal(0, Behind.X, 0.01f);
        // Towards the root, where the hose comes from, and not where the head came from.
        Assert.True(Behind.Y > 0.09f);
    }

    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(2, 180, false)]
    [InlineData(30, 0, false)]
    public void Near_a_socket_that_faces_it_it_turns_there(float distance, float turn, bool turns)
    {
        var socket = new SceneObject("socket").Transform;
        socket.Position = new Vector3(distance, 0, 0);
        socket.LocalAngles = new Vector3(0, 0, 90 + turn);
        node.TargetConnector = socket;
        node.IsActive = true;
        for (int i = 0; i < 100; i++)
            node.UpdatePosition();
        Assert.Equal(turns, node.Transform.Right.X > 0.9f);
    }

    [Fact]
    public void Released_it_does_not_move_by_itself_and_finds_back()
    {
        node.IsActive = true;
        head.Position = new Vector3(3, 2, 0);
        node.UpdatePosition();
        node.IsActive = false;
        var place = node.Transform.Position;
        node.UpdatePosition();
        Assert.Equal(place, node.Transform.Position);

        node.CreateDirectionFacingSequence(Vector3.UnitX, 0.25f);
        Frames(20);
        Assert.True(Vector3.Distance(Behind, new Vector3(-0.3f, 0, 0)) < 1e-4f);
        Assert.True(node.Transform.Right.X > 0.999f);
        node.CreateReturnTween(0.6f);
        Frames(40);
        Assert.True(Vector3.Distance(Behind, new Vector3(0, 0.3f, 0)) < 1e-4f);
    }
}
