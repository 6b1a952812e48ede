namespace Tests.Maths;

public sealed class ChanceTest : EngineTest
{
    [Fact]
    public void The_same_seed_tells_the_same_story()
    {
        Chance.Seed(7);
        var first = (Chance.Between(0, 1000), Chance.Between(0f, 1f), Chance.InBall());
        Chance.Seed(7);
        Assert.Equal(first, (Chance.Between(0, 1000), Chance.Between(0f, 1f), Chance.InBall()));
    }

    [Fact]
    public void Only_floats_reach_their_upper_end()
    {
        Chance.Source = new Extreme(highest: true);
        Assert.Equal((4, 0.3f), (Chance.Between(2, 5), Chance.Between(0.1f, 0.3f)));
        Chance.Source = new Extreme(highest: false);
        Assert.Equal((2, 0.1f), (Chance.Between(2, 5), Chance.Between(0.1f, 0.3f)));
        Assert.Equal(5, Chance.Between(5, 5));
    }

    private sealed class Extreme(bool highest) : Random
    {
        public override int Next(int minValue, int maxValue) => highest ? maxValue - 1 : minValue;
    }
}
