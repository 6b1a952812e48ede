using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Modules.Corvex.Serialization;

/// <summary>Colours as <c>{"a":1.0,"r":0.25,"g":0.5,"b":0.75}</c>, on the scale of 0 to 1 also for those that are kept as bytes.</summary>
public sealed class ColorConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType == typeof(Color) || objectType == typeof(ColorBytes);

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }
        var color = value is ColorBytes bytes ? bytes : (Color)value;
        writer.WriteStartObject();
        Write(writer, "a", color.A);
        Write(writer, "r", color.R);
        Write(writer, "g", color.G);
        Write(writer, "b", color.B);
        writer.WriteEndObject();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var color = Color.Clear;
        if (reader.TokenType != JsonToken.Null)
        {
            var parts = JObject.Load(reader);
            color = new Color(parts.Value<float>("r"), parts.Value<float>("g"), parts.Value<float>("b"), parts.Value<float>("a"));
        }
        // Not one expression: its type would be the float colour both times.
        if (objectType == typeof(ColorBytes))
            return (ColorBytes)color;
        return color;
    }

    private static void Write(JsonWriter writer, string name, float part)
    {
        writer.WritePropertyName(name);
        writer.WriteValue(part);
    }
}
