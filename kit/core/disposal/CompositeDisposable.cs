using System.Collections;

namespace Modules.Corvex.Utilities;

/// <summary>Things that end together, in the order in which they were added.</summary>
public sealed class CompositeDisposable : ICollection<IDisposable>, IDisposable
{
    private List<IDisposable>? items;

    public CompositeDisposable() => items = [];

    public CompositeDisposable(int capacity) => items = new List<IDisposable>(capacity);

    public CompositeDisposable(IEnumerable<IDisposable> disposables) => items = [.. disposables];

    public int Count => Items.Count;

    public bool IsReadOnly => false;

    private List<IDisposable> Items => items ?? throw new ObjectDisposedException(nameof(CompositeDisposable));

    public void Add(IDisposable? item)
    {
        var held = Items;
        if (item is not null)
            held.Add(item);
    }

    public bool Remove(IDisposable? item)
    {
        var held = Items;
        return item is not null && held.Remove(item);
    }

    public bool Contains(IDisposable? item)
    {
        var held = Items;
        return item is not null && held.Contains(item);
    }

    /// <summary>Forgets everything without disposing it.</summary>
    public void Clear() => Items.Clear();

    public void CopyTo(IDisposable[] array, int arrayIndex) => Items.CopyTo(array, arrayIndex);

    public IEnumerator<IDisposable> GetEnumerator() => Items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>An error of one item ends it there: the composite then still holds all of them.</summary>
    public void Dispose()
    {
        if (items is null)
            return;
        // A copy: whoever ends may take himself out.
        foreach (IDisposable? item in items.ToArray())
            item?.Dispose();
        items = null;
    }
}
