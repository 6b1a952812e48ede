namespace Modules.General;

/// <summary>The kit's own typed JSON: it maps text onto public fields, with converters for values that need a form of their own.</summary>
public static class Json
{
    /// <summary>Converters by the type that they write and read.</summary>
    internal static readonly Dictionary<Type, JSONCustomConverter> JsonConverters = new()
    {
        [typeof(DateTime)] = new JSONDateTimeConverter(),
        [typeof(Curve)] = new JSONAnimationCurveConverter(),
        [typeof(CurveKey)] = new JSONKeyFrameConverter(),
    };

    /// <summary>Converters by the name that an object's "__type" carries.</summary>
    internal static readonly Dictionary<string, JSONCustomConverter> JsonConvertersString = new()
    {
        [JSONDateTimeConverter.TypeName] = JsonConverters[typeof(DateTime)],
        [JSONAnimationCurveConverter.TypeName] = JsonConverters[typeof(Curve)],
        [JSONKeyFrameConverter.TypeName] = JsonConverters[typeof(CurveKey)],
    };

    public static string Serialize(object? obj) => JSONSerializer.Serialize(obj);

    /// <summary>Nothing where the text is malformed.</summary>
    public static object? Deserialize(string? text, Type type) => text is null ? null : JSONParser.Parse(text, type);

    public static T? Deserialize<T>(string? text) =>
        Deserialize(text, typeof(T)) switch
        {
            null => default,
            T value => value,
            var other => throw new InvalidCastException($"The text holds a {other.GetType().Name}, not a {typeof(T).Name}."),
        };

    /// <summary>Writes an object to the log, reads it back and writes it again, to see whether it survives.</summary>
    public static void SerializeTest<T>(T obj)
    {
        string text = Serialize(obj);
        var back = Deserialize<T>(text);
        CustomDebug.Log(text);
        CustomDebug.Log(back);
        CustomDebug.Log(back?.GetType());
        CustomDebug.Log(Serialize(back));
    }
}

/// <summary>The same under the names that callers of a general library are used to.</summary>
public static class JsonConvert
{
    public static string SerializeObject(object? obj) => Json.Serialize(obj);

    public static object? DeserializeObject(string? text, Type type) => Json.Deserialize(text, type);

    public static T? DeserializeObject<T>(string? text) => Json.Deserialize<T>(text);
}
