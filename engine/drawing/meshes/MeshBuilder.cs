using System.Runtime.InteropServices;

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
    /// <summary>Many more than a mesh may have: rows may still go. But a size with some zeros too many must not fill the memory.</summary>
    private const int MostCorners = 1_000_000;

    private readonly List<Vertex> corners = [];
    private readonly List<(Material? Material, List<ushort> Triangles)> parts = [(null, [])];
    private List<ushort> triangles = null!;
    private Matrix4x4 place;
    private Matrix4x4 upright;
    private float size;

    public MeshBuilder() => BeginAnew();

    /// <summary>Fineness of all round shapes that are built from now on: enough for the moving game; 1 for large pictures.</summary>
    public static float Detail { get; set; } = 0.85f;

    /// <summary>As if it were new, but for the room that it has made for corners: it need not grow again.</summary>
    internal void BeginAnew()
    {
        corners.Clear();
        parts.RemoveRange(1, parts.Count - 1);
        triangles = parts[0].Triangles;
        triangles.Clear();
        parts[0] = (null, triangles);
        Look = new ShapeLook(new ColorBytes(255, 255, 255, 127), new Vector2(0.5f, 0), default, 1, triangles);
        SetPlace(Matrix4x4.Identity);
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
    /// <param name="isOpen">Its inside can be seen, and throws shadows, too.</param>
    /// <param name="needsAll">Off where rows that lie straight between others may go: nothing bends it later, and no other skin ends at its sides.</param>
    public MeshBuilder Skin(int columns, int rows, Surface at, Func<float, float, Color>? paint = null, bool isOpen = false, bool needsAll = true)
    {
        if (corners.Count + (columns + 1L) * (rows + 1L) > MostCorners)
            throw new InvalidOperationException("This is too large, or there a few times too often: nobody could draw so many corners.");
        Mark(Vertex.Open, isOpen);
        int first = corners.Count;
        for (int j = 0; j <= rows; j++)
            for (int i = 0; i <= columns; i++)
            {
                var (u, v) = (i / (float)columns, j / (float)rows);
                var (position, normal, uv) = at(u, v);
                AddCorner(position, normal, uv, paint?.Invoke(u, v));
            }
        if (!needsAll && !IsBentByItsShader)
            rows = LeaveOutStraightRows(first, columns + 1);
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
        var mesh = new Mesh
        {
            Name = name,
            HasOutline = corners.Exists(static corner => corner.Color.A > 0),
            CastsShadow = corners.Exists(static corner => !corner.Is(Vertex.NoShadow)),
        };
        var ends = new int[parts.Count];
        for (int i = 0, count = 0; i < ends.Length; i++)
            ends[i] = count += parts[i].Triangles.Count;
        var all = CollectionsMarshal.AsSpan(parts[0].Triangles);
        if (parts.Count > 1)
            all = parts.SelectMany(static part => part.Triangles).ToArray();
        mesh.Set(CollectionsMarshal.AsSpan(corners), all, ends);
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

    /// <summary>Points of a curve between two that were given: hardly any in what is hardly seen.</summary>
    private int Steps(int few, int many) =>
        fineness <= 0.5f ? (few + 2) / 3
        : Detail * fineness < 0.9f ? few
        : many;

    /// <summary>Enough sides to look round: small things need few.</summary>
    private int Fineness(float radius) => Math.Max(8, ((int)((8 + 18 * MathF.Sqrt(radius * size)) * Detail * fineness) + 3) / 4 * 4);
}
