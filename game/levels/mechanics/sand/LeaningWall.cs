using System.Runtime.InteropServices;

namespace Quellan.Sand;

/// <summary>A wall that leans back from an outline. From the front it is seen as a ledge, wherever something stands below it.</summary>
/// <param name="offset">From the outline to its far edge.</param>
internal sealed class LeaningWall(Vector3 offset)
{
    private readonly List<Vector3> vertices = [];
    private readonly List<Vector3> normals = [];

    /// <summary>v runs from its outline, 0, to its far edge, 1.</summary>
    private readonly List<Vector2> uvs = [];
    private readonly List<int> triangles = [];

    public void Clear()
    {
        vertices.Clear();
        normals.Clear();
        uvs.Clear();
        triangles.Clear();
    }

    /// <summary>With the thing on the left: so the wall looks at the player where the thing is below it, and is not seen where it hangs from above.</summary>
    public void AddWallSegment(Vector2 from, Vector2 to)
    {
        var normal = Vector3.Cross((to - from).WithZ(0), offset).Normalized;
        int first = vertices.Count;
        for (int far = 0; far <= 1; far++)
            foreach (var end in (ReadOnlySpan<Vector2>)[from, to])
            {
                vertices.Add(end.WithZ(0) + offset * far);
                normals.Add(normal);
                uvs.Add(new Vector2(0, far));
            }
        foreach (int corner in (ReadOnlySpan<int>)[first, first + 3, first + 2, first + 1, first + 3, first])
            triangles.Add(corner);
    }

    public void WriteTo(Mesh mesh) =>
        mesh.Set(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(normals), CollectionsMarshal.AsSpan(uvs), CollectionsMarshal.AsSpan(triangles));
}
