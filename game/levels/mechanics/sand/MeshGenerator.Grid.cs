namespace Quellan.Sand;

public sealed partial class MeshGenerator
{
    /// <summary>A place where a corner of the mesh may stand.</summary>
    public class Node(Vector3 position)
    {
        public Vector3 Position { get; protected internal set; } = position;

        /// <summary>Its number in the mesh, or -1.</summary>
        public int VertexIndex { get; internal set; } = None;
    }

    /// <summary>A node of the grid. It owns the edge above it and the one to its right, on each of which sand may end.</summary>
    public sealed class ControlNode(Vector3 position) : Node(position)
    {
        public Node Above { get; } = new(position);
        public Node Right { get; } = new(position);
        public float Surface { get; private set; }
        public bool Active => Surface >= IsoLevel;

        /// <param name="above">The value of the next node there.</param>
        /// <param name="right">The same.</param>
        /// <param name="size">From node to node.</param>
        internal void Read(float surface, float above, float right, float size)
        {
            Surface = surface;
            VertexIndex = Above.VertexIndex = Right.VertexIndex = None;
            Above.Position = Position + new Vector3(0, size * ShareUpTo(above), 0);
            Right.Position = Position + new Vector3(size * ShareUpTo(right), 0, 0);
        }

        /// <summary>The part of the way to a neighbour after which the value is that of the edge. Between equal ones nothing ends.</summary>
        private float ShareUpTo(float other) => other == Surface ? 0 : Math.Clamp((IsoLevel - Surface) / (other - Surface), 0, 1);
    }

    /// <summary>Four nodes of the grid, and the four edges between them.</summary>
    public sealed class Square(ControlNode topLeft, ControlNode topRight, ControlNode bottomRight, ControlNode bottomLeft)
    {
        public ControlNode TopLeft => topLeft;
        public ControlNode TopRight => topRight;
        public ControlNode BottomRight => bottomRight;
        public ControlNode BottomLeft => bottomLeft;
        public Node CentreTop => topLeft.Right;
        public Node CentreRight => bottomRight.Above;
        public Node CentreBottom => bottomLeft.Right;
        public Node CentreLeft => bottomLeft.Above;

        /// <summary>Which corners are sand: the sum of 8, 4, 2 and 1, clockwise from the top left.</summary>
        public int Configuration => (topLeft.Active ? 8 : 0) + (topRight.Active ? 4 : 0) + (bottomRight.Active ? 2 : 0) + (bottomLeft.Active ? 1 : 0);
    }

    /// <summary>All squares of a map, around its middle.</summary>
    public sealed class SquareGrid
    {
        private readonly ControlNode[,] nodes;
        private readonly float squareSize;

        public SquareGrid(float[,] map, float squareSize)
        {
            this.squareSize = squareSize;
            var (width, height) = (map.GetLength(0), map.GetLength(1));
            nodes = new ControlNode[width, height];
            for (int x = 0; x < width; x++)
                for (int y = 0; y < height; y++)
                    nodes[x, y] = new ControlNode(new Vector3(x - (width - 1) / 2f, y - (height - 1) / 2f, 0) * squareSize);
            Squares = new Square[width - 1, height - 1];
            for (int x = 0; x < width - 1; x++)
                for (int y = 0; y < height - 1; y++)
                    Squares[x, y] = new Square(nodes[x, y + 1], nodes[x + 1, y + 1], nodes[x + 1, y], nodes[x, y]);
        }

        /// <summary>By column and row, from the bottom left.</summary>
        public Square[,] Squares { get; }

        internal bool IsFor(float[,] map, float size) => size == squareSize && map.GetLength(0) == nodes.GetLength(0) && map.GetLength(1) == nodes.GetLength(1);

        internal void Read(float[,] map)
        {
            var (width, height) = (map.GetLength(0), map.GetLength(1));
            for (int x = 0; x < width; x++)
                for (int y = 0; y < height; y++)
                    nodes[x, y].Read(map[x, y], y + 1 < height ? map[x, y + 1] : 0, x + 1 < width ? map[x + 1, y] : 0, squareSize);
        }
    }

    /// <summary>Three vertices, clockwise.</summary>
    public readonly record struct Triangle(int VertexIndexA, int VertexIndexB, int VertexIndexC)
    {
        public int this[int i] => i == 0 ? VertexIndexA : i == 1 ? VertexIndexB : VertexIndexC;

        public bool Contains(int vertexIndex) => vertexIndex == VertexIndexA || vertexIndex == VertexIndexB || vertexIndex == VertexIndexC;

        /// <summary>The vertex from which one comes to this one.</summary>
        internal int Before(int vertexIndex) => vertexIndex == VertexIndexA ? VertexIndexC : vertexIndex == VertexIndexB ? VertexIndexA : VertexIndexB;
    }
}
