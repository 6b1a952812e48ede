namespace Engine;

/// <summary>A way from turning point to turning point, beginning and ending at zero.</summary>
internal sealed class Swings
{
    private readonly Vector3[] turns;

    private Swings(float seconds, int vibrato) => turns = new Vector3[Math.Clamp((int)MathF.Round(vibrato * seconds), 2, 1000) + 1];

    public static Swings Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadeOut)
    {
        var swings = new Swings(seconds, vibrato);
        var turns = swings.turns;
        for (int i = 1; i < turns.Length - 1; i++)
        {
            var side = new Vector3(Side(), Side(), Side());
            turns[i] = strength * side * (fadeOut ? 1 - (i - 1f) / (turns.Length - 2) : 1);

            // Each axis strays by itself, or everything would swing along one line.
            float Side() => MathF.Cos((180 * i + Chance.Between(-randomness, randomness)) * Angles.ToRadians);
        }
        return swings;
    }

    public static Swings Punch(Vector3 push, float seconds, int vibrato, float elasticity)
    {
        var swings = new Swings(seconds, vibrato);
        var turns = swings.turns;
        for (int i = 1; i < turns.Length - 1; i++)
            turns[i] = push * (1 - (i - 1f) / (turns.Length - 2)) * (i % 2 == 1 ? 1 : -elasticity);
        return swings;
    }

    public Vector3 At(float part)
    {
        float way = Math.Clamp(part, 0, 1) * (turns.Length - 1);
        int turn = Math.Min((int)way, turns.Length - 2);
        // Slow where it turns round.
        float done = (1 - MathF.Cos((way - turn) * MathF.PI)) / 2;
        return Vector3.Lerp(turns[turn], turns[turn + 1], done);
    }
}
