using Raylib_cs;

namespace Engine;

/// <summary>A compiled shader with the places of its settings.</summary>
internal sealed unsafe class SurfaceProgram
{
    /// <summary>Units for textures that belong to the camera; a material's own ones begin at 0.</summary>
    public const int ShadowUnit = 14;

    private readonly uint id;
    private readonly (ShaderProperty Property, int Place, int Unit)[] properties;
    private readonly int toWorld;
    private readonly int toSeen;
    private readonly int tint;
    private readonly int overShadow;
    private readonly int projection;
    private readonly int extent;
    private readonly int time;
    private readonly int unit;
    private readonly int toShadow;
    private readonly int softness;

    private int camera = -1;
    private (Material? Material, int Version, PropertySet? Block, int BlockVersion) values;

    public SurfaceProgram(uint id, ShaderSource source)
    {
        this.id = id;
        Rlgl.EnableShader(id);
        int units = 0;
        properties =
        [
            .. source
                .Properties.Select(property => (Property: property, Place: Find(property.Name)))
                .Where(static one => one.Place >= 0)
                .Select(one => (one.Property, one.Place, one.Property.Kind == PropertyKind.Texture ? units++ : -1)),
        ];
        foreach (var (_, place, slot) in properties)
            if (slot >= 0)
                Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
        (toWorld, toSeen, projection) = (Find("toWorld"), Find("toSeen"), Find("projection"));
        (time, unit, tint) = (Find("time"), Find("unit"), Find("tint"));
        extent = Find("extent");
        (toShadow, softness, overShadow) = (Find("toShadow"), Find("softness"), Find("overShadow"));
        int shadowUnit = ShadowUnit;
        if (Find("shadowMap") is >= 0 and int map)
            Rlgl.SetUniform(map, &shadowUnit, (int)ShaderUniformDataType.Int, 1);
    }

    /// <summary>Makes it the one that draws. What belongs to the camera is set once for each of its pictures.</summary>
    public void Use(in Sight sight)
    {
        Rlgl.EnableShader(id);
        if (camera == sight.Number)
            return;
        camera = sight.Number;
        Set(projection, sight.Projection);
        Set(extent, new Vector4(sight.Extent, 0, 0), 4);
        Set(time, new Vector4(sight.Time), 1);
        Set(unit, new Vector4(sight.Unit), 1);
        Set(toShadow, sight.ToShadow);
        Set(softness, sight.Softness, 4);
    }

    /// <param name="lift">Units by which it is drawn nearer than it stands.</param>
    /// <param name="shadowLift">The same for the lamp.</param>
    public void Place(in Matrix4x4 model, in Matrix4x4 view, Color color, float lift = 0, float shadowLift = 0)
    {
        Set(toWorld, model);
        Set(toSeen, model * view * Matrix4x4.CreateTranslation(0, 0, lift));
        Set(overShadow, new Vector4(lift - shadowLift), 1);
        Set(tint, color, 4);
    }

    /// <summary>A renderer's own value wins over the material's, and that one over the shader's.</summary>
    public void Apply(Material material, PropertySet? block)
    {
        var now = (material, material.Properties.Version, block, block?.Version ?? 0);
        bool same = now == values;
        values = now;
        foreach (var (property, place, slot) in properties)
        {
            if (same && slot < 0)
                continue;
            PropertySet.Entry entry = default;
            bool isSet = block?.Find(property.Id, out entry) == true || material.Properties.Find(property.Id, out entry);
            if (slot >= 0)
                TextureUnits.Bind(slot, entry.Texture);
            else if (property.Kind == PropertyKind.Vectors)
                Set(place, entry.List, property.Length);
            else
                Set(place, property, isSet ? entry.Value : property.Default);
        }
    }

    /// <summary>The whole list, with zeros behind what was given: shaders find the end of a short one by its alpha.</summary>
    private static void Set(int place, ReadOnlySpan<Vector4> values, int length)
    {
        Span<Vector4> all = stackalloc Vector4[length];
        all.Clear();
        values[..Math.Min(length, values.Length)].CopyTo(all);
        fixed (Vector4* first = all)
            Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, length);
    }

    private static void Set(int place, ShaderProperty property, Vector4 value)
    {
        int whole = (int)value.X;
        if (property.Kind == PropertyKind.Int)
            Rlgl.SetUniform(place, &whole, (int)ShaderUniformDataType.Int, 1);
        else
            Set(place, value, property.Components);
    }

    private static void Set(int place, Vector4 value, int components)
    {
        if (place >= 0)
            Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Float + components - 1, 1);
    }

    private static void Set(int place, in Matrix4x4 value)
    {
        // Here points are rows; in shaders they are columns.
        if (place >= 0)
            Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(value));
    }

    private int Find(string name)
    {
        Span<byte> text = stackalloc byte[name.Length + 1];
        System.Text.Encoding.ASCII.GetBytes(name, text);
        fixed (byte* letters = text)
            return Rlgl.GetLocationUniform(id, (sbyte*)letters);
    }
}
