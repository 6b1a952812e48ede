namespace Kvor.Services;

/// <summary>Random numbers for weighted choices.</summary>
public interface IRandom
{
    float NextFloat(float maxValue);
}

/// <summary>The game's own luck. The highest value is possible, too.</summary>
public sealed class EngineRandomImpl : IRandom
{
    public float NextFloat(float maxValue) => Chance.Between(0, maxValue);
}

/// <summary>The luck of a generator that its owner has seeded.</summary>
public sealed class FrameworkRandomImpl(Random random) : IRandom
{
    public float NextFloat(float maxValue) => (float)(random.NextDouble() * maxValue);
}
