using Kvor.Services;

namespace Tests.Game;

public sealed class ChanceTest
{
    [Theory]
    [InlineData(new float[] { 1, 1 }, 0, -1)]
    [InlineData(new float[] { 1, 1 }, 0.5f, 0)]
    [InlineData(new float[] { 1, 1 }, 1, 0)]
    [InlineData(new float[] { 1, 1 }, 2, 1)]
    [InlineData(new float[] { 0, 5, 0 }, 5, 1)]
    [InlineData(new float[] { 0, 0 }, 0, -1)]
    [InlineData(new float[] { 0 }, 0, 0)]
    public void Heavy_places_own_more_of_the_draws(float[] weights, float draw, int expected)
    {
        Assert.Equal(expected, ProbabilityCalculator.GetChoiceIndexWithWeights(new Fixed(draw), weights));
        Assert.Equal(expected, ProbabilityCalculator.GetChoiceIndexWithWeights(weights, static weight => weight, new Fixed(draw)));
        int[] whole = [.. weights.Select(static weight => (int)weight)];
        Assert.Equal(expected, ProbabilityCalculator.GetChoiceIndexWithWeights(whole, new Fixed(draw)));
    }

    [Fact]
    public void Nothing_to_choose_from_is_an_error()
    {
        var fault = Assert.Throws<ArgumentOutOfRangeException>("weights", static () => ProbabilityCalculator.GetChoiceIndexWithWeights(null, []));
        Assert.StartsWith("Length is zero", fault.Message, StringComparison.Ordinal);
    }

    private sealed class Fixed(float draw) : IRandom
    {
        public float NextFloat(float maxValue) => draw;
    }
}
