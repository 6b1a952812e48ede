using System.Runtime.InteropServices;

namespace Quellan.Sand;

// Where sand ends: the lines around it and around its holes, and the ledges that lean back from them.
public sealed partial class MeshGenerator
{
    /// <summary>For each vertex the last of its triangles in <see cref="linked"/>, where each one knows the one before.</summary>
    private readonly List<int> triangleDictionary = [];

    private readonly List<(Triangle Triangle, int Before)> linked = [];

    /// <summary>Vertices that lie inside the sand, or on a line that has been found.</summary>
    private readonly List<bool> checkedVertices = [];

    /// <summary>All lines, one after the other. Each ends with the vertex with which it began.</summary>
    private readonly List<int> outlines = [];

    private readonly List<Vector2> path = [];
    private readonly LeaningWall ledges;

    private void ForgetOutlines()
    {
        triangleDictionary.Clear();
        linked.Clear();
        checkedVertices.Clear();
        outlines.Clear();
    }

    private void AddTriangleToDictionary(int key, Triangle triangle)
    {
        linked.Add((triangle, triangleDictionary[key]));
        triangleDictionary[key] = linked.Count - 1;
    }

    /// <returns>How many there are.</returns>
    private int CalculateMeshOutlines()
    {
        int count = 0;
        for (int vertex = 0; vertex < vertices.Count; vertex++)
        {
            int next = checkedVertices[vertex] ? None : GetConnectedOutlineVertex(vertex);
            if (next == None)
                continue;
            checkedVertices[vertex] = true;
            outlines.Add(vertex);
            FollowOutline(next);
            outlines.Add(vertex);
            count++;
        }
        return count;
    }

    private void FollowOutline(int vertex)
    {
        for (; vertex != None; vertex = GetConnectedOutlineVertex(vertex))
        {
            outlines.Add(vertex);
            checkedVertices[vertex] = true;
        }
    }

    /// <summary>The next one on its line, with the sand on the left.</summary>
    private int GetConnectedOutlineVertex(int vertex)
    {
        for (int at = triangleDictionary[vertex]; at != None; at = linked[at].Before)
            if (linked[at].Triangle.Before(vertex) is var next && !checkedVertices[next] && IsOutlineEdge(vertex, next))
                return next;
        return None;
    }

    /// <summary>Inside the sand two triangles share each edge.</summary>
    private bool IsOutlineEdge(int a, int b)
    {
        int shared = 0;
        for (int at = triangleDictionary[a]; at != None && shared < 2; at = linked[at].Before)
            if (linked[at].Triangle.Contains(b))
                shared++;
        return shared == 1;
    }

    private void CreateWallMesh()
    {
        ledges.Clear();
        wallCollider.PathCount = CalculateMeshOutlines();
        for (int i = 0, number = 0; number < wallCollider.PathCount; i++, number++)
        {
            path.Clear();
            int first = outlines[i];
            do
            {
                path.Add(vertices[outlines[i++]].Flat);
                ledges.AddWallSegment(path[^1], vertices[outlines[i]].Flat);
            } while (outlines[i] != first);
            wallCollider.SetPath(number, CollectionsMarshal.AsSpan(path));
        }
        ledges.WriteTo(walls);
    }
}
