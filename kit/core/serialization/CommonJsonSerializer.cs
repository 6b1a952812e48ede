using Newtonsoft.Json;

namespace Modules.Corvex.Serialization;

/// <summary>Writes compact JSON text.</summary>
public class CommonJsonSerializer(JsonSerializerSettings? settings = null) : CommonJsonSerializerBase(settings), IStreamSerializer, IStringSerializer
{
    public virtual void Serialize(Stream stream, object? value)
    {
        using var text = new StreamWriter(stream);
        using var writer = new JsonTextWriter(text);
        CreateDefaultSerializer().Serialize(writer, value);
    }

    public virtual object? Deserialize(Stream stream, Type type)
    {
        using var text = new StreamReader(stream);
        using var reader = new JsonTextReader(text);
        return CreateDefaultSerializer().Deserialize(reader, type);
    }

    public virtual string Serialize(object? value) => JsonConvert.SerializeObject(value, Settings);

    public virtual object? Deserialize(string value, Type type) => JsonConvert.DeserializeObject(value, type, Settings);
}
