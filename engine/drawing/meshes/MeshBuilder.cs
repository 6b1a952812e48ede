namespace Engine;

/// <summary>A point of a surface: u and v run from 0 to 1 over it.</summary>
public delegate (Vector3 Position, Vector3 Normal, Vector2 Uv) Surface(float u, float v);

/// <summary>
/// Builds toys out of rounded solids. Paint, place and numbers are set once and hold for all shapes that follow:
/// <code>new MeshBuilder().Paint("FF5D68", gloss: 0.8f).Ball(2).Paint("FFC42E").Ring(2.2f, 0.3f).Build();</code>
/// All shapes stand around the origin; move them with <see cref="At"/>. As in the world, z runs into the screen: what looks at you has a negative z.
/// </summary>
public sealed partial class MeshBuilder
{
    private const float NormalOutline = 0.5f;

    private readonly List<Vertex> corners = [];
    private readonly List<(Material? Material, List<ushort> Triangles)> parts = [(null, [])];
    private List<ushort> triangles;
    private Matrix4x4 place = Matrix4x4.Identity;
    private Matrix4x4 upright = Matrix4x4.Identity;
    private float size = 1;
    private ColorBytes color = new(255, 255, 255, 127);
    private Vector2 finish = new(0.5f, 0);
    private Vector4 extra;

    public MeshBuilder() => triangles = parts[0].Triangles;

    /// <summary>Fineness of all round shapes that are built from now on: enough for the moving game; 1 for large pictures.</summary>
    public static float Detail { get; set; } = 0.85f;

    // ---- what the next shapes are made of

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

    public MeshBuilder CastShadow(bool casts) => Mark(1, !casts);

    /// <summary>The next shapes are multiplied by the material's <c>_Color</c>: paint them white, and one mesh serves all themes.</summary>
    public MeshBuilder Themed(bool themed) => Mark(2, themed);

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
        get => new(color, finish, extra, triangles);
        set => (color, finish, extra, triangles) = (value.Paint, value.Finish, value.Extra, value.Part);
    }

    private MeshBuilder Mark(int bit, bool on)
    {
        finish.Y = on ? (int)finish.Y | bit : (int)finish.Y & ~bit;
        return this;
    }

    // ---- where they stand

    /// <summary>Moves, turns (degrees) and scales all shapes until the result is disposed.</summary>
    public Placing At(Vector3 position, Vector3 turn = default, Vector3? scale = null) =>
        At(
            Matrix4x4.CreateScale(scale ?? Vector3.One)
                * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(turn))
                * Matrix4x4.CreateTranslation(position)
        );

    public Placing At(Matrix4x4 change)
    {
        var before = place;
        SetPlace(change * place);
        return new Placing(this, before);
    }

    public readonly struct Placing(MeshBuilder builder, Matrix4x4 before) : IDisposable
    {
        public void Dispose() => builder.SetPlace(before);
    }

    private void SetPlace(Matrix4x4 next)
    {
        place = next;
        Matrix4x4.Invert(next, out var back);
        upright = Matrix4x4.Transpose(back);
        size = MathF.Cbrt(Math.Abs(next.GetDeterminant()));
    }

    // ---- triangles

    /// <summary>A skin of <paramref name="columns"/> x <paramref name="rows"/> fields. All shapes are made with it.</summary>
    /// <param name="paint">Colours over the surface, in place of the one that holds.</param>
    public MeshBuilder Skin(int columns, int rows, Surface at, Func<float, float, Color>? paint = null)
    {
        int first = corners.Count;
        for (int j = 0; j <= rows; j++)
        for (int i = 0; i <= columns; i++)
        {
            var (u, v) = (i / (float)columns, j / (float)rows);
            var (position, normal, uv) = at(u, v);
            AddCorner(position, normal, uv, paint?.Invoke(u, v));
        }
        for (int j = 0; j < rows; j++)
        for (int i = 0; i < columns; i++)
        {
            int a = first + j * (columns + 1) + i;
            AddTriangle(a, a + 1, a + columns + 2);
            AddTriangle(a, a + columns + 2, a + columns + 1);
        }
        return this;
    }

    /// <summary>Everything built so far as one mesh. The materials, one for each part, are the mesh's own.</summary>
    /// <param name="usual">For shapes that name no material.</param>
    public Mesh Build(string name = "", Material? usual = null)
    {
        if (corners.Count > ushort.MaxValue)
            throw new InvalidOperationException($"A mesh of {corners.Count} corners is too large: {ushort.MaxValue} is the most. Build it of several meshes.");
        var mesh = new Mesh { Name = name };
        var ends = new int[parts.Count];
        var all = new List<ushort>();
        for (int i = 0; i < ends.Length; i++)
        {
            all.AddRange(parts[i].Triangles);
            ends[i] = all.Count;
        }
        mesh.Set(corners.ToArray(), all.ToArray(), ends);
        var materials = parts.Select(part => part.Material ?? usual).OfType<Material>().ToArray();
        mesh.Materials = materials.Length == parts.Count ? materials : [];
        return mesh;
    }

    /// <summary>Joins another mesh, with its own colours; all of it belongs to the part that is built now.</summary>
    public MeshBuilder Add(Mesh mesh)
    {
        int first = corners.Count;
        foreach (ref readonly var vertex in mesh.Vertices)
            corners.Add(
                vertex with
                {
                    Position = Vector3.Transform(vertex.Position, place),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, upright)),
                }
            );
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
            AddTriangle(first + mesh.Indices[i], first + mesh.Indices[i + 1], first + mesh.Indices[i + 2]);
        return this;
    }

    private int AddCorner(Vector3 position, Vector3 normal, Vector2 uv, Color? own = null)
    {
        var turned = Vector3.TransformNormal(normal, upright);
        corners.Add(
            new Vertex
            {
                Position = Vector3.Transform(position, place),
                Normal = turned.LengthSquared() > 0 ? Vector3.Normalize(turned) : -Vector3.UnitZ,
                Uv = uv,
                Finish = finish,
                Color = own is { } paint ? (ColorBytes)paint.WithAlpha(color.A / 255f) : color,
                Extra = extra,
            }
        );
        return corners.Count - 1;
    }

    /// <summary>The normals say which side is outside: mirrored parts would otherwise be turned inside out, and their outline would swallow them.</summary>
    private void AddTriangle(int a, int b, int c)
    {
        // What does not fit is told by Build, with the whole count.
        if (corners.Count > ushort.MaxValue)
            return;
        var (p, q, r) = (corners[a], corners[b], corners[c]);
        var face = Vector3.Cross(q.Position - p.Position, r.Position - p.Position);
        if (face.LengthSquared() < 1e-14f)
            return;
        bool isOutside = Vector3.Dot(face, p.Normal + q.Normal + r.Normal) >= 0;
        triangles.Add((ushort)a);
        triangles.Add((ushort)(isOutside ? b : c));
        triangles.Add((ushort)(isOutside ? c : b));
    }

    /// <summary>Enough sides to look round: small things need few.</summary>
    private int Fineness(float radius) => Math.Max(8, ((int)((8 + 18 * MathF.Sqrt(radius * size)) * Detail) + 3) / 4 * 4);
}

/// <summary>What shapes are made of.</summary>
internal readonly record struct ShapeLook(ColorBytes Paint, Vector2 Finish, Vector4 Extra, List<ushort> Part)
{
    public Color Color => ((Color)Paint).WithAlpha(1);
    public float Gloss => Finish.X;

    /// <summary>1 is normal.</summary>
    public float Outline => Paint.A / 127f;
}
