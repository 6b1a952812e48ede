using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>Vectors, rotations and colours as players' files store them: <c>{"x":1.0,"y":2.0}</c>, <c>{"r":1.0,"g":0.5,"b":0.0,"a":1.0}</c>.</summary>
public sealed class VectorJson : JsonConverter
{
    private static readonly string[] places = ["x", "y", "z", "w"];
    private static readonly string[] colors = ["r", "g", "b", "a"];

    public override bool CanConvert(Type objectType) => SizeOf(Nullable.GetUnderlyingType(objectType) ?? objectType) > 0;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var (parts, names) = value switch
        {
            Vector2 v => (new Vector4(v, 0, 0), places),
            Vector3 v => (new Vector4(v, 0), places),
            Vector4 v => (v, places),
            Quaternion q => (q.AsVector4(), places),
            Color c => ((Vector4)c, colors),
            _ => throw new JsonSerializationException($"{value?.GetType().Name ?? "None"} is no vector."),
        };
        writer.WriteStartObject();
        for (int i = 0; i < SizeOf(value.GetType()); i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(parts[i]);
        }
        writer.WriteEndObject();
    }

    /// <summary>What is missing is 0.</summary>
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return Nullable.GetUnderlyingType(objectType) is null ? Activator.CreateInstance(objectType) : null;
        var type = Nullable.GetUnderlyingType(objectType) ?? objectType;
        var stored = JObject.Load(reader);
        var parts = default(Vector4);
        for (int i = 0; i < 4; i++)
            parts[i] = stored.GetValue((type == typeof(Color) ? colors : places)[i], StringComparison.OrdinalIgnoreCase)?.Value<float>()
                ?? 0;
        return type == typeof(Vector2) ? parts.AsVector2()
            : type == typeof(Vector3) ? parts.AsVector3()
            : type == typeof(Quaternion) ? parts.AsQuaternion()
            : type == typeof(Color) ? (Color)parts
            : parts;
    }

    private static int SizeOf(Type type) =>
        type == typeof(Vector2) ? 2
        : type == typeof(Vector3) ? 3
        : type == typeof(Vector4) || type == typeof(Quaternion) || type == typeof(Color) ? 4
        : 0;
}
