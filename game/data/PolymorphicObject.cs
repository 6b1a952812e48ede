using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quellan.Data;

/// <summary>A record that is stored among others of its kind and comes back as what it was: it carries the name of its class.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class PolymorphicObject
{
    protected PolymorphicObject() => AssemblyQualifiedName = GetType().AssemblyQualifiedName!;

    [JsonProperty]
    public string AssemblyQualifiedName { get; private set; }

    /// <exception cref="InvalidCastException">The text names a class that does not exist or is no <typeparamref name="T"/>. Nothing of it is created.</exception>
    public static T? FromJson<T>(string json)
        where T : PolymorphicObject
    {
        var record = JToken.Parse(json);
        if (record.Type == JTokenType.Null)
            return null;
        string name = (string?)record[nameof(AssemblyQualifiedName)] ?? typeof(T).AssemblyQualifiedName!;
        return FindClass(name) is { } type && typeof(T).IsAssignableFrom(type)
            ? (T?)record.ToObject(type)
            : throw new InvalidCastException($"'{name}' is no {typeof(T).Name}.");
    }

    /// <summary>The game's own classes are found whatever version wrote them.</summary>
    private static Type? FindClass(string name) => typeof(PolymorphicObject).Assembly.GetType(name.Split(',')[0]) ?? Type.GetType(name);
}
