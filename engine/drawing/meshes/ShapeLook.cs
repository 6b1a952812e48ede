namespace Engine;

// What the next shapes are made of: it is set once and holds for all that follow.
public sealed partial class MeshBuilder
{
    private const float NormalOutline = 0.5f;

    private ColorBytes color;
    private Vector2 finish;
    private Vector4 extra;
    private float fineness;

    /// <param name="outline">Width of the outline: 1 body, 0.5 details, 0 for anything painted on.</param>
    public MeshBuilder Paint(Color paint, float gloss = 0.5f, float outline = 1)
    {
        color = (ColorBytes)paint.WithAlpha(outline * NormalOutline);
        finish.X = gloss;
        return this;
    }

    public MeshBuilder Paint(string paint, float gloss = 0.5f, float outline = 1) => Paint(Color.Parse(paint), gloss, outline);

    /// <summary>Four numbers whose meaning belongs to the material's shader.</summary>
    public MeshBuilder Numbers(Vector4 numbers)
    {
        extra = numbers;
        return this;
    }

    /// <summary>Part of the usual number of sides: for what is small in the picture, or there a hundred times.</summary>
    public MeshBuilder Fine(float part)
    {
        fineness = part;
        return this;
    }

    public MeshBuilder CastShadow(bool casts) => Mark(Vertex.NoShadow, !casts);

    /// <summary>The next shapes are multiplied by the material's <c>_Color</c>: paint them white, and one mesh serves all themes.</summary>
    public MeshBuilder Themed(bool themed) => Mark(Vertex.Themed, themed);

    /// <summary>The next shapes belong to the part with this material; it begins a new part where there is none yet. Numbers meant another surface and end.</summary>
    public MeshBuilder Use(Material? material)
    {
        extra = default;
        int part = parts.FindIndex(one => one.Material == material);
        // An empty first part was for a material that nobody used.
        if (part < 0 && parts is [{ Triangles.Count: 0 }])
            parts[part = 0] = (material, parts[0].Triangles);
        if (part < 0)
        {
            part = parts.Count;
            parts.Add((material, []));
        }
        triangles = parts[part].Triangles;
        return this;
    }

    /// <summary>All that holds for the next shapes but their place.</summary>
    internal ShapeLook Look
    {
        get => new(color, finish, extra, fineness, triangles);
        set => (color, finish, extra, fineness, triangles) = (value.Paint, value.Finish, value.Extra, value.Fineness, value.Part);
    }

    private MeshBuilder Mark(int bit, bool on)
    {
        finish.Y = on ? (int)finish.Y | bit : (int)finish.Y & ~bit;
        return this;
    }
}

/// <summary>What shapes are made of.</summary>
internal readonly record struct ShapeLook(ColorBytes Paint, Vector2 Finish, Vector4 Extra, float Fineness, List<ushort> Part)
{
    public Color Color => ((Color)Paint).WithAlpha(1);
    public float Gloss => Finish.X;

    /// <summary>1 is normal.</summary>
    public float Outline => Paint.A / 127f;
}
