using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Gathers flat pieces of textures and makes one mesh of them. The buffers are shared: finish one mesh before the next begins.</summary>
internal static class Quads
{
    private static readonly List<Vertex> corners = [];
    private static readonly List<ushort> triangles = [];

    /// <param name="piece">Of the texture, from 0 to 1; its rows run from the top down.</param>
    public static void Add(Rect place, Rect piece) => Add(place, piece, new ColorBytes(255, 255, 255), new ColorBytes(255, 255, 255));

    public static void Add(Rect place, Rect piece, ColorBytes top, ColorBytes bottom, Vector4 extra = default)
    {
        ReadOnlySpan<Vector2> square = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];
        AddPart(place, piece, square, top, bottom, extra);
    }

    /// <summary>Only a part: its corners run clockwise around it, from (0, 0) lower left to (1, 1) upper right.</summary>
    public static void AddPart(Rect place, Rect piece, ReadOnlySpan<Vector2> part, ColorBytes top, ColorBytes bottom, Vector4 extra = default)
    {
        int first = corners.Count;
        foreach (var point in part)
            corners.Add(
                new Vertex
                {
                    Position = new Vector3(place.Min + place.Size * point, 0),
                    Normal = -Vector3.UnitZ,
                    Uv = new Vector2(piece.X + piece.Width * point.X, piece.Y + piece.Height * (1 - point.Y)),
                    Color = point.Y > 0.5f ? top : bottom,
                    Extra = extra,
                }
            );
        for (int i = 2; i < part.Length; i++)
        {
            triangles.Add((ushort)first);
            triangles.Add((ushort)(first + i - 1));
            triangles.Add((ushort)(first + i));
        }
    }

    public static void MoveInto(Mesh mesh)
    {
        mesh.Set(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(triangles));
        corners.Clear();
        triangles.Clear();
    }
}
