namespace Modules.General;

/// <summary>First, last and random elements, lists without duplicates, and elements that are things of the scene.</summary>
public static partial class ArrayExtension
{
    /// <summary>The default where the list is empty.</summary>
    public static T? FirstObject<T>(this IReadOnlyList<T> list) => list.Count > 0 ? list[0] : default;

    /// <inheritdoc cref="FirstObject"/>
    public static T? LastObject<T>(this IReadOnlyList<T> list) => list.Count > 0 ? list[^1] : default;

    /// <summary>Stops after the first element for which the call answers true.</summary>
    public static void ForEach<T>(this IEnumerable<T> sequence, Func<T, bool>? breakFunc)
    {
        if (breakFunc is null)
            return;
        foreach (var element in sequence)
            if (breakFunc(element))
                return;
    }

    /// <summary>Adds what the list does not hold yet; false where it does.</summary>
    public static bool AddExclusive<T>(this IList<T> list, T element) => list.InsertExclusive(list.Count, element);

    public static void AddRangeExclusive<T>(this IList<T> list, IReadOnlyList<T> elements)
    {
        // By number: the elements may be the list itself.
        for (int i = 0; i < elements.Count; i++)
            list.AddExclusive(elements[i]);
    }

    /// <summary>Like <see cref="AddExclusive"/>, at the nearest place that the list has.</summary>
    public static bool InsertExclusive<T>(this IList<T> list, int index, T element)
    {
        if (list.Contains(element))
            return false;
        list.Insert(Math.Clamp(index, 0, list.Count), element);
        return true;
    }

    /// <summary>Destroyed things count as none, and none is never contained.</summary>
    public static bool ArrayContains<T>(this T?[]? array, T? value)
        where T : EngineObject => array is not null && value.Exists() && Array.IndexOf(array, value) >= 0;

    /// <summary>The same things at the same places. Where the first list holds none, anything will do.</summary>
    public static bool ArrayEqual<T>(this IReadOnlyList<T?>? first, IReadOnlyList<T?>? second)
        where T : EngineObject
    {
        if (first is null || second is null || first.Count != second.Count)
            return false;
        for (int i = 0; i < first.Count; i++)
            if (first[i].Exists() && first[i] != second[i])
                return false;
        return true;
    }

    /// <summary>What only one of them holds: first that of the first, then that of the second.</summary>
    public static List<T> Diff<T>(this IReadOnlyList<T> array1, IReadOnlyList<T> array2) =>
        [.. array1.Where(element => !array2.Contains(element)), .. array2.Where(element => !array1.Contains(element))];
}
