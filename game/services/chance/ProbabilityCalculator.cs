namespace Kvor.Services;

/// <summary>Chooses a place at random, the oftener the heavier it is. -1 where nothing could be chosen: all weights are 0, or the draw was.</summary>
public static class ProbabilityCalculator
{
    public static IRandom DefaultRandom { get; } = new EngineRandomImpl();

    public static int GetChoiceIndexWithWeights(IRandom? random, float[] weights) =>
        GetChoiceIndexWithWeights(new FloatArrayWeightProvider(weights), random ?? DefaultRandom);

    public static int GetChoiceIndexWithWeights(IReadOnlyList<int> weights, IRandom? random = null) =>
        GetChoiceIndexWithWeights(new IntListWeightProvider(weights), random ?? DefaultRandom);

    public static int GetChoiceIndexWithWeights<T>(IReadOnlyList<T> weights, IRandom? random = null)
        where T : IWeight => GetChoiceIndexWithWeights(new WeightListWeightProvider<T>(weights), random ?? DefaultRandom);

    public static int GetChoiceIndexWithWeights<T>(IReadOnlyList<T> items, Func<T, float> weightsFunc, IRandom? random = null) =>
        GetChoiceIndexWithWeights(new FuncWeightProvider<T>(items, weightsFunc), random ?? DefaultRandom);

    public static int GetChoiceIndexWithWeights(IWeightProvider weights, IRandom random)
    {
        ArgumentNullException.ThrowIfNull(weights);
        int count = weights.Count();
        if (count == 0)
            throw new ArgumentOutOfRangeException(nameof(weights), "Length is zero");
        if (count == 1)
            return 0;

        float total = 0;
        for (int i = 0; i < count; i++)
            total += weights.GetWeightAtIdx(i);
        float draw = random.NextFloat(total);

        // Each place owns what lies above the sum before it, up to its own: one without weight owns nothing.
        float sum = 0;
        for (int i = 0; i < count; i++)
        {
            float next = sum + weights.GetWeightAtIdx(i);
            if (draw > sum && draw <= next)
                return i;
            sum = next;
        }
        return -1;
    }
}
