using Newtonsoft.Json;
using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Converters;

namespace Modules.Corvex.Serialization;

/// <summary>Writes binary documents; as text, they are in Base64.</summary>
public class CommonBsonSerializer(JsonSerializerSettings? settings = null) : CommonJsonSerializerBase(settings), IStreamSerializer, IStringSerializer
{
    public virtual void Serialize(Stream stream, object? value)
    {
        using var binary = new BinaryWriter(stream);
        using var writer = new BsonDataWriter(binary);
        CreateDefaultSerializer().Serialize(writer, value);
    }

    public virtual object? Deserialize(Stream stream, Type type)
    {
        using var binary = new BinaryReader(stream);
        using var reader = new BsonDataReader(binary);
        return CreateDefaultSerializer().Deserialize(reader, type);
    }

    public virtual string Serialize(object? value)
    {
        using var memory = new MemoryStream();
        Serialize(memory, value);
        return Convert.ToBase64String(memory.ToArray());
    }

    public virtual object? Deserialize(string value, Type type)
    {
        using var memory = new MemoryStream(Convert.FromBase64String(value));
        return Deserialize(memory, type);
    }

    /// <summary>The binary form's own moments forget whether they are local, and come back shifted: they are written as texts. Older files are read as before.</summary>
    protected override JsonSerializer CreateDefaultSerializer()
    {
        var serializer = base.CreateDefaultSerializer();
        serializer.Converters.Add(new IsoDateTimeConverter());
        return serializer;
    }
}
