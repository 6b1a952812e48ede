namespace Modules.General;

/// <summary>A source of indices answers a number from its first argument up to, and not including, its second.</summary>
public static partial class ArrayExtension
{
    /// <summary>Any element, each as likely as the others; the default where the list is empty.</summary>
    public static T? RandomObject<T>(this IReadOnlyList<T> list, Func<int, int, int>? randomIndex = null) =>
        list.Count > 0 ? list[Pick(list.Count, randomIndex)] : default;

    /// <summary>Some different places of the sequence in random order: at least one, and at most all.</summary>
    public static List<T> RandomObjects<T>(this IEnumerable<T> sequence, int elementsCount)
    {
        List<T> picked = [.. sequence];
        picked.Shuffle();
        int count = Math.Min(Math.Max(elementsCount, 1), picked.Count);
        picked.RemoveRange(count, picked.Count - count);
        return picked;
    }

    /// <summary>Mixes the list itself.</summary>
    public static void Shuffle<T>(this IList<T> list, Func<int, int, int>? randomIndex = null)
    {
        for (int rest = list.Count; rest > 1;)
        {
            int chosen = Pick(rest, randomIndex);
            rest--;
            (list[chosen], list[rest]) = (list[rest], list[chosen]);
        }
    }

    private static int Pick(int count, Func<int, int, int>? randomIndex) => randomIndex is null ? Chance.Between(0, count) : randomIndex(0, count);
}
