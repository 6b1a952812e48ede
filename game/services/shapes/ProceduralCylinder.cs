namespace Kvor.Services;

/// <summary>A closed cylinder that stands on its origin.</summary>
public static class ProceduralCylinder
{
    /// <param name="nbSides">At least one; three make the first body.</param>
    public static Mesh Create(float height, float radius, int nbSides)
    {
        int n = nbSides;
        var corners = new List<Vertex>(4 * n + 4);
        var triangles = new List<ushort>(12 * n + 3);

        AddCap(0, -Vector3.UnitY);
        AddCap(height, Vector3.UnitY);
        // The last pair closes the seam: it lies on the first, at the other end of the picture.
        for (int j = 0; j <= n; j++)
        {
            var outward = Around(j % n);
            corners.Add(Corner(outward * radius + Vector3.UnitY * height, outward, new Vector2((float)j / n, 1)));
            corners.Add(Corner(outward * radius, outward, new Vector2((float)j / n, 0)));
        }

        for (int t = 0; t < n - 1; t++)
            Add(0, t + 1, t + 2);
        Add(0, n, 1);
        for (int t = n; t < 2 * n; t++)
            Add(t + 2, t + 1, n + 1);
        Add(n + 2, 2 * n + 1, n + 1);
        for (int c = 2 * n + 2; c <= 4 * n; c += 2)
        {
            Add(c + 2, c + 1, c);
            Add(c + 2, c + 3, c + 1);
        }

        var mesh = new Mesh();
        mesh.Set(corners.ToArray(), triangles.ToArray());
        return mesh;

        void AddCap(float y, Vector3 normal)
        {
            corners.Add(Corner(new Vector3(0, y, 0), normal, new Vector2(0.5f)));
            for (int k = 1; k <= n; k++)
            {
                // The picture of the upper cap is turned by a step: it counts all corners.
                var place = Around(corners.Count);
                corners.Add(Corner(Around(k) * radius + Vector3.UnitY * y, normal, new Vector2(0.5f + 0.5f * place.X, 0.5f + 0.5f * place.Z)));
            }
        }

        void Add(int a, int b, int c) => triangles.AddRange((ushort)a, (ushort)b, (ushort)c);

        Vector3 Around(int step)
        {
            var (sin, cos) = MathF.SinCos(step / (float)n * MathF.Tau);
            return new Vector3(cos, 0, sin);
        }
    }

    private static Vertex Corner(Vector3 position, Vector3 normal, Vector2 uv) =>
        new()
        {
            Position = position,
            Normal = normal,
            Uv = uv,
            Color = new ColorBytes(255, 255, 255, 127),
        };
}
