using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Modules.General;

/// <summary>
/// A map in authored settings. Content files write it as one, <c>{ Menu: Prefabs/Menu }</c>, or as the lists <c>keysList</c> and <c>valuesList</c>.
/// What the game changes in it while it runs is not saved.
/// </summary>
public class SerializableDictionary<TKey, TValue>
    : IEnumerable<KeyValuePair<TKey, TValue>>,
        IAuthored,
        IContentForm<SerializableDictionary<TKey, TValue>>
    where TKey : notnull
{
    private readonly List<TKey> keysList = [];
    private readonly List<TValue> valuesList = [];
    private Dictionary<TKey, TValue> dictionary = [];

    public SerializableDictionary() { }

    /// <summary>Keys without a value are left out, and of a key that comes twice the later value stays.</summary>
    public SerializableDictionary(IEnumerable<TKey> keys, IEnumerable<TValue> values)
    {
        keysList = [.. keys];
        valuesList = [.. values];
        AfterLoading();
    }

    public IReadOnlyCollection<TKey> Keys => dictionary.Keys;

    public IReadOnlyCollection<TValue> Values => dictionary.Values;

    public int Count => dictionary.Count;

    public TValue this[TKey key]
    {
        get => dictionary[key];
        set => dictionary[key] = value;
    }

    public TValue this[TKey key, TValue defaultValue] => dictionary.GetValueOrDefault(key, defaultValue);

    static SerializableDictionary<TKey, TValue> IContentForm<SerializableDictionary<TKey, TValue>>.Read(ContentValue value)
    {
        if (value.Find(nameof(keysList)) is { } keys && value.Find(nameof(valuesList)) is { } values)
            return new SerializableDictionary<TKey, TValue>(keys.As<List<TKey>>(), values.As<List<TValue>>());
        var map = value.As<Dictionary<TKey, TValue>>();
        return new SerializableDictionary<TKey, TValue>(map.Keys, map.Values);
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => dictionary.TryGetValue(key, out value);

    public void Add(TKey key, TValue value) => dictionary.Add(key, value);

    public void Clear() => dictionary.Clear();

    public bool Remove(TKey key) => dictionary.Remove(key);

    public bool ContainsKey(TKey key) => dictionary.ContainsKey(key);

    public bool ContainsValue(TValue value) => dictionary.ContainsValue(value);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void AfterLoading()
    {
        dictionary = [];
        foreach (var (key, value) in keysList.Zip(valuesList))
            dictionary[key] = value;
    }
}
