namespace Engine;

/// <summary>A flat band along points, facing along the z axis: what lines and trails are made of.</summary>
internal sealed class LineMesh
{
    private Vertex[] corners = [];
    private ushort[] triangles = [];

    public Mesh Mesh { get; } = new() { Name = "line" };

    /// <param name="start">Width and colour at the first point; between them and the last point's both change evenly.</param>
    public void Follow(ReadOnlySpan<Vector3> points, (float Width, Color Color) start, (float Width, Color Color) end)
    {
        if (corners.Length != points.Length * 2)
        {
            corners = new Vertex[points.Length * 2];
            triangles = new ushort[Math.Max(0, points.Length - 1) * 6];
            for (int i = 0; i + 1 < points.Length; i++)
                for (int k = 0; k < 6; k++)
                    triangles[i * 6 + k] = (ushort)(2 * i + (k switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 3, _ => 2 }));
        }
        for (int i = 0; i < points.Length; i++)
        {
            float part = points.Length > 1 ? i / (points.Length - 1f) : 0;
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var across = new Vector3(-along.Y, along.X, 0);
            across *= across.LengthSquared() > 1e-12f ? (start.Width + (end.Width - start.Width) * part) / 2 / across.Length() : 0;
            // Lines are mixed with premultiplied alpha, as pictures are.
            var mixed = start.Color.Lerp(end.Color, part);
            var color = (ColorBytes)(mixed * mixed.A).WithAlpha(mixed.A);
            corners[2 * i] = new Vertex { Position = points[i] - across, Normal = -Vector3.UnitZ, Uv = new Vector2(part, 1), Color = color };
            corners[2 * i + 1] = new Vertex { Position = points[i] + across, Normal = -Vector3.UnitZ, Uv = new Vector2(part, 0), Color = color };
        }
        Mesh.Set(corners, triangles);
    }
}
