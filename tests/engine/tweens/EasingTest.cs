namespace Tests.Tweening;

public sealed class EasingTest : EngineTest
{
    [Theory]
    [InlineData(Ease.Default, 0.25f, 0.4375f)]
    [InlineData(Ease.Linear, 0.25f, 0.25f)]
    [InlineData(Ease.InSine, 1 / 3f, 0.134f)]
    [InlineData(Ease.OutSine, 1 / 3f, 0.5f)]
    [InlineData(Ease.InOutSine, 1 / 3f, 0.25f)]
    [InlineData(Ease.InQuad, 0.25f, 0.0625f)]
    [InlineData(Ease.InOutQuad, 0.75f, 0.875f)]
    [InlineData(Ease.InCubic, 0.5f, 0.125f)]
    [InlineData(Ease.OutCubic, 0.5f, 0.875f)]
    [InlineData(Ease.OutQuart, 0.5f, 0.9375f)]
    [InlineData(Ease.InQuint, 0.5f, 0.03125f)]
    [InlineData(Ease.OutQuint, 0.5f, 0.96875f)]
    [InlineData(Ease.InExpo, 0.5f, 0.03125f)]
    [InlineData(Ease.OutExpo, 0.5f, 0.96875f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.OutElastic, 0.5f, 1.0156f)]
    [InlineData(Ease.OutBounce, 1 / 2.75f, 1)]
    [InlineData(Ease.OutBounce, 1.5f / 2.75f, 0.75f)]
    [InlineData(Ease.Flash, 0.4f, 1.2f)]
    public void Each_has_its_shape_and_fixed_ends(Ease ease, float part, float expected)
    {
        Easing easing = ease;
        Assert.Equal(expected, easing.At(part), 1e-3f);
        Assert.Equal((0, 1), (easing.At(0), easing.At(1)));
        // No jumps on the way.
        for (int i = 1; i <= 1000; i++)
            Assert.InRange(Math.Abs(easing.At(i / 1000f) - easing.At((i - 1) / 1000f)), 0, 0.03f);
    }

    [Fact]
    public void A_curve_may_end_anywhere()
    {
        var swing = Curve.Smooth(new(0, 0), new(0.5f, 1), new(1, 0));
        var thing = new SceneObject("hose").Transform;
        thing.MoveXTo(4, 1, swing);
        Frame(0.5);
        Assert.Equal(4, thing.Position.X);
        Frame(0.5);
        Assert.Equal(0, thing.Position.X);
        Assert.Equal(1, new Easing(Ease.Curve, swing).At(0.5f));
        Assert.Equal(0.75f, new Easing(Ease.OutQuad, swing).At(0.5f));
        Assert.Equal(37, (int)Ease.Curve);
    }
}
