using System.Runtime.InteropServices;

namespace Engine;

// Curves have as many points on their straight pieces as on their bends. Half of all triangles were there for nothing, and each costs time where a processor paints.
public sealed partial class MeshBuilder
{
    /// <summary>In units, at the usual size of toys: less than half a pixel.</summary>
    private const float Unseen = 0.0045f;

    /// <summary>Cosine of how far light may lean.</summary>
    private const float SameLight = 0.99f;

    /// <summary>Of the rows of corners from <paramref name="first"/> on, only those stay that bend the surface. Answers how many fields are left between them.</summary>
    private int LeaveOutStraightRows(int first, int width)
    {
        var all = CollectionsMarshal.AsSpan(corners)[first..];
        int last = all.Length / width - 1;
        int kept = 0;
        int from = 0;
        for (int to = 1; to <= last; to++)
        {
            if (to < last && IsStraight(all, width, from, to + 1))
                continue;
            from = to;
            all.Slice(to * width, width).CopyTo(all[(++kept * width)..]);
        }
        corners.RemoveRange(first + (kept + 1) * width, (last - kept) * width);
        return kept;
    }

    /// <summary>The same for a closed outline and the normals of its points.</summary>
    private (Vector2[] Points, Vector2[] Normals) LeaveOutStraightPoints(Vector2[] points, Vector2[] normals)
    {
        var kept = new List<int> { 0 };
        for (int to = 1; to < points.Length; to++)
            if (to + 1 == points.Length || !IsStraightTo(to + 1))
                kept.Add(to);
        return ([.. kept.Select(i => points[i])], [.. kept.Select(i => normals[i])]);

        bool IsStraightTo(int to)
        {
            int from = kept[^1];
            for (int i = from + 1; i < to; i++)
                if (!IsBetween(Corner(from), Corner(i), Corner(to), UnseenNow))
                    return false;
            return true;
        }

        Vertex Corner(int i) => new() { Position = new Vector3(points[i] * size, 0), Normal = new Vector3(normals[i], 0) };
    }

    /// <summary>Pieces that look like a round edge; never more than usual.</summary>
    private int Bends(float radius, float turn, int most)
    {
        int pieces = 1;
        while (pieces < most && radius * size * (1 - MathF.Cos(turn / pieces / 2)) > UnseenNow * 1.5f)
            pieces++;
        return pieces;
    }

    private bool IsBentByItsShader => parts.Find(part => part.Triangles == triangles).Material is { Shader.Source.MovesCorners: true };

    /// <summary>What is there a hundred times, or small in its picture, may bend less gently.</summary>
    private float UnseenNow => Unseen / (Detail * Detail * fineness * fineness);

    private bool IsStraight(ReadOnlySpan<Vertex> all, int width, int from, int to)
    {
        float unseen = UnseenNow;
        for (int row = from + 1; row < to; row++)
            for (int i = 0; i < width; i++)
                if (!IsBetween(all[from * width + i], all[row * width + i], all[to * width + i], unseen))
                    return false;
        return true;
    }

    private static bool IsBetween(in Vertex a, in Vertex b, in Vertex c, float unseen)
    {
        if (a.Color != b.Color || b.Color != c.Color)
            return false;
        var way = c.Position - a.Position;
        float part = Math.Clamp(Vector3.Dot(b.Position - a.Position, way) / Math.Max(way.LengthSquared(), 1e-9f), 0, 1);
        return Vector3.DistanceSquared(b.Position, a.Position + way * part) < unseen * unseen
            && Vector3.Dot(b.Normal, Vector3.Normalize(Vector3.Lerp(a.Normal, c.Normal, part) + new Vector3(1e-6f))) > SameLight;
    }
}
