using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Corvex.Serialization;

/// <summary>Vectors as <c>{"x":1.0,"y":2.0}</c>. The switches say for which sizes it offers itself.</summary>
public sealed class VectorConverter(bool enableVector2, bool enableVector3, bool enableVector4) : JsonConverter
{
    private static readonly string[] names = ["x", "y", "z", "w"];

    public VectorConverter()
        : this(true, true, true) { }

    public bool EnableVector2 { get; set; } = enableVector2;

    public bool EnableVector3 { get; set; } = enableVector3;

    public bool EnableVector4 { get; set; } = enableVector4;

    public override bool CanConvert(Type objectType) =>
        (EnableVector2 && objectType == typeof(Vector2))
        || (EnableVector3 && objectType == typeof(Vector3))
        || (EnableVector4 && objectType == typeof(Vector4));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        switch (value)
        {
            case Vector2 v:
                Write(writer, [v.X, v.Y]);
                break;
            case Vector3 v:
                Write(writer, [v.X, v.Y, v.Z]);
                break;
            case Vector4 v:
                Write(writer, [v.X, v.Y, v.Z, v.W]);
                break;
            default:
                writer.WriteNull();
                break;
        }
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var parts = reader.TokenType == JsonToken.Null ? [] : JObject.Load(reader);
        float x = parts.Value<float>("x");
        float y = parts.Value<float>("y");
        if (objectType == typeof(Vector2))
            return new Vector2(x, y);
        float z = parts.Value<float>("z");
        return objectType == typeof(Vector3) ? new Vector3(x, y, z) : new Vector4(x, y, z, parts.Value<float>("w"));
    }

    private static void Write(JsonWriter writer, ReadOnlySpan<float> parts)
    {
        writer.WriteStartObject();
        for (int i = 0; i < parts.Length; i++)
        {
            writer.WritePropertyName(names[i]);
            writer.WriteValue(parts[i]);
        }
        writer.WriteEndObject();
    }
}
