namespace Kvor.Services;

/// <summary>How much a closed mesh holds.</summary>
public static class MeshVolume
{
    /// <param name="scale">Multiplies the volume itself: a body of twice the size needs 8.</param>
    public static float Calculate(Mesh mesh, float scale)
    {
        var vertices = mesh.Vertices;
        var indices = mesh.Indices;
        float sum = 0;
        for (int i = 0; i + 2 < indices.Length; i += 3)
            sum += scale * SignedVolumeOfTriangle(vertices[indices[i]].Position, vertices[indices[i + 1]].Position, vertices[indices[i + 2]].Position);
        return Math.Abs(sum);
    }

    /// <summary>Negative where the triangles show their backs.</summary>
    public static float Calculate(ReadOnlySpan<Vector3> vertices, ReadOnlySpan<int> triangles, float scale)
    {
        float sum = 0;
        for (int i = 0; i + 2 < triangles.Length; i += 3)
            sum += scale * SignedVolumeOfTriangle(vertices[triangles[i]], vertices[triangles[i + 1]], vertices[triangles[i + 2]]);
        return sum;
    }

    /// <summary>Of the body between the triangle and the origin.</summary>
    public static float SignedVolumeOfTriangle(Vector3 p1, Vector3 p2, Vector3 p3) => Vector3.Dot(p1, Vector3.Cross(p2, p3)) / 6;
}
