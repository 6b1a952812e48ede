using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// Content that code writes instead of a person: keys with numbers, texts, places, lists and further maps, as in a file.
/// <code>new ContentMap(line) { ["from"] = "Prefabs/Pipes/Mouth", ["at"] = place }</code>
/// </summary>
/// <param name="line">Where the author's own words for it stand. Faults are told there. 0 for the whole file.</param>
public sealed class ContentMap(int line) : IEnumerable<KeyValuePair<object, object>>
{
    private readonly int line = Math.Max(line, 1);
    private readonly List<KeyValuePair<object, object>> entries = [];

    public object this[object key]
    {
        set => entries.Add(KeyValuePair.Create(key, value));
    }

    public IEnumerator<KeyValuePair<object, object>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal ContentNode ToNode(AssetFile file) =>
        new(file, line) { Entries = [.. entries.Select(entry => (ToNode(file, entry.Key), ToNode(file, entry.Value)))] };

    private ContentNode ToNode(AssetFile file, object value) =>
        value switch
        {
            ContentMap map => map.ToNode(file),
            string text => new ContentNode(file, line) { Text = text },
            bool isSo => new ContentNode(file, line) { Text = isSo ? "yes" : "no" },
            Vector2 place => ToNode(file, new[] { place.X, place.Y }),
            Vector3 place => ToNode(file, new[] { place.X, place.Y, place.Z }),
            IEnumerable list => new ContentNode(file, line) { Items = [.. list.Cast<object>().Select(item => ToNode(file, item))] },
            _ => new ContentNode(file, line) { Text = Convert.ToString(value, CultureInfo.InvariantCulture) },
        };
}
