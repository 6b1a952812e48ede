namespace Modules.General;

/// <summary>Arrays of a wanted length, and their contents all at once.</summary>
public static partial class ArrayExtension
{
    /// <summary>The same array where it is long enough, or a new and empty one.</summary>
    /// <param name="ensureAtLeast">A longer array will do as well.</param>
    public static T[] EnsureLength<T>(this T[]? array, int desiredLength, bool ensureAtLeast) =>
        array is not null && (ensureAtLeast ? array.Length >= desiredLength : array.Length == desiredLength) ? array : new T[desiredLength];

    public static T[] FillWith<T>(this T[] array, T value)
    {
        Array.Fill(array, value);
        return array;
    }

    public static T[] FillWith<T>(this T[] array, Func<T> producer) => array.FillWith(_ => producer());

    public static T[] FillWith<T>(this T[] array, Func<int, T> producer)
    {
        for (int i = 0; i < array.Length; i++)
            array[i] = producer(i);
        return array;
    }

    public static T[,] FillWith<T>(this T[,] array, T value) => array.FillWith((_, _) => value);

    public static T[,] FillWith<T>(this T[,] array, Func<T> producer) => array.FillWith((_, _) => producer());

    /// <summary>Row by row: x runs faster than y.</summary>
    public static T[,] FillWith<T>(this T[,] array, Func<int, int, T> producer)
    {
        for (int y = 0; y < array.GetLength(1); y++)
            for (int x = 0; x < array.GetLength(0); x++)
                array[x, y] = producer(x, y);
        return array;
    }

    /// <summary>Replaces all that the collection holds.</summary>
    public static TCollection InitWith<TCollection, T>(this TCollection collection, T value, int count)
        where TCollection : ICollection<T> => collection.InitWith<TCollection, T>(_ => value, count);

    public static TCollection InitWith<TCollection, T>(this TCollection collection, Func<T> producer, int count)
        where TCollection : ICollection<T> => collection.InitWith<TCollection, T>(_ => producer(), count);

    public static TCollection InitWith<TCollection, T>(this TCollection collection, Func<int, T> producer, int count)
        where TCollection : ICollection<T>
    {
        collection.Clear();
        for (int i = 0; i < count; i++)
            collection.Add(producer(i));
        return collection;
    }

    /// <summary>A shorter array without that place, or the same one where there is no such place.</summary>
    public static T[] RemoveAt<T>(this T[] array, int index) =>
        index >= 0 && index < array.Length ? [.. array.AsSpan(0, index), .. array.AsSpan(index + 1)] : array;
}
