namespace Engine;

/// <summary>Reads a material as people write it: its shader, and values for the shader's properties under their own names.</summary>
internal static class MaterialForm
{
    public static Material Read(ContentValue value)
    {
        var entries = value.Entries.ToList();
        if (!entries.Exists(static entry => entry.Key == "shader"))
            throw value.Fault("A material needs its 'shader'.");
        var material = new Material(entries.Find(static entry => entry.Key == "shader").Value.As<Shader>());
        foreach (var (key, setting) in entries)
            switch (key)
            {
                case "shader":
                    break;
                case "blend":
                    material.Blend = setting.As<Blend>();
                    break;
                case "outline":
                    material.HasOutline = setting.As<bool>();
                    break;
                case "shadow":
                    material.CastsShadow = setting.As<bool>();
                    break;
                default:
                    Set(material, key, setting);
                    break;
            }
        return material;
    }

    private static void Set(Material material, string name, ContentValue value)
    {
        var known = material.Shader.Source.Properties;
        var property = known.FirstOrDefault(one => one.Name == name);
        if (property is null)
            throw value.Fault($"The shader '{material.Shader.Name}' has no '{name}'.{Similar.Hint(name, known.Select(static one => one.Name))}");
        var values = material.Properties;
        switch (property.Kind)
        {
            case PropertyKind.Texture:
                values.Set(property.Id, value.As<Texture>());
                break;
            case PropertyKind.Int:
                values.Set(property.Id, value.As<int>());
                break;
            case PropertyKind.Float:
                values.Set(property.Id, value.As<float>());
                break;
            case PropertyKind.Vectors:
                values.Set(property.Id, value.Items.Select(Vector).ToArray());
                break;
            default:
                values.Set(property.Id, Vector(value));
                break;
        }
    }

    private static Vector4 Vector(ContentValue value) => value.IsList ? value.As<Vector4>() : value.As<Color>();
}
