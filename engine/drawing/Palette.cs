namespace Engine;

/// <summary>The game's colours by name. Wherever a content file expects a colour, it may say "sun" instead of "FFC42E".</summary>
public sealed class Palette : Asset
{
    [Authored]
    private Dictionary<string, Color> colors = [];

    internal static bool Find(string? name, out Color color)
    {
        color = default;
        return name is not null && Assets.Load<Palette>() is { } palette && palette.colors.TryGetValue(name, out color);
    }
}
