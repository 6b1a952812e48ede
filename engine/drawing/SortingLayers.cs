namespace Engine;

/// <summary>Sorting layers by name. A later one covers all earlier ones, whatever the order in them.</summary>
public static class SortingLayers
{
    private static readonly string[] names = ["Default", "Interface", "Popups", "Overlay"];

    /// <summary>The lowest layer where there is none of that name, or no name.</summary>
    public static int Find(string? name) => Math.Max(0, Array.IndexOf(names, name));

    public static string NameOf(int layer) => layer >= 0 && layer < names.Length ? names[layer] : "";
}
