namespace Tests.Maths;

public sealed class CurveTest
{
    [Theory]
    [InlineData(-1, 2)] // before the first key
    [InlineData(0, 2)]
    [InlineData(1, 3.5)] // Hermite: half the way, plus an eighth of length times the tangents' difference
    [InlineData(2, 4)]
    [InlineData(3, 4)] // an infinite tangent holds
    [InlineData(4, 0)]
    [InlineData(9, 0)]
    public void Keys_bend_hold_and_end(float time, float expected)
    {
        var curve = new Curve(new(4, 0), new(0, 2, 0, 2), new(2, 4, 0, float.PositiveInfinity));
        Assert.Equal(expected, curve.At(time), 1e-5f);
    }

    [Fact]
    public void Weights_bend_the_time_too()
    {
        var heavy = new Curve(
            new(0, 0, OutWeight: 1, WeightedMode: WeightedMode.Out),
            new(1, 1, InWeight: 1, WeightedMode: WeightedMode.In)
        );
        var ignored = new Curve(new(0, 0, OutWeight: 1), new(1, 1, InWeight: 1));
        var plain = new Curve(new(0, 0), new(1, 1));
        // Bezier through (0,0) (1,0) (0,1) (1,1): at a quarter of its way it is at time 0.4375 and value 0.15625.
        Assert.Equal(0.15625f, heavy.At(0.4375f), 1e-4f);
        Assert.Equal(plain.At(0.25f), ignored.At(0.25f));
    }

    [Fact]
    public void Points_are_joined_straight_or_smoothly()
    {
        Vector2[] points = [new(0, 0), new(0.5f, 2), new(1, 0)];
        Assert.Equal(1, Curve.Straight(points).At(0.25f), 1e-5f);
        var smooth = Curve.Smooth(points);
        Assert.Equal(1, smooth.At(0.25f), 1e-5f);
        Assert.True(smooth.At(0.1f) < 0.4f, "it leaves its first point slowly");
        Assert.Equal(2, smooth.At(0.5f), 1e-5f);
        Assert.Equal(0, new Curve().At(0.5f));
    }

    [Fact]
    public void A_gradient_has_keys_of_its_own_for_opacity()
    {
        var gradient = new Gradient([new(1, Color.Black), new(0.5f, Color.White)], [new(0, 0), new(1, 1)]);
        Assert.Equal(new Color(1, 1, 1, 0.25f), gradient.At(0.25f));
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f, 0.75f), gradient.At(0.75f));
        Assert.Equal(Color.White, new Gradient().At(0.3f));
    }
}
