namespace Engine.Synthesis;

/// <summary>Random numbers that fall the same way on every machine, so that a recipe always gives the same sound.</summary>
internal sealed class Dice(uint seed)
{
    private uint state = seed * 2654435761u + 1013904223u | 1;

    /// <summary>A seed for a text: each sound has dice of its own.</summary>
    public static uint Seed(string text, int number = 0)
    {
        uint seed = 2166136261u + (uint)number;
        foreach (char letter in text)
            seed = (seed ^ letter) * 16777619u;
        return seed;
    }

    /// <summary>From 0 to below 1.</summary>
    public double Next()
    {
        Roll();
        return state * (1 / 4294967296.0);
    }

    /// <summary>From -1 to 1: white noise, when asked for every sample.</summary>
    public float Noise()
    {
        Roll();
        return (int)state * (1 / 2147483648f);
    }

    private void Roll()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
    }
}
