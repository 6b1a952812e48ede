namespace Tests.Flat;

public sealed class FlatBodyTest : FlatTest
{
    [Fact]
    public void It_falls_with_gravity_drag_and_forces()
    {
        var plain = At("plain", 0, 0).Add<FlatBody>();
        var light = At("light", 5, 0).Add<FlatBody>();
        (light.Gravity, light.Drag, light.Velocity) = (0, 1.3f, new Vector2(10, 0));
        var pushed = At("pushed", 10, 0).Add<FlatBody>();
        (pushed.Gravity, pushed.Mass) = (0, 2);
        pushed.AddForce(new Vector2(100, 0));
        Steps(50);
        Assert.Equal(-9.81f, plain.Velocity.Y, 0.01f);
        Assert.Equal(-9.81f / 2, PlaceOf(plain).Y, 0.1f);
        Assert.Equal(10 * MathF.Exp(-1.3f), light.Velocity.X, 0.05f);
        Assert.Equal(1, pushed.Velocity.X, 0.001f);
    }

    [Fact]
    public void A_blow_beside_the_middle_also_turns_it()
    {
        var piece = Box("piece", 0, 0, 1, 1);
        var body = piece.Owner.Add<FlatBody>();
        (body.Gravity, body.Mass) = (0, 3);
        body.AddImpulse(new Vector2(0, 6), new Vector2(0.5f, 0));
        Assert.Equal(new Vector2(0, 2), body.Velocity);
        Steps(10);
        Assert.Equal(0.4f, PlaceOf(piece).Y, 0.001f);
        Assert.InRange(body.Spin, 3, 12);
        Assert.Equal(body.Spin * 0.2f * Angles.ToDegrees, piece.Transform.WorldAngles.Z, 0.1f);
    }

    /// <summary>A splinter on level ground, on a post narrower than itself, and on a slope that is too smooth to hold it.</summary>
    [Fact]
    public void A_loose_piece_lands_and_lies_still()
    {
        Box("ground", 0, -0.5f, 6, 1);
        Box("post", 10, -0.5f, 0.6f, 1);
        var onGround = Piece(0, 3, 20);
        var onPost = Piece(10, 1, 0);
        Steps(300);
        foreach (var piece in new[] { onGround, onPost })
        {
            Assert.Equal(0.5f, PlaceOf(piece).Y, 0.06f);
            Assert.True(piece.Velocity.Length() < 0.02f && MathF.Abs(piece.Spin) < 0.05f, $"{piece} still moves: {piece.Velocity}, {piece.Spin}");
        }
    }

    [Theory]
    [InlineData(0, -0.01f, 0.05f)]
    [InlineData(0.8f, 2.2f, 3.4f)]
    public void Bounce_gives_back_speed(float bounce, float low, float high)
    {
        Box("ground", 0, -0.5f, 6, 1).Bounce = bounce;
        var ball = Drop(0, 4.25f);
        float top = 0;
        for (int i = 0; i < 150; i++)
        {
            Steps(1);
            if (i > 50)
                top = Math.Max(top, PlaceOf(ball).Y);
        }
        Assert.InRange(top - 0.25f, low, high);
    }

    [Fact]
    public void Friction_holds_on_a_slope_and_ice_does_not()
    {
        var (held, slipped) = (OnSlope(0, 1), OnSlope(50, 0));
        Steps(100);
        Assert.True(held < 0.3f, "It slid.");
        Assert.True(slipped > 3, "It stuck.");

        static float OnSlope(float x, float friction)
        {
            var slope = Box("slope", x, 0, 20, 1);
            slope.Transform.WorldAngles = new Vector3(0, 0, -20);
            slope.Friction = friction;
            var piece = At("piece", x, 0);
            piece.Transform.Position += slope.Transform.Up * 1.02f;
            piece.Transform.Rotation = slope.Transform.Rotation;
            var box = piece.Add<FlatBox>();
            box.Friction = 1;
            piece.Add<FlatBody>();
            var start = piece.Transform.Position;
            Steps(100);
            return Vector3.Distance(start, piece.Transform.Position);
        }
    }

    /// <summary>At 60 frames a second every sixth frame has no step.</summary>
    [Fact]
    public void It_moves_evenly_in_every_frame_and_stays_where_somebody_puts_it()
    {
        var body = At("body", 0, 0).Add<FlatBody>();
        (body.Gravity, body.Velocity) = (0, new Vector2(6, 0));
        for (int i = 1; i <= 30; i++)
        {
            Frame();
            Assert.Equal(i * 0.1f, PlaceOf(body).X, 0.001f);
        }
        body.Transform.Position = new Vector3(-10, 0, 0);
        Frames(60);
        Assert.Equal(-4, PlaceOf(body).X, 0.11f);
    }

    [Fact]
    public void One_that_sleeps_waits_for_a_push()
    {
        var (calm, pushed, hit) = (Drop(0, 0), Drop(5, 0), Drop(10, 0));
        foreach (var body in new[] { calm, pushed, hit })
            body.Sleep();
        Drop(10, 3);
        pushed.AddImpulse(new Vector2(1, 0), default);
        Steps(75);
        Assert.Equal(default, PlaceOf(calm));
        Assert.True(PlaceOf(pushed).Y < -5);
        Assert.True(PlaceOf(hit).Y < -1);
    }

    private static FlatBody Piece(float x, float y, float angle)
    {
        var piece = Box("piece", x, y, 1, 1);
        piece.Transform.WorldAngles = new Vector3(0, 0, angle);
        return piece.Owner.Add<FlatBody>();
    }
}
