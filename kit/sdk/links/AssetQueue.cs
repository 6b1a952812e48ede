namespace Modules.General;

/// <summary>Assets that are waited for in their order.</summary>
public sealed class AssetQueue(int capacity = 0)
{
    private readonly Queue<Links.Asset> queue = new(capacity);

    public int Count => queue.Count;

    public bool IsEmpty => Count == 0;

    /// <summary>The first asset is loaded.</summary>
    public bool IsReady => queue.TryPeek(out var first) && first.IsLoaded;

    public void Clear() => queue.Clear();

    public void Enqueue(Links.Asset asset) => queue.Enqueue(asset);

    /// <summary>Nothing while the first asset is not ready.</summary>
    public Links.Asset? Dequeue() => IsReady ? queue.Dequeue() : null;
}
