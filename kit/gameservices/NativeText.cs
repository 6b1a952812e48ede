using Newtonsoft.Json;

namespace Modules.General.GooglePlayGameServices;

/// <summary>What the native side and the game tell each other as JSON.</summary>
internal static class NativeText
{
    public static string Write(object value) => Newtonsoft.Json.JsonConvert.SerializeObject(value);

    /// <summary>An answer that cannot be read is none: whoever waits for it hears so.</summary>
    public static T? Read<T>(string? json)
    {
        try
        {
            return string.IsNullOrEmpty(json) ? default : Newtonsoft.Json.JsonConvert.DeserializeObject<T>(json);
        }
        catch (JsonException fault)
        {
            CustomDebug.LogWarning($"The game services' answer cannot be read: {fault.Message}");
            return default;
        }
    }
}
