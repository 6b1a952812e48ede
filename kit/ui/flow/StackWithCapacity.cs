namespace Modules.UiKit;

/// <summary>A stack that forgets its oldest entry when it is full.</summary>
public sealed class StackWithCapacity<T>(int limit)
{
    private readonly List<T> stack = [];

    public StackWithCapacity()
        : this(50) { }

    public int Count => stack.Count;

    public void Push(T item)
    {
        if (Count >= limit)
            Drop();
        stack.Add(item);
    }

    /// <summary>Forgets the oldest.</summary>
    public void Drop()
    {
        if (Count > 0)
            stack.RemoveAt(0);
    }

    /// <exception cref="ArgumentOutOfRangeException">There is none.</exception>
    public T Pop()
    {
        var top = stack[^1];
        stack.RemoveAt(Count - 1);
        return top;
    }
}
