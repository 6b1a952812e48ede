using Modules.General;
using Modules.General.HelperClasses;

namespace Tests.Kit;

public sealed class GeometryTest : EngineTest
{
    [Theory]
    [InlineData(new[] { 1f, -6, 11, -6 }, new[] { 1f, 3, 2 })]
    [InlineData(new[] { 1f, 0, 0, -8 }, new[] { 2f })]
    // Double roots stand once, on either side of the single one; a triple root is one.
    [InlineData(new[] { 1f, -4, 5, -2 }, new[] { 2f, 1 })]
    [InlineData(new[] { 1f, -5, 8, -4 }, new[] { 1f, 2 })]
    [InlineData(new[] { 1f, -0.4f, 0.05f, -0.002f }, new[] { 0.2f, 0.1f })]
    [InlineData(new[] { 2f, -6, 6, -2 }, new[] { 1f })]
    public void Cubics(float[] factors, float[] roots) =>
        SameNumbers(roots, CubicFunction.Solutions(factors[0], factors[1], factors[2], factors[3]));

    [Theory]
    [InlineData(new[] { 0f, -5, 0, 4 }, new[] { 2f, -2, 1, -1 })]
    [InlineData(new[] { -10f, 35, -50, 24 }, new[] { 4f, 1, 3, 2 })]
    [InlineData(new[] { -11f, 41, -61, 30 }, new[] { 5f, 1, 2, 3 })]
    [InlineData(new[] { -10f, 32, -38, 15 }, new[] { 5f, 1, 1, 3 })]
    [InlineData(new[] { 0f, 0, 0, -16 }, new[] { 2f, -2, float.NaN, float.NaN })]
    [InlineData(new[] { -4e-16f, -7.97f, 1e-16f, 8.1796f }, new[] { 2.6f, 1.1f, -1.1f, -2.6f })]
    public void Quartics(float[] factors, float[] roots) =>
        SameNumbers([.. roots.Order()], [.. QuadraticFunction.Solutions(1, factors[0], factors[1], factors[2], factors[3]).Order()]);

    [Fact]
    public void Roots_stand_in_their_order() => Assert.Equal([2f, -2, 1, -1], QuadraticFunction.Solutions(1, 0, -5, 0, 4));

    [Fact]
    public void Lists_of_points_end_at_the_end()
    {
        var end = new Vector3(4, 0, 0);
        Assert.Equal([new(1, 0, 0), new(2, 0, 0), new(3, 0, 0), end], Bezier.GetLinearCurve(default, end, 4));
        var pivot = new Vector3(2, 3, 1);
        Assert.Equal(Bezier.GetQuadraticCurve(default, end, pivot, 3), Bezier.GetCubicCurve(default, end, pivot, pivot, 3));
        var near = new Vector3(2, 0, 0);
        Assert.Equal(Bezier.GetQuadraticCurve(default, near, new Vector3(1, -1, 0), 3), Bezier.GetQuadraticCurve(default, near, 1f, 3));
        Assert.Equal(Bezier.GetLinearCurve(default, end, 3), Bezier.GetQuadraticCurve(default, end, 0f, 3));
    }

    [Theory]
    [InlineData("3  4", 3, 4)]
    [InlineData("5 x", 5, 0)]
    [InlineData("7", 0, 0)]
    [InlineData("1 2 3", 0, 0)]
    [InlineData(null, 0, 0)]
    public void Grid_places_as_text(string? text, int x, int y)
    {
        var place = new Vector2i(x, y);
        Assert.Equal(place, (Vector2i)text);
        Assert.Equal(place, (Vector2i)place.ToString());
    }

    [Fact]
    public void Random_numbers_do_not_repeat_the_latest()
    {
        var five = new StackRandomizer(5, 10);
        for (int round = 0; round < 20; round++)
            Assert.Equal([0, 1, 2, 3, 4], Enumerable.Range(0, 5).Select(_ => five.GetRandomIndex()).Order());
        var one = new StackRandomizer(7, 1, 3);
        Assert.Equal((7, 7), (one.GetRandomIndex(), one.GetRandomIndex()));
    }

    private static void SameNumbers(float[] expected, List<float> found)
    {
        Assert.Equal(expected.Length, found.Count);
        for (int i = 0; i < expected.Length; i++)
            Assert.Equal(expected[i], found[i], 0.001f);
    }
}
