namespace Engine;

/// <summary>One corner of a mesh. What <see cref="Extra"/> means is said by the shader that reads it.</summary>
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;

    /// <summary>Gloss; then the sum of what holds: <see cref="NoShadow"/>, <see cref="Themed"/>, <see cref="Open"/>.</summary>
    public Vector2 Finish;

    internal const int NoShadow = 1;

    /// <summary>Takes the colour of its material.</summary>
    internal const int Themed = 2;

    /// <summary>Part of a skin that ends somewhere: what looks at its back sees it.</summary>
    internal const int Open = 4;

    internal readonly bool Is(int mark) => ((int)Finish.Y & mark) != 0;

    /// <summary>Alpha is the width of the outline: 0.5 is normal.</summary>
    public ColorBytes Color;
    public Vector4 Extra;
}

/// <summary>Triangles. Front faces run clockwise as seen, with z into the screen.</summary>
public sealed class Mesh : EngineObject, IContentForm<Mesh>
{
    public const int AllParts = -1;

    // Longer than needed where the mesh has been larger.
    private Vertex[] vertices = [];
    private ushort[] indices = [];
    private int vertexCount;
    private int indexCount;
    private int[] partEnds = [];

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    /// <summary>Parts are painted with different materials.</summary>
    public int PartCount => Math.Max(1, partEnds.Length);

    /// <summary>What each part is painted with where a renderer brings no materials of its own.</summary>
    public Material[] Materials { get; set; } = [];

    /// <summary>The box in which all its corners are. Where a shader moves them, their renderer knows how far.</summary>
    public (Vector3 Low, Vector3 High) Bounds { get; internal set; }

    /// <summary>Off where no corner has one: then nothing is drawn for it.</summary>
    internal bool HasOutline { get; set; } = true;

    /// <inheritdoc cref="HasOutline"/>
    internal bool CastsShadow { get; set; } = true;

    /// <summary>Grows with every change, so that the drawing side sends only what is new.</summary>
    public int Version { get; private set; }

    /// <summary>What the window made of it.</summary>
    internal IDisposable? OnDevice { get; set; }

    /// <summary>Copies all corners and triangles. It costs no memory unless the mesh becomes larger than it ever was.</summary>
    /// <param name="partEnds">For each part, where its triangles end among the indices. None given: one part.</param>
    public void Set(ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> triangles, ReadOnlySpan<int> partEnds = default)
    {
        MakeRoom(corners.Length, triangles.Length);
        corners.CopyTo(vertices);
        triangles.CopyTo(indices);
        this.partEnds = partEnds.ToArray();
        MeasureBounds();
        Version++;
    }

    /// <summary>The same out of separate lists, as code that works out shapes has them. Normals and uv may be missing.</summary>
    public void Set(ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals, ReadOnlySpan<Vector2> uvs, ReadOnlySpan<int> triangles)
    {
        MakeRoom(positions.Length, triangles.Length);
        for (int i = 0; i < positions.Length; i++)
            vertices[i] = new Vertex
            {
                Position = positions[i],
                Normal = i < normals.Length ? normals[i] : -Vector3.UnitZ,
                Uv = i < uvs.Length ? uvs[i] : default,
                Color = new ColorBytes(255, 255, 255, 127),
            };
        for (int i = 0; i < triangles.Length; i++)
            indices[i] = (ushort)triangles[i];
        partEnds = [];
        MeasureBounds();
        Version++;
    }

    /// <summary>Triangles of corners that are still to be written.</summary>
    internal void Make(int corners, ReadOnlySpan<ushort> triangles)
    {
        MakeRoom(corners, triangles.Length);
        triangles.CopyTo(indices);
        Version++;
    }

    /// <summary>As it is written in content files, see <see cref="MeshForm"/>.</summary>
    public static Mesh Read(ContentValue value) => MeshForm.Read(value);

    /// <summary>Corners to rewrite in place; call <see cref="Changed"/> afterwards.</summary>
    public Span<Vertex> Edit() => vertices.AsSpan(0, vertexCount);

    public void Changed() => Version++;

    /// <summary>Of a mesh with one part only the first corners and triangles hold, until it is set anew or holds more of them again.</summary>
    internal void Hold(int corners, int indices)
    {
        (vertexCount, indexCount) = (corners, indices);
        Version++;
    }

    public void MeasureBounds()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in Edit())
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        Bounds = vertexCount == 0 ? default : (low, high);
    }

    private void MakeRoom(int corners, int triangles)
    {
        if (corners > ushort.MaxValue + 1)
            throw new ArgumentException($"{this} has {corners} corners; {ushort.MaxValue + 1} is the most. Build it of several meshes.");
        Fit(ref vertices, corners);
        Fit(ref indices, triangles);
        (vertexCount, indexCount) = (corners, triangles);
    }

    /// <summary>The first size fits exactly: most meshes never change.</summary>
    private static void Fit<T>(ref T[] array, int count)
    {
        if (array.Length < count)
            array = GC.AllocateUninitializedArray<T>(array.Length == 0 ? count : (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)count));
    }

    /// <summary>Where the triangles of a part stand among the indices.</summary>
    internal (int Start, int Count) Part(int part)
    {
        if (part == AllParts || partEnds.Length == 0)
            return (0, indexCount);
        int start = part == 0 ? 0 : partEnds[part - 1];
        return (start, partEnds[part] - start);
    }
}
