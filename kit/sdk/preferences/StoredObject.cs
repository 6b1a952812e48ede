using Newtonsoft.Json;

namespace Modules.General;

/// <summary>How whole objects stand in the preferences.</summary>
internal static class StoredObject
{
    private static readonly JsonSerializerSettings settings = new() { Converters = { new VectorJson() } };

    public static string Write(object? value) => Newtonsoft.Json.JsonConvert.SerializeObject(value, settings);

    public static T? Read<T>(string text) => Newtonsoft.Json.JsonConvert.DeserializeObject<T>(text, settings);
}
