namespace Kvor.Services;

/// <summary>The lists of the rewards pool from which prizes are drawn: one for each kind of skin.</summary>
public static class PrizeLists
{
    public static readonly string[] Default = ["DefaultPlumbers", "DefaultConnectors", "DefaultPets"];
    public static readonly string[] Premium = ["PremiumPlumbers", "PremiumConnectors", "PremiumPets"];

    /// <summary>The first kind, from this one on, that has something left in any of these lists. This one where all are complete.</summary>
    public static int Choose(int first, params ReadOnlySpan<string[]> lists)
    {
        // It may come from the player's file, where anything can stand.
        first = Math.Max(first, 0) % Default.Length;
        for (int i = 0; i < Default.Length; i++)
        {
            int kind = (first + i) % Default.Length;
            foreach (string[] list in lists)
                if (!CustomContentDatabase.IsComplete(list[kind]))
                    return kind;
        }
        return first;
    }
}
