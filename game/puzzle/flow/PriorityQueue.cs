namespace Quellan.Pipes;

/// <summary>Smallest key first; what has the same key comes out as it went in.</summary>
public sealed class PriorityQueue<TKey, TValue>
    where TKey : notnull
{
    private readonly SortedDictionary<TKey, Queue<TValue>> queue = [];

    public void Enqueue(TKey key, TValue value)
    {
        if (!queue.TryGetValue(key, out var values))
            queue[key] = values = new Queue<TValue>();
        values.Enqueue(value);
    }

    /// <summary>The default value when there is nothing left.</summary>
    public TValue? Dequeue()
    {
        foreach (var (key, values) in queue)
        {
            var next = values.Dequeue();
            if (values.Count == 0)
                queue.Remove(key);
            return next;
        }
        return default;
    }
}
