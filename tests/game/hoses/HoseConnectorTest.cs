/*
 * Tests how connectors find, take and release each other, with plugs and sockets built from small
 * templates instead of a whole scene. The constructor writes the templates and places one movable
 * plug at the origin; each test adds sockets around it with Place. TryConnect and TryDisconnect
 * are then called directly, and Frame or Move lets time pass between them. CleanUp disposes of the
 * written content.
 */
using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>A free end among sockets, without a hose.</summary>
public sealed class HoseConnectorTest : EngineTest
{
    private readonly ContentFixture content = new();
    private readonly HoseConnector plug;

    public HoseConnectorTest()
    {
        // The files have to be written before Place loads them by name.
        content.Write("Data/Hose/Data_Hose.yaml", "!HoseData { hoseTweenSettings: !HoseTweenSettings }");
        content.Write("Plug.yaml", "HoseConnector: { isMovableConnector: yes }\nBoxCollider: { size: [4, 4, 4] }");
        content.Write("Socket.yaml", "HoseConnector:\nBoxCollider: { size: [2, 2, 2] }");
        plug = Place("Plug", 0, 0);
        // Far more than any distance to the sockets used here, so reach plays no part until a test
        // narrows it.
        plug.MaxAvailableLength = 100;
    }

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void The_nearest_usable_socket_takes_it()
    {
        var (near, far, twin) = (Place("Socket", 1, 0), Place("Socket", 2, 0), Place("Socket", -1, 0));
        Frame(0.02);
        List<HoseConnector> all = [far, near, twin];
        // Of two at the same distance the first.
        Assert.Equal(near, plug.GetNearestConnector(all));
        near.IsBlockedByObject = true;
        twin.IsLockedForConnection = true;
        Assert.Equal(far, plug.GetNearestConnector(all));
        (near.IsBlockedByObject, twin.IsLockedForConnection) = (false, false);
        // Only the nearest is asked whether it is in reach.
        (plug.MaxAvailableLength, plug.StartTransformPosition) = (2.5f, new Vector3(4, 0, 0));
        // From the start at 4, the nearest socket at 1 is 3 away and beyond 2.5. The one at 2
        // would be in reach, but is not tried instead.
        Assert.Null(plug.GetNearestConnector(all));
        Assert.False(plug.TryConnect());
    }

    [Fact]
    public void It_needs_a_pause_after_it_was_pulled_out()
    {
        var socket = Place("Socket", 1, 0);
        Frame(0.02);
        Assert.True(plug.TryConnect());
        Assert.True(plug.IsConnected && socket.IsConnected);
        // Half a second in the socket. A disconnect right after joining does not hold up the next
        // attempt, as the end of this test shows.
        Frames(25, 0.02);
        Assert.True(plug.TryDisconnect(isForce: false));
        Assert.False(plug.IsConnected || socket.IsConnected);
        // 49 frames make 0.98 seconds and are refused; two more make 1.02 and are enough, so the
        // pause is about one second.
        Frames(49, 0.02);
        Assert.False(plug.TryConnect());
        Frames(2, 0.02);
        Assert.True(plug.TryConnect());

        // One click too many, right after it has come to sit, is no wish to have it out.
        Assert.True(plug.TryDisconnect(isForce: false));
        // No frame has passed since the last call, and still the plug is not refused.
        Assert.True(plug.TryConnect());
    }

    /// <summary>A socket does not wait for a plug that was called back.</summary>
    [Fact]
    public void A_flight_that_is_given_up_frees_both()
    {
        Action? arrive = null;
        var socket = Place("Socket", 1, 0);
        // Keeps the completion instead of calling it, so the plug stays in flight for as long as
        // the test wants.
        plug.OnConnectionAttempt += (_, completion) => arrive = completion;
        Frame(0.02);
        Assert.True(plug.TryConnect());
        // In flight a plain disconnect is refused and the socket stays reserved; only a forced one
        // gives up the flight and frees both.
        Assert.False(plug.TryDisconnect(isForce: false));
        Assert.True(socket.IsLockedForConnection && !plug.IsConnected);
        Assert.True(plug.TryDisconnect(isForce: true));
        Assert.False(socket.IsLockedForConnection || plug.IsLockedForDisconnection);

        // Away and back takes two frames, 0.04 seconds, so the new attempt is accepted without the
        // pause that follows an ordinary disconnect.
        Move(plug, 50);
        Move(plug, 0);
        Assert.True(plug.TryConnect());
        // This is the completion of the second attempt, which replaced the first. The socket stays
        // locked after it, now because it is taken.
        arrive!();
        Assert.True(plug.IsConnected && socket.IsConnected && socket.IsLockedForConnection);
    }

    [Fact]
    public void Fixed_ends_join_what_they_lie_in()
    {
        var (end, socket) = (Place("Socket", 20, 0), Place("Socket", 20, 0.5f));
        // A free end that dangles near by is no neighbour.
        Place("Plug", 21, 0);
        List<BaseConnector> left = [];
        socket.OnDisconnectedFromAnotherPipeUpdate += (_, other) => left.Add(other);
        // Place has already initialised both, but the first one before the second existed, so they
        // look for neighbours once more.
        end.Initialize();
        socket.Initialize();
        Assert.Equal((socket, end), (end.ToPipeConnector, socket.ToPipeConnector));
        Frame(0.02);
        // Takes the end 30 units away. The socket has to notice by itself and report which
        // connector it lost.
        Move(end, 50);
        Assert.False(socket.IsConnected);
        Assert.Equal([end], left);
    }

    /// <summary>
    /// Copies the template, so that connectors share no state, and sets the position before
    /// Initialize, which joins an end to what it lies in.
    /// </summary>
    private static HoseConnector Place(string template, float x, float y)
    {
        var connector = Assets.Load<HoseConnector>(template)!.Copy();
        connector.Transform.Position = new Vector3(x, y, 0);
        connector.Initialize();
        return connector;
    }

    /// <summary>
    /// Also puts y and z back to 0, then runs a frame so that the new place takes effect.
    /// </summary>
    private static void Move(HoseConnector connector, float x)
    {
        connector.Transform.Position = new Vector3(x, 0, 0);
        Frame(0.02);
    }
}
