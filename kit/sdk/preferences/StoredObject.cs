using Newtonsoft.Json;

namespace Modules.General;

/// <summary>How whole objects stand in the preferences.</summary>
internal static class StoredObject
{
    private static readonly JsonSerializerSettings settings = new()
    {
        // What is stored replaces what the constructor made: lists would grow with each reading otherwise.
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        Converters = { new VectorJson() },
    };

    public static string Write(object? value) => Newtonsoft.Json.JsonConvert.SerializeObject(value, settings);

    /// <summary>The game must start whatever is stored: where it cannot be read, its text is kept under another key, and the default goes on.</summary>
    public static T? Find<T>(string key, T? byDefault) => Find(key, byDefault, Read<T>);

    /// <summary>The same for a moment. The earliest one where none is stored.</summary>
    public static DateTime FindMoment(string key) => Find(key, CustomPrefs.DEFAULT_DATE_TIME, CustomPrefs.ReadMoment);

    private static T? Find<T>(string key, T? byDefault, Func<string, T?> read)
    {
        if (Preferences.GetText(key) is not { Length: > 0 } text)
            return byDefault;
        try
        {
            return read(text);
        }
        catch (Exception fault)
        {
            string aside = key + ".damaged";
            Preferences.Set(aside, text);
            Preferences.Delete(key);
            Log.Warning($"What is stored under '{key}' is damaged: {fault.Message} The game goes on without it; the text is kept under '{aside}'.");
            return byDefault;
        }
    }

    private static T? Read<T>(string text)
    {
        try
        {
            return Newtonsoft.Json.JsonConvert.DeserializeObject<T>(text, settings);
        }
        catch (Newtonsoft.Json.JsonException)
        {
            // Some records were written by the kit's own writer, whose moments and curves the general one does not know. It answers nothing where it is lost, too.
            if (JsonConvert.DeserializeObject<T>(text) is { } found)
                return found;
            throw;
        }
    }
}
