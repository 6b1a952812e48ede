using System.Text;
using Newtonsoft.Json;

namespace Engine;

/// <summary>
/// The file behind the preferences. A new state is written beside the old one and then takes its place, so that at every moment a whole one lies there;
/// the state before it stays as a copy.
/// </summary>
internal sealed class PreferencesFile(string folder)
{
    private readonly string path = Path.Combine(folder, "preferences.json");

    private string Copy => path + ".last";

    private string Draft => path + ".new";

    public static string Format(Dictionary<string, object> values) => JsonConvert.SerializeObject(values, Formatting.Indented);

    /// <summary>The stored state; the one before it when that is damaged; an empty one when there is none.</summary>
    public Dictionary<string, object> Read()
    {
        if (TryRead(path, out var values))
            return values;
        if (!TryRead(Copy, out values))
            return [];
        Log.Warning($"The preferences are taken from their last copy, '{Copy}'.");
        return values;
    }

    public bool Write(string text)
    {
        try
        {
            Directory.CreateDirectory(folder);
            using (var draft = new FileStream(Draft, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                draft.Write(Encoding.UTF8.GetBytes(text));
                draft.Flush(flushToDisk: true);
            }
            if (File.Exists(path))
                File.Copy(path, Copy, overwrite: true);
            File.Move(Draft, path, overwrite: true);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences could not be written to '{path}': {fault.Message} Free the disk or set SKARNEL_DATA to another folder; the game tries again.");
            return false;
        }
    }

    /// <summary>A damaged file is set aside under another name, so that nothing of it is lost.</summary>
    private static bool TryRead(string path, out Dictionary<string, object> values)
    {
        values = [];
        if (!File.Exists(path))
            return false;
        try
        {
            using var reader = new JsonTextReader(new StringReader(File.ReadAllText(path))) { DateParseHandling = DateParseHandling.None };
            values = Parse(reader);
            return true;
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException or OverflowException)
        {
            string aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss}";
            Log.Warning($"The preferences in '{path}' cannot be read: {fault.Message} They are kept as '{aside}'.");
            File.Move(path, aside, overwrite: true);
            return false;
        }
    }

    private static Dictionary<string, object> Parse(JsonTextReader reader)
    {
        var values = new Dictionary<string, object>();
        Expect(reader.Read() && reader.TokenType == JsonToken.StartObject, reader);
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            string key = (string)reader.Value!;
            reader.Read();
            values[key] = reader.Value switch
            {
                long number => checked((int)number),
                double number => (float)number,
                string text => text,
                _ => throw Broken(reader),
            };
        }
        Expect(reader.TokenType == JsonToken.EndObject, reader);
        return values;
    }

    private static void Expect(bool holds, JsonTextReader reader)
    {
        if (!holds)
            throw Broken(reader);
    }

    private static JsonReaderException Broken(JsonTextReader reader) => new($"Line {reader.LineNumber} holds no preference.");
}
