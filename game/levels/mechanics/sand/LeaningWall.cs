using System.Runtime.InteropServices;

namespace Quellan.Sand;

/// <summary>A wall that leans back from an outline. From the front it is seen as a ledge, wherever something stands below it.</summary>
/// <param name="offset">From the outline to its far edge.</param>
internal sealed class LeaningWall(Vector3 offset)
{
    private readonly List<Vector3> vertices = [];
    private readonly List<Vector3> normals = [];
    private readonly List<int> triangles = [];

    public void Clear()
    {
        vertices.Clear();
        normals.Clear();
        triangles.Clear();
    }

    /// <summary>With the thing on the left: so the wall looks at the player where the thing is below it, and is not seen where it hangs from above.</summary>
    public void AddWallSegment(Vector2 from, Vector2 to)
    {
        var normal = Vector3.Cross((to - from).WithZ(0), offset).Normalized;
        int first = vertices.Count;
        foreach (var corner in (ReadOnlySpan<Vector3>)[from.WithZ(0), to.WithZ(0), from.WithZ(0) + offset, to.WithZ(0) + offset])
        {
            vertices.Add(corner);
            normals.Add(normal);
        }
        foreach (int corner in (ReadOnlySpan<int>)[first, first + 3, first + 2, first + 1, first + 3, first])
            triangles.Add(corner);
    }

    public void WriteTo(Mesh mesh) =>
        mesh.Set(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(normals), default, CollectionsMarshal.AsSpan(triangles));
}
