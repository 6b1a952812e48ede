namespace Engine;

/// <summary>Points anywhere on a mesh's skin: large triangles get more than small ones.</summary>
internal sealed class MeshSurface
{
    private Mesh? mesh;
    private int version;

    /// <summary>For each triangle the area up to its end.</summary>
    private float[] areas = [];

    /// <summary>In the mesh's own space.</summary>
    public (Vector3 Position, Vector3 Normal) Pick(Mesh from)
    {
        if (mesh != from || version != from.Version)
            Measure(from);
        if (areas.Length == 0)
            return (default, Vector3.UnitY);
        int triangle = Array.BinarySearch(areas, Chance.Between(0, areas[^1]));
        triangle = Math.Min(triangle < 0 ? ~triangle : triangle, areas.Length - 1);
        ref readonly var a = ref Corner(from, triangle, 0);
        ref readonly var b = ref Corner(from, triangle, 1);
        ref readonly var c = ref Corner(from, triangle, 2);
        var (u, v) = (Chance.Between(0f, 1f), Chance.Between(0f, 1f));
        // The half of a parallelogram that is no part of the triangle is folded over.
        if (u + v > 1)
            (u, v) = (1 - u, 1 - v);
        return (a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v, a.Normal + (b.Normal - a.Normal) * u + (c.Normal - a.Normal) * v);
    }

    private static ref readonly Vertex Corner(Mesh mesh, int triangle, int corner) => ref mesh.Vertices[mesh.Indices[triangle * 3 + corner]];

    private void Measure(Mesh from)
    {
        (mesh, version) = (from, from.Version);
        int triangles = from.Indices.Length / 3;
        if (areas.Length != triangles)
            areas = new float[triangles];
        float sum = 0;
        for (int i = 0; i < triangles; i++)
        {
            var corner = Corner(from, i, 0).Position;
            sum += Vector3.Cross(Corner(from, i, 1).Position - corner, Corner(from, i, 2).Position - corner).Length() / 2;
            areas[i] = sum;
        }
    }
}
