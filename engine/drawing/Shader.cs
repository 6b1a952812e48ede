namespace Engine;

/// <summary>A surface program: sources out of content files, compiled by the window when first drawn.</summary>
public sealed class Shader(string vertex, string fragment) : EngineObject
{
    public string Vertex { get; } = vertex;
    public string Fragment { get; } = fragment;

    /// <summary>The number of a property's name, the same for the whole run. Look it up once, into a static field.</summary>
    public static int Property(string name) => ShaderProperties.Find(name);
}

internal static class ShaderProperties
{
    private static readonly Dictionary<string, int> numbers = [];
    private static readonly List<string> names = [];

    public static string NameOf(int property) => names[property];

    public static int Find(string name)
    {
        if (!numbers.TryGetValue(name, out int number))
        {
            numbers[name] = number = names.Count;
            names.Add(name);
        }
        return number;
    }
}
