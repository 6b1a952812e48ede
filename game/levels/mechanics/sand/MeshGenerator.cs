using System.Runtime.InteropServices;

namespace Quellan.Sand;

/// <summary>
/// Makes out of the grid of a block of sand what is seen and felt of it: its face, the ledges in its cuts, and the lines on which liquid runs.
/// All of it is made anew after each stroke, in the memory of the last time.
/// </summary>
public sealed partial class MeshGenerator
{
    /// <summary>From this value on a node is sand.</summary>
    public const float IsoLevel = 0.7f;

    private const int None = -1;

    private readonly Mesh front = new() { Name = "sand" };
    private readonly Mesh walls = new() { Name = "ledges in the sand" };
    private readonly PolygonCollider wallCollider;

    private readonly List<Vector3> vertices = [];
    private readonly List<Vector2> uvs = [];
    private readonly List<int> triangles = [];
    private SquareGrid? squareGrid;

    /// <param name="collider">Drops slide along it, and never stick or bounce.</param>
    /// <param name="volume">How far a ledge reaches up and back.</param>
    public MeshGenerator(MeshRenderer frontMesh, MeshRenderer sideMesh, PolygonCollider collider, float volume)
    {
        (frontMesh.Mesh, sideMesh.Mesh) = (front, walls);
        wallCollider = collider;
        ledges = new LeaningWall(new Vector3(0, volume, volume));
        (collider.Friction, collider.Bounce) = (0, 0);
    }

    /// <param name="map">A value for each node, by column and row. The outer ones must not be sand.</param>
    /// <param name="squareSize">From node to node.</param>
    public void GenerateMesh(float[,] map, float squareSize)
    {
        vertices.Clear();
        uvs.Clear();
        triangles.Clear();
        ForgetOutlines();
        if (squareGrid?.IsFor(map, squareSize) != true)
            squareGrid = new SquareGrid(map, squareSize);
        squareGrid.Read(map);
        foreach (var square in squareGrid.Squares)
            TriangulateSquare(square);
        var (left, right) = (squareGrid.Squares[0, 0].BottomLeft.Position, squareGrid.Squares[squareGrid.Squares.GetLength(0) - 1, 0].BottomRight.Position);
        foreach (var place in vertices)
            uvs.Add(new Vector2((place.X - left.X) / (right.X - left.X), place.Y / right.Y));
        front.Set(CollectionsMarshal.AsSpan(vertices), default, CollectionsMarshal.AsSpan(uvs), CollectionsMarshal.AsSpan(triangles));
        CreateWallMesh();
    }

    /// <summary>The part of a square that is sand, clockwise. Two corners that face each other are joined.</summary>
    private void TriangulateSquare(Square square)
    {
        var (tl, tr, br, bl) = (square.TopLeft, square.TopRight, square.BottomRight, square.BottomLeft);
        var (ct, cr, cb, cl) = (square.CentreTop, square.CentreRight, square.CentreBottom, square.CentreLeft);
        switch (square.Configuration)
        {
            case 1: MeshFromPoints(cb, bl, cl); break;
            case 2: MeshFromPoints(cr, br, cb); break;
            case 3: MeshFromPoints(cr, br, bl, cl); break;
            case 4: MeshFromPoints(ct, tr, cr); break;
            case 5: MeshFromPoints(ct, tr, cr, cb, bl, cl); break;
            case 6: MeshFromPoints(ct, tr, br, cb); break;
            case 7: MeshFromPoints(ct, tr, br, bl, cl); break;
            case 8: MeshFromPoints(tl, ct, cl); break;
            case 9: MeshFromPoints(tl, ct, cb, bl); break;
            case 10: MeshFromPoints(tl, ct, cr, br, cb, cl); break;
            case 11: MeshFromPoints(tl, ct, cr, br, bl); break;
            case 12: MeshFromPoints(tl, tr, cr, cl); break;
            case 13: MeshFromPoints(tl, tr, cr, cb, bl); break;
            case 14: MeshFromPoints(tl, tr, br, cb, cl); break;
            case 15:
                MeshFromPoints(tl, tr, br, bl);
                // Sand all around: no line ever runs through its corners.
                foreach (var corner in (ReadOnlySpan<Node>)[tl, tr, br, bl])
                    checkedVertices[corner.VertexIndex] = true;
                break;
        }
    }

    private void MeshFromPoints(params ReadOnlySpan<Node> points)
    {
        AssignVertcis(points);
        for (int i = 2; i < points.Length; i++)
            CreateTriangle(points[0].VertexIndex, points[i - 1].VertexIndex, points[i].VertexIndex);
    }

    /// <summary>Neighbouring squares share their nodes, and so their corners in the mesh.</summary>
    private void AssignVertcis(ReadOnlySpan<Node> points)
    {
        foreach (var point in points)
        {
            if (point.VertexIndex != None)
                continue;
            point.VertexIndex = vertices.Count;
            vertices.Add(point.Position);
            checkedVertices.Add(false);
            triangleDictionary.Add(None);
        }
    }

    private void CreateTriangle(int a, int b, int c)
    {
        triangles.Add(a);
        triangles.Add(b);
        triangles.Add(c);
        var triangle = new Triangle(a, b, c);
        AddTriangleToDictionary(a, triangle);
        AddTriangleToDictionary(b, triangle);
        AddTriangleToDictionary(c, triangle);
    }
}
