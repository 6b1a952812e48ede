using System.Diagnostics.CodeAnalysis;

namespace Modules.General;

public static class LinkedListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this LinkedList<T>? list) => list is not { Count: > 0 };

    public static void AddRangeAsLast<T>(this LinkedList<T> list, IEnumerable<T> range)
    {
        foreach (var element in range)
            list.AddLast(element);
    }
}
