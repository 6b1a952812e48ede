namespace Kvor.Services;

/// <summary>To be called by name: as extensions they would come before those of the language, which are lazy.</summary>
public static class ReadOnlyListExtension
{
    /// <summary>A new list, filled at once.</summary>
    public static List<T> Where<T>(IReadOnlyList<T> list, Func<T, bool> predicate)
    {
        var found = new List<T>();
        foreach (var item in list)
            if (predicate(item))
                found.Add(item);
        return found;
    }

    public static bool Contains<T>(IReadOnlyList<T> list, T itemToSearch)
    {
        foreach (var item in list)
            if (EqualityComparer<T>.Default.Equals(itemToSearch, item))
                return true;
        return false;
    }
}
