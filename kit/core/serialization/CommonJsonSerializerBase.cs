using Newtonsoft.Json;

namespace Modules.Corvex.Serialization;

/// <summary>What the JSON and the BSON serializer share: their settings.</summary>
public abstract class CommonJsonSerializerBase(JsonSerializerSettings? settings = null)
{
    protected JsonSerializerSettings Settings { get; } = settings ?? CreateDefaultSettings();

    public static JsonSerializerSettings CreateDefaultSettings() =>
        // What is read replaces what the constructor made: lists would grow with each reading otherwise.
        new() { ObjectCreationHandling = ObjectCreationHandling.Replace, Converters = { new ColorConverter() } };

    protected virtual JsonSerializer CreateDefaultSerializer() => JsonSerializer.CreateDefault(Settings);
}
