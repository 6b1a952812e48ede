using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A row of lines that is solid from both sides and encloses nothing. It may be rewritten every frame:
/// what lies in its way is pushed along and does not slip through.
/// </summary>
public sealed class EdgeCollider : FlatCollider
{
    [Authored] private List<Vector2>? points;

    /// <summary>In the object's own space.</summary>
    public ReadOnlySpan<Vector2> Points => CollectionsMarshal.AsSpan(points);

    /// <summary>Copies the points. The same ones as before cost nothing.</summary>
    public void SetPoints(ReadOnlySpan<Vector2> line)
    {
        if (line.SequenceEqual(Points))
            return;
        points ??= [];
        CollectionsMarshal.SetCount(points, line.Length);
        line.CopyTo(CollectionsMarshal.AsSpan(points));
        MarkStale();
    }

    private protected override void Measure(FlatShape shape, in Matrix4x4 toWorld)
    {
        shape.Clear(isFilled: false);
        shape.Add(Points, toWorld);
    }
}
