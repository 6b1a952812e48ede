namespace Kvor.Services;

/// <summary>Something that is chosen more often the heavier it is.</summary>
public interface IWeight
{
    float GetWeight();
}

public sealed class WeightedValue<T>(T value, int weight) : IWeight
{
    public T Value => value;

    public int Weight => weight;

    public float GetWeight() => weight;
}

/// <summary>A list of weights, read anew for each choice.</summary>
public interface IWeightProvider
{
    int Count();

    float GetWeightAtIdx(int idx);
}

public sealed class FloatArrayWeightProvider(float[] array) : IWeightProvider
{
    public int Count() => array.Length;

    public float GetWeightAtIdx(int idx) => array[idx];
}

public sealed class IntListWeightProvider(IReadOnlyList<int> list) : IWeightProvider
{
    public int Count() => list.Count;

    public float GetWeightAtIdx(int idx) => list[idx];
}

public sealed class WeightListWeightProvider<T>(IReadOnlyList<T> list) : IWeightProvider
    where T : IWeight
{
    public int Count() => list.Count;

    public float GetWeightAtIdx(int idx) => list[idx].GetWeight();
}

public sealed class FuncWeightProvider<T>(IReadOnlyList<T> list, Func<T, float> weightsFunc) : IWeightProvider
{
    public int Count() => list.Count;

    public float GetWeightAtIdx(int idx) => weightsFunc(list[idx]);
}
