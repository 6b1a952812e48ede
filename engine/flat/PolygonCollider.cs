using System.Runtime.InteropServices;

namespace Engine;

/// <summary>An area within closed paths; a path within another one is a hole.</summary>
public sealed class PolygonCollider : FlatCollider
{
    [Authored] private List<List<Vector2>>? paths;

    /// <summary>Paths that were dropped: what changes all the time takes them again.</summary>
    private readonly Stack<List<Vector2>> spare = new();

    /// <summary>More paths begin empty, fewer drop the last ones.</summary>
    public int PathCount
    {
        get => paths?.Count ?? 0;
        set
        {
            paths ??= [];
            while (paths.Count < value)
                paths.Add(spare.TryPop(out var path) ? path : []);
            while (paths.Count > value)
            {
                paths[^1].Clear();
                spare.Push(paths[^1]);
                paths.RemoveAt(paths.Count - 1);
            }
            MarkStale();
        }
    }

    /// <summary>In the object's own space; the last point is joined to the first.</summary>
    public ReadOnlySpan<Vector2> Path(int index) => CollectionsMarshal.AsSpan(PathAt(index));

    /// <summary>Copies the points into a path that exists: see <see cref="PathCount"/>.</summary>
    public void SetPath(int index, ReadOnlySpan<Vector2> points)
    {
        var path = PathAt(index);
        CollectionsMarshal.SetCount(path, points.Length);
        points.CopyTo(CollectionsMarshal.AsSpan(path));
        MarkStale();
    }

    private protected override void Measure(FlatShape shape, in Matrix4x4 toWorld)
    {
        shape.Clear(isFilled: true);
        for (int i = 0; i < PathCount; i++)
            shape.Add(Path(i), toWorld);
    }

    private List<Vector2> PathAt(int index) =>
        index >= 0 && index < PathCount
            ? paths![index]
            : throw new ArgumentOutOfRangeException(nameof(index), index, $"{this} has {PathCount} paths. Set PathCount first.");
}
