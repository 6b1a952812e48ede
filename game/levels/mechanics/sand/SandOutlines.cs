namespace Quellan.Sand;

/// <summary>
/// Finds where sand ends in a grid of values, as closed lines that run between the nodes. Each edge of a cell whose ends differ is crossed once:
/// one line enters the cell there and another one leaves it on its other side, so that a line is followed from edge to edge until it is back.
/// </summary>
public sealed class SandOutlines(float cellSize)
{
    /// <summary>From this value on a node is sand.</summary>
    public const float IsoLevel = 0.7f;

    private const int Nowhere = -1;

    /// <summary>For each of the 16 kinds of cells, where its lines begin and end: 0 top, 1 right, 2 bottom, 3 left. Two corners that face each other are joined.</summary>
    private static readonly sbyte[][] lines =
    [
        [], [3, 2], [2, 1], [3, 1], [1, 0], [1, 2, 3, 0], [2, 0], [3, 0],
        [0, 3], [0, 2], [0, 1, 2, 3], [0, 1], [1, 3], [1, 2], [2, 3], [],
    ];

    private readonly List<Vector2> path = [];

    /// <summary>By the number of an edge, the edge at which its line goes on.</summary>
    private int[] next = [];

    /// <summary>Writes them into a collider around the middle of the grid. Its outer nodes must not be sand.</summary>
    public void Write(float[,] map, PolygonCollider collider)
    {
        int width = map.GetLength(0);
        int height = map.GetLength(1);
        int edges = width * height * 2;
        if (next.Length != edges)
            next = new int[edges];
        Array.Fill(next, Nowhere);
        for (int i = 0; i + 1 < width; i++)
            for (int j = 0; j + 1 < height; j++)
            {
                var kind = lines[(IsSand(i, j + 1) ? 8 : 0) + (IsSand(i + 1, j + 1) ? 4 : 0) + (IsSand(i + 1, j) ? 2 : 0) + (IsSand(i, j) ? 1 : 0)];
                for (int k = 0; k < kind.Length; k += 2)
                    next[EdgeOf(i, j, kind[k])] = EdgeOf(i, j, kind[k + 1]);
            }
        int count = 0;
        for (int start = 0; start < edges; start++)
        {
            if (next[start] == Nowhere)
                continue;
            path.Clear();
            for (int at = start; next[at] != Nowhere;)
            {
                path.Add(PlaceOf(at));
                (at, next[at]) = (next[at], Nowhere);
            }
            if (collider.PathCount <= count)
                collider.PathCount = count + 1;
            collider.SetPath(count++, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(path));
        }
        collider.PathCount = count;

        bool IsSand(int i, int j) => map[i, j] >= IsoLevel;

        // Each node owns the edge to its right, and the one above it.
        int EdgeOf(int i, int j, int side) =>
            side switch
            {
                0 => (i * height + j + 1) * 2,
                1 => ((i + 1) * height + j) * 2 + 1,
                2 => (i * height + j) * 2,
                _ => (i * height + j) * 2 + 1,
            };

        Vector2 PlaceOf(int edge)
        {
            var (i, j) = (edge / 2 / height, edge / 2 % height);
            bool isUp = edge % 2 == 1;
            float here = map[i, j];
            float there = isUp ? map[i, j + 1] : map[i + 1, j];
            float share = Math.Clamp((IsoLevel - here) / (there - here), 0, 1);
            return (new Vector2(i, j) + (isUp ? new Vector2(0, share) : new Vector2(share, 0)) - new Vector2(width - 1, height - 1) / 2) * cellSize;
        }
    }
}
