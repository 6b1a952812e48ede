namespace Engine;

/// <summary>One corner of a mesh. What <see cref="Extra"/> means is said by the shader that reads it.</summary>
public struct Vertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;

    /// <summary>Gloss, and 1 for "casts no shadow".</summary>
    public Vector2 Finish;

    /// <summary>Alpha is the width of the outline: 0.5 is normal.</summary>
    public ColorBytes Color;
    public Vector4 Extra;
}

/// <summary>Triangles. Front faces run clockwise as seen, with z into the screen.</summary>
public sealed class Mesh : EngineObject
{
    private Vertex[] vertices = [];
    private ushort[] indices = [];

    public ReadOnlySpan<Vertex> Vertices => vertices;

    public ReadOnlySpan<ushort> Indices => indices;

    /// <summary>The box that decides whether it is seen. Set it by hand where a shader moves the vertices.</summary>
    public (Vector3 Low, Vector3 High) Bounds { get; set; }

    public int Version { get; private set; }

    /// <summary>Copies all corners and triangles. The arrays behind are reused while the counts stay the same.</summary>
    public void Set(ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> triangles)
    {
        if (vertices.Length != corners.Length)
            vertices = new Vertex[corners.Length];
        if (indices.Length != triangles.Length)
            indices = new ushort[triangles.Length];
        corners.CopyTo(vertices);
        triangles.CopyTo(indices);
        MeasureBounds();
        Version++;
    }

    /// <summary>Corners to rewrite in place; call <see cref="Changed"/> afterwards.</summary>
    public Span<Vertex> Edit() => vertices;

    public void Changed() => Version++;

    public void MeasureBounds()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in vertices.AsSpan())
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        Bounds = vertices.Length == 0 ? default : (low, high);
    }
}
