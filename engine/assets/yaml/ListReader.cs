using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Arrays, lists and maps of any type.</summary>
internal static class ListReader
{
    private const string Each = "each";

    private static readonly ConcurrentDictionary<Type, Func<ContentNode?, ValueReader, object>?> readers = new();

    /// <summary>Null where the type is neither a list nor a map.</summary>
    public static Func<ContentNode?, ValueReader, object>? For(Type type) => readers.GetOrAdd(type, Find);

    private static Func<ContentNode?, ValueReader, object>? Find(Type type)
    {
        if (type.IsArray)
            return Make(nameof(ReadArray), type.GetElementType()!);
        if (ArgumentsOf(type, typeof(IDictionary<,>), typeof(IReadOnlyDictionary<,>)) is { } map)
            return Make(nameof(ReadMap), type.IsInterface ? typeof(Dictionary<,>).MakeGenericType(map) : type, map[0], map[1]);
        if (ArgumentsOf(type, typeof(ICollection<>), typeof(IReadOnlyCollection<>)) is { } list)
            return Make(nameof(ReadList), type.IsInterface ? typeof(List<>).MakeGenericType(list) : type, list[0]);
        return null;
    }

    private static T[] ReadArray<T>(ContentNode? node, ValueReader reader) => [.. Items<T>(node, reader)];

    private static TList ReadList<TList, T>(ContentNode? node, ValueReader reader)
        where TList : ICollection<T>, new()
    {
        var list = new TList();
        foreach (var item in Items<T>(node, reader))
            list.Add(item);
        return list;
    }

    private static TMap ReadMap<TMap, TKey, TValue>(ContentNode? node, ValueReader reader)
        where TMap : IDictionary<TKey, TValue>, new()
    {
        var map = new TMap();
        if (node is null || node.IsEmpty)
            return map;
        foreach (var (key, value) in Spread(node.Entries ?? throw new ContentFault(node, "A map is expected here: keys with their values."), typeof(TKey)))
            reader.Try(value, () =>
            {
                if (!map.TryAdd((TKey)reader.Read(key, typeof(TKey))!, (TValue)reader.Read(value, typeof(TValue))!))
                    throw new ContentFault(key, "This key is written twice.");
            });
        return map;
    }

    /// <summary>The key "each" stands for all values of the enumeration but None that have no line of their own, and "$" with its name for the value.</summary>
    private static IEnumerable<(ContentNode Key, ContentNode Value)> Spread(IReadOnlyList<(ContentNode Key, ContentNode Value)> entries, Type kind)
    {
        if (!kind.IsEnum || !entries.Any(static entry => entry.Key.Text == Each))
            return entries;
        var own = entries.Where(static entry => entry.Key.Text != Each).ToList();
        var (each, line) = entries.First(static entry => entry.Key.Text == Each);
        return own.Concat(
            Enum.GetNames(kind)
                .Where(name => name != "None" && own.TrueForAll(entry => entry.Key.Text != name))
                .Select(name => each with { Text = name })
                .Select(key => (key, Parameters.Replace(line, new Dictionary<string, ContentNode> { [kind.Name] = key })))
        );
    }

    private static List<T> Items<T>(ContentNode? node, ValueReader reader)
    {
        var items = new List<T>();
        // A class without values is something, too: "!ChestLock".
        if (node is null || node is { IsEmpty: true, Tag: null })
            return items;
        // A list of one needs no brackets.
        foreach (var item in node.Items ?? [node])
            reader.Try(item, () => items.Add((T)reader.Read(item, typeof(T))!));
        return items;
    }

    private static Func<ContentNode?, ValueReader, object> Make(string method, params Type[] types) =>
        typeof(ListReader).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(types).CreateDelegate<Func<ContentNode?, ValueReader, object>>();

    private static Type[]? ArgumentsOf(Type type, params Type[] contracts) =>
        type.GetInterfaces().Prepend(type).FirstOrDefault(one => one.IsGenericType && contracts.Contains(one.GetGenericTypeDefinition()))?.GetGenericArguments();
}
