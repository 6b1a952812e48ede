using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Where in a picture of sums there are any, cell by cell. A sheet that reads them is drawn only there: it is the dearest of all surfaces,
/// and software would paint all of it even where nothing drips.
/// </summary>
internal sealed class PaintedCells
{
    private const int Across = 36;
    private const int Down = 64;

    /// <summary>Units of toys. Flames stand this high above their liquid; the rest is what pixels reach beyond their middle.</summary>
    private const float Above = 0.8f;
    private const float Beside = 0.15f;

    private readonly bool[] cells = new bool[Across * Down];
    private readonly List<Vertex> corners = [];
    private readonly List<ushort> triangles = [];
    private readonly Mesh sheet = new() { Name = "painted cells" };
    private Matrix4x4 seen;

    /// <summary>Notes what a camera has drawn into the picture.</summary>
    public void Note(DrawList list)
    {
        Array.Clear(cells);
        var camera = list.Camera;
        seen = camera.View * camera.Projection;
        var unit = new Vector2(camera.ToyScale / camera.HeightAt(0)) * new Vector2(1 / camera.Aspect, 1);
        for (int i = 0; i < list.Count; i++)
        {
            var toPicture = list[i].ToWorld * seen;
            var vertices = list[i].Mesh.Vertices;
            var indices = list[i].Mesh.Indices;
            for (int at = 0; at + 2 < indices.Length; at += 3)
            {
                var a = Place(vertices[indices[at]].Position, toPicture);
                var b = Place(vertices[indices[at + 1]].Position, toPicture);
                var c = Place(vertices[indices[at + 2]].Position, toPicture);
                Mark(Vector2.Min(a, Vector2.Min(b, c)) - unit * Beside, Vector2.Max(a, Vector2.Max(b, c)) + unit * new Vector2(Beside, Above));
            }
        }
    }

    /// <summary>The part of a flat card that lies before these cells. Its camera sees what the one saw that drew the sums.</summary>
    public Mesh Cut(in DrawCommand card)
    {
        var toPicture = card.ToWorld * seen;
        var (low, high) = card.Mesh.Bounds;
        var origin = Place(low, toPicture);
        // Both run straight over the card, which faces the camera.
        var across = (Place(low with { X = high.X }, toPicture) - origin) / (high.X - low.X);
        var up = (Place(low with { Y = high.Y }, toPicture) - origin) / (high.Y - low.Y);
        float area = across.X * up.Y - across.Y * up.X;
        corners.Clear();
        triangles.Clear();
        var pattern = card.Mesh.Vertices[0];
        for (int row = 0; row < Down; row++)
            for (int from = 0; from < Across; from++)
            {
                int to = from;
                while (to < Across && cells[row * Across + to])
                    to++;
                if (to == from)
                    continue;
                int first = corners.Count;
                AddCorner(from, row);
                AddCorner(from, row + 1);
                AddCorner(to, row + 1);
                AddCorner(to, row);
                triangles.AddRange([(ushort)first, (ushort)(first + 1), (ushort)(first + 2), (ushort)first, (ushort)(first + 2), (ushort)(first + 3)]);
                from = to;
            }
        sheet.Set(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(triangles));
        return sheet;

        void AddCorner(int column, int row)
        {
            var way = new Vector2(column / (float)Across, row / (float)Down) - origin;
            var at = new Vector2(way.X * up.Y - way.Y * up.X, across.X * way.Y - across.Y * way.X) / area;
            corners.Add(pattern with { Position = low + new Vector3(at, 0) });
        }
    }

    private void Mark(Vector2 low, Vector2 high)
    {
        var (left, right) = (Math.Max(0, (int)(low.X * Across)), Math.Min(Across - 1, (int)MathF.Floor(high.X * Across)));
        var (bottom, top) = (Math.Max(0, (int)(low.Y * Down)), Math.Min(Down - 1, (int)MathF.Floor(high.Y * Down)));
        for (int row = bottom; row <= top; row++)
            for (int column = left; column <= right; column++)
                cells[row * Across + column] = true;
    }

    /// <summary>From 0 to 1 over the picture, y up.</summary>
    private static Vector2 Place(Vector3 corner, in Matrix4x4 toPicture)
    {
        var at = Vector4.Transform(new Vector4(corner, 1), toPicture);
        return new Vector2(at.X, at.Y) / at.W / 2 + new Vector2(0.5f);
    }
}
