namespace Engine;

/// <summary>
/// A surface program. Its source says which properties materials may set (uniforms whose names begin with "_") and how the surface
/// takes part in the picture; the window compiles it when it is first drawn.
/// </summary>
public sealed class Shader : EngineObject
{
    private static readonly Numbering properties = new();
    private readonly ShaderSource source;

    internal Shader(string name, ShaderSource source) => (Name, this.source) = (name, source);

    /// <summary>A shader out of text in memory, which includes nothing.</summary>
    public Shader(string name, string text)
        : this(name, ShaderSource.Parse(name, _ => text)) { }

    /// <summary>How a material of this shader meets what is behind it, unless the material says otherwise.</summary>
    public Blend Blend => source.Blend;

    public bool HasOutline => source.HasOutline;

    public bool CastsShadow => source.CastsShadow;

    internal ShaderSource Source => source;

    /// <summary>Grows when the source was changed while the game runs.</summary>
    internal int Version { get; private set; }

    /// <summary>The number of a property's name, the same for the whole run. Look it up once, into a static field.</summary>
    public static int Property(string name) => properties.Of(name);

    public bool Has(int property)
    {
        foreach (var declared in source.Properties)
            if (declared.Id == property)
                return true;
        return false;
    }
}

/// <summary>A property that a shader reads: what it holds, and its value where no material and no renderer sets one.</summary>
internal sealed record ShaderProperty(int Id, string Name, PropertyKind Kind, int Components, int Length, Vector4 Default);
