using System.Diagnostics.CodeAnalysis;

namespace Modules.General;

/// <summary>A list as a queue. Its <c>First</c> and <c>Last</c> answer the default where there is nothing, instead of failing.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this List<T>? list) => list is not { Count: > 0 };

    public static T? First<T>(this List<T>? list) => list.IsNullOrEmpty() ? default : list[0];

    public static T? Last<T>(this List<T>? list) => list.IsNullOrEmpty() ? default : list[^1];

    public static void Enqueue<T>(this List<T> list, T obj) => list.Add(obj);

    /// <exception cref="ArgumentOutOfRangeException">The list is empty.</exception>
    public static T Dequeue<T>(this List<T> list)
    {
        var first = list[0];
        list.RemoveAt(0);
        return first;
    }

    /// <inheritdoc cref="Dequeue"/>
    public static T Peek<T>(this List<T> list) => list[0];
}
