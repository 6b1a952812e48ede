using static System.MathF;

namespace Engine;

public sealed partial class MeshBuilder
{
    /// <summary>A box with round edges. <paramref name="half"/> is half of its width, height and depth.</summary>
    public MeshBuilder Box(Vector3 half, float edge = 0.2f)
    {
        edge = Min(edge, Min(half.X, Min(half.Y, half.Z)) * 0.999f);
        var inner = half - new Vector3(edge);
        // Each face takes half of the bend.
        int quarter = Bends(edge, MathF.PI / 4, Steps(2, 4));
        int cells = 2 * quarter + 1;
        ReadOnlySpan<(Vector3 U, Vector3 V, Vector3 Out)> faces =
        [
            (Vector3.UnitX, Vector3.UnitY, -Vector3.UnitZ),
            (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ),
            (Vector3.UnitZ, Vector3.UnitY, -Vector3.UnitX),
            (Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX),
            (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
            (Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitY),
        ];
        foreach (var (across, up, outwards) in faces)
            Skin(cells, cells, (u, v) =>
            {
                // Each half of a face belongs to the quarter ball in its corner; the middle cell is the flat part.
                var (turnU, sideU) = Corner(u);
                var (turnV, sideV) = Corner(v);
                var direction = Vector3.Normalize(across * Tan(turnU) + up * Tan(turnV) + outwards);
                return ((across * sideU + up * sideV + outwards) * inner + direction * edge, direction, new Vector2(u, v) * 2 - Vector2.One);
            });
        return this;

        (float Turn, int Side) Corner(float part)
        {
            int i = (int)Round(part * cells);
            return i <= quarter ? ((i / (float)quarter - 1) * PI / 4, -1) : ((i - quarter - 1) / (float)quarter * PI / 4, 1);
        }
    }

    /// <summary>A flat picture that faces the viewer; uv from -1 to 1, v up.</summary>
    public MeshBuilder Card(Vector2 size)
    {
        var half = size / 2;
        return Sheet(new(-half, 0), new(half.X, -half.Y, 0), new(half, 0), new(-half.X, half.Y, 0), -Vector2.One, Vector2.One);
    }

    /// <summary>A flat sheet between four corners, as seen: lower left, lower right, upper right, upper left.</summary>
    public MeshBuilder Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector2 uvFrom, Vector2 uvTo, int cells = 1)
    {
        var normal = Vector3.Cross(d - a, b - a);
        return Skin(cells, cells, (u, v) =>
            (Vector3.Lerp(Vector3.Lerp(a, b, u), Vector3.Lerp(d, c, u), v), normal, uvFrom + (uvTo - uvFrom) * new Vector2(u, v)),
            isOpen: true
        );
    }

    /// <summary>A drawing that lies on the front of a body: mouths, blush, badges. uv from -1 to 1, v up.</summary>
    /// <param name="middle">Where its middle lies, seen from the front.</param>
    internal MeshBuilder Patch(Vector2 size, Vector2 middle, IBody body, float above) => Skin(8, 8, (u, v) =>
        {
            var p = middle + (new Vector2(u, v) - new Vector2(0.5f)) * size;
            return (new Vector3(p, body.Front(p.X, p.Y) - above), body.Normal(p.X, p.Y), new Vector2(u, v) * 2 - Vector2.One);
        }, isOpen: true);
}
