/*
 * Follows one hose through its moves in a real scene: held in the hand, flying to a socket,
 * swinging home, and pulsing with water. The tests play the finger through the fixture's Pull and
 * PlugIn or the head's touch methods, let frames pass, and read the state of head, plug and mouth.
 * Several of them interrupt a move halfway and check that no lock or reservation is left behind.
 * The counts of frames matter, since they decide which phase of a move is looked at.
 */
using Quellan.Pipes;

namespace Tests.Game.Hoses;

/// <summary>What a hose does by itself, and what ends it.</summary>
public sealed class HoseMovesTest : HoseFixture
{
    /// <summary>
    /// Where the head rests, 6 below the point at (-5, 14.5) from which the hose hangs.
    /// </summary>
    private static readonly Vector2 home = new(-5, 8.5f);

    [Fact]
    public void In_hand_it_is_in_front_of_everything()
    {
        var socket = Hose.FixedConnector!.ToPipeConnector!.Transform;
        Pull(OverMouth);
        Frame();
        Assert.Equal((-6, -6, -6), (Hose.Transform.Position.Z, socket.Position.Z, Plug.Transform.Position.Z));
        Head.OnFingerTouchEnd();
        // No frame has passed since the finger left. Hose and fixed socket drop back at once,
        // while the plug stays in front for its flight.
        Assert.Equal((0, 0, -6), (Hose.Transform.Position.Z, socket.Position.Z, Plug.Transform.Position.Z));
    }

    /// <summary>The socket is not reserved for a plug that never comes.</summary>
    [Theory]
    [InlineData("restart")]
    [InlineData("bump")]
    [InlineData("mud")]
    public void A_flight_that_ends_early_leaves_all_free(string end)
    {
        Pull(OverMouth);
        Frames(60);
        Head.OnFingerTouchEnd();
        // Few enough to be still in the air, as the next check makes sure: the mouth is reserved,
        // but not yet joined.
        Frames(10);
        Assert.True(Head.CanCollectCoin && Mouth.IsLockedForConnection);
        // The flight must end within the call or the assignment itself, as no frame runs before
        // the check.
        if (end == "restart")
            Hose.Reset();
        else if (end == "bump")
            Head.GetBelow<HoseToHoseCollisionHandler>()!.CollideWithAnotherHose(Plug.Transform.Position - Vector3.UnitX);
        else
            Plug.IsBlockedByObject = true;
        Assert.False(Head.CanCollectCoin || Mouth.IsLockedForConnection || Plug.IsLockedForDisconnection);

        // Matters after "mud" only: a plug that is still blocked could not be plugged in below.
        Plug.IsBlockedByObject = false;
        Frames(90);
        // The tolerance is wide because the head may still dangle around its resting place.
        Assert.Equal(home, Place, static (a, b) => Vector2.Distance(a, b) < 0.6f);
        // Proves that the mouth is really free, since PlugIn fails unless the plug connects.
        PlugIn();
    }

    /// <summary>Let go while the head is still on its way to the finger.</summary>
    [Fact]
    public void A_quick_throw_ends_in_the_socket()
    {
        PlugIn();
        // An ordinary plugging-in gives the places that the quick throw must reach as well.
        var (seat, plug) = (Head.Transform.Position, Plug.Transform.Position);
        Hose.Reset();
        Frames(90);
        Pull(OverMouth);
        // Three frames instead of the sixty of PlugIn, so the head is still far from the finger.
        Frames(3);
        Head.OnFingerTouchEnd();
        // The flight has not begun: after the release the head first goes on towards where the
        // finger was.
        Assert.False(Plug.IsLockedForDisconnection);
        Frames(60);
        Assert.True(Plug.IsConnected);
        Assert.Equal(seat, Head.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal(plug, Plug.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 0.01f);
    }

    [Fact]
    public void A_tap_on_a_plugged_hose_sends_it_home_and_a_new_plug_needs_a_second()
    {
        PlugIn();
        // Touch and release on the spot, without a drag, is a tap.
        Head.OnFingerTouch(Place);
        Head.OnFingerTouchEnd();
        Frames(20);
        // On its way home nobody pushes it aside.
        var before = Place;
        // Comes from the side while the head swings home. It must be ignored, so the head has to
        // be nearer to home afterwards.
        Head.GetBelow<HoseToHoseCollisionHandler>()!.CollideWithAnotherHose(Plug.Transform.Position + Vector3.UnitX);
        Frames(30);
        Assert.True(Vector2.Distance(Place, home) < Vector2.Distance(before, home));
        Assert.False(Plug.IsConnected);
    }

    [Fact]
    public void A_restart_takes_it_out_of_the_hand()
    {
        Pull(OverMouth);
        Frames(20);
        Hose.Reset();
        // The finger is still down and goes on dragging, but after the restart the hose must not
        // follow it.
        Head.OnFingerDrag(OverMouth);
        Frames(36);
        Assert.Equal((home, 0), (Place, Hose.Transform.Position.Z));
        // Lifting the finger must not start a flight either, as the hose was no longer held.
        Head.OnFingerTouchEnd();
        Frames(60);
        Assert.False(Plug.IsConnected);
    }

    [Fact]
    public void Pulled_out_of_reach_of_any_socket_it_swings_home_and_dangles_there()
    {
        Pull(new Vector2(4, 13));
        Frames(60);
        Head.OnFingerTouchEnd();
        // The time of the swing home, after which the head is exactly there before it begins to
        // dangle.
        Frames(36);
        Assert.Equal(home, Place);
        Frames(6);
        // It hangs straight down, so it dangles to the side.
        Assert.True(MathF.Abs(Place.X - home.X) > 0.2f && Place.Y == home.Y);
        Frames(60);
        Assert.Equal(home, Place);
    }

    [Fact]
    public void Water_throbs_in_a_plugged_hose_and_the_plug_stays()
    {
        PlugIn();
        // The plug's place is taken while it sits; the node is a part of the hose below the head
        // that may move.
        var (plug, node) = (Plug.Transform.Position, Head.GetBelow<FollowingNode>()!.Transform);
        // The extremes start the wrong way round, so the first frame sets both.
        float least = float.MaxValue;
        float most = float.MinValue;
        for (int i = 0; i < 60; i++)
        {
            Frame();
            (least, most) = (Math.Min(least, node.Position.X), Math.Max(most, node.Position.X));
            Assert.Equal(plug, Plug.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 1e-3f);
        }
        // Without this the test would also pass for a hose that stands still.
        Assert.True(most - least > 0.1f);
    }

    /// <summary>Where plug and mouth touch, both pulse: "put me in here". Nobody has said so, and it may be the wrong one.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    public void Water_pushes_it_away_from_a_mouth_beside_it(float aside)
    {
        // Puts the mouth 3 below the resting head and 3 to one side, near enough to touch the plug
        // if nothing pushed it away.
        Mouth.Transform.Position = new Vector3(home.X + aside, home.Y - 3, 0);
        Frames(60);
        for (int i = 0; i < 180; i++)
        {
            Frame();
            // A pulse would show as a change of scale, so the scale has to stay at 1 in each of
            // the 180 frames.
            Assert.Equal(1, Mouth.GetBelow<HoseConnectorTweener>()!.Transform.LocalScale.X, 0.01f);
        }
        // Makes sure that water was running, as the push comes from it.
        Assert.True(Plug.IsPouring);
    }
}
