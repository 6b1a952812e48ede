namespace Engine;

/// <summary>The game's random numbers, usable from any thread. Tests seed them, or put a source of their own in.</summary>
public static class Chance
{
    /// <summary>As many steps as a float between 0 and 1 can tell apart.</summary>
    private const int Steps = 1 << 24;

    private static readonly Lock gate = new();
    private static Random source = new();

    /// <summary>Where all numbers come from: every answer is made of its <see cref="Random.Next(int, int)"/>.</summary>
    public static Random Source
    {
        get => source;
        set
        {
            lock (gate)
                source = value;
        }
    }

    /// <summary>From now on the numbers are the same after each start.</summary>
    public static void Seed(int seed) => Source = new Random(seed);

    /// <summary>A whole number; the upper end is left out.</summary>
    public static int Between(int from, int to)
    {
        lock (gate)
            return from < to ? source.Next(from, to) : from;
    }

    /// <summary>Both ends are possible.</summary>
    public static float Between(float from, float to) => float.Lerp(from, to, Between(0, Steps + 1) / (float)Steps);

    /// <summary>A point in the ball with radius 1, nowhere denser than elsewhere.</summary>
    public static Vector3 InBall()
    {
        // Half of a box lies in the ball. The limit is for sources that always answer the same.
        for (int i = 0; i < 100; i++)
        {
            var point = new Vector3(Between(-1f, 1f), Between(-1f, 1f), Between(-1f, 1f));
            if (point.LengthSquared() <= 1)
                return point;
        }
        return default;
    }

    internal static void Reset() => Source = new Random();
}
