namespace Engine;

/// <summary>
/// The game's colours by name. Wherever a content file expects a colour, it may say "sun" instead of "FFC42E",
/// or "Liquids/Water.body": what another file says at that place.
/// </summary>
public sealed class Palette : Asset
{
    [Authored] private Dictionary<string, Color> colors = [];

    internal static bool Find(string? name, out Color color)
    {
        color = default;
        if (name is null)
            return false;
        return Assets.FindValue(name) is { } value
            ? Color.TryParse(value, out color) || FindHere(value, out color)
            : FindHere(name, out color);
    }

    private static bool FindHere(string name, out Color color)
    {
        color = default;
        return Assets.Load<Palette>() is { } palette && palette.colors.TryGetValue(name, out color);
    }
}
