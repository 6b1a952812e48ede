namespace Modules.General;

/// <summary>Random numbers that do not repeat the latest ones.</summary>
public sealed class StackRandomizer
{
    private readonly int stackSize;
    private readonly List<int> objects;
    private readonly List<int> stack = [];
    private readonly List<int> copyArray = [];

    /// <param name="stackSize">So many numbers must come before one comes again; less where there are not enough.</param>
    public StackRandomizer(int count, int stackSize)
        : this(0, count, stackSize) { }

    public StackRandomizer(int startValue, int count, int stackSize)
    {
        this.stackSize = Math.Min(stackSize, count - 1);
        objects = [.. Enumerable.Range(startValue, count)];
    }

    public int GetRandomIndex()
    {
        copyArray.Clear();
        foreach (int candidate in objects)
            if (!stack.Contains(candidate))
                copyArray.Add(candidate);
        int pick = copyArray[Chance.Between(0, copyArray.Count)];
        stack.Add(pick);
        if (stack.Count > stackSize)
            stack.RemoveAt(0);
        return pick;
    }
}
