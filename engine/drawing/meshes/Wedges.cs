namespace Engine;

/// <summary>Colours in turn around a body, from its top to its bottom: melons, circus roofs, sweets.</summary>
/// <param name="Times">How often all colours come.</param>
/// <param name="Twist">How far they wind about the body on their way down, in turns.</param>
/// <param name="Wave">How far their borders sway.</param>
public sealed record Wedges(Color[] Colors, int Times = 6, float Twist = 0, float Wave = 0)
{
    /// <summary>Enough corners for clean borders.</summary>
    internal int Columns(int around) => Math.Max(around, Times * Colors.Length * 6);

    internal Color At(float u, float v)
    {
        float place = (u + v * Twist + Wave * MathF.Sin(v * 20)) * Times;
        // Half a step more keeps a border away from the corners, where it would flicker between two colours.
        int index = (int)MathF.Floor((place - MathF.Floor(place)) * Colors.Length + 0.01f);
        return Colors[index % Colors.Length];
    }
}
