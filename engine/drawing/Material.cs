namespace Engine;

/// <summary>A shader with values. Shared by all renderers that name it: a write shows on every one.</summary>
public sealed class Material : EngineObject, IContentForm<Material>
{
    public Material(Shader shader)
    {
        (Shader, Name) = (shader, shader.Name);
        (Blend, HasOutline, CastsShadow) = (shader.Blend, shader.HasOutline, shader.CastsShadow);
    }

    /// <summary>A copy that can be changed alone.</summary>
    public Material(Material source)
        : this(source.Shader)
    {
        Name = source.Name;
        Blend = source.Blend;
        HasOutline = source.HasOutline;
        CastsShadow = source.CastsShadow;
        Properties.CopyFrom(source.Properties);
    }

    public Shader Shader { get; }
    public PropertySet Properties { get; } = new();
    public Blend Blend { get; set; }

    /// <summary>Drawn again as a bigger, dark hull behind itself.</summary>
    public bool HasOutline { get; set; }

    public bool CastsShadow { get; set; }

    /// <summary>As it is written in content files, see <see cref="MaterialForm"/>.</summary>
    public static Material Read(ContentValue value) => MaterialForm.Read(value);
}

/// <summary>How a surface meets what is behind it.</summary>
public enum Blend
{
    /// <summary>Covers it, and hides what lies deeper.</summary>
    Solid,

    /// <summary>Mixes with it by its alpha.</summary>
    Alpha,

    /// <summary>Adds its light.</summary>
    Add,
}
