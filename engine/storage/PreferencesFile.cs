using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// The file behind the preferences. A new state is written beside the old one and then takes its place, so that at every moment a whole one lies there;
/// the state before it stays as a copy.
/// </summary>
internal sealed class PreferencesFile(string folder)
{
    // Numbers that are none ("NaN") must come back as numbers.
    private static readonly JsonSerializerSettings format = new() { Formatting = Formatting.Indented, FloatFormatHandling = FloatFormatHandling.Symbol };

    private readonly string path = Path.Combine(folder, "preferences.json");

    /// <summary>Somebody keeps us from a file that may be whole: it must not be written over.</summary>
    private bool isOutOfReach;
    private bool hasComplained;

    /// <summary>Off: only the present state stays on the disk, and what lies there of earlier ones goes with the next save.</summary>
    public bool KeepsCopies { get; set; } = true;

    private string Copy => path + ".last";

    private string Draft => path + ".new";

    public static string Format(Dictionary<string, object> values) => JsonConvert.SerializeObject(values, format);

    /// <summary>The stored state; the one before it when that is damaged; what can be read of them when both are; an empty one when there is none.</summary>
    public Dictionary<string, object> Read()
    {
        if (TryRead(path, out var values))
            return values;
        if (TryRead(Copy, out var older))
        {
            Log.Warning($"The preferences are taken from their last copy, '{Copy}'.");
            return older;
        }
        if (values.Count < older.Count)
            values = older;
        if (values.Count > 0)
            Log.Warning($"There is no whole copy of the preferences: {values.Count} of them could be read, and the game goes on with these.");
        return values;
    }

    public bool Write(string text)
    {
        if (isOutOfReach)
            return false;
        try
        {
            Directory.CreateDirectory(folder);
            using (var draft = new FileStream(Draft, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                draft.Write(Encoding.UTF8.GetBytes(text));
                Disk.Flush(draft);
            }
            // Before the state itself: who is interrupted here finds that one, and deletes again.
            if (!KeepsCopies)
                DeleteCopies();
            // Only names change from here on: a disk that had room for the draft has room for the rest.
            if (KeepsCopies && File.Exists(path))
                File.Replace(Draft, path, Copy);
            else
                File.Move(Draft, path, overwrite: true);
            hasComplained = false;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // It is tried again every few seconds, and once is enough to know.
            if (!hasComplained)
                Log.Error($"The preferences could not be written to '{path}': {fault.Message} Free the disk or set SKARNEL_DATA to another folder; the game tries again.");
            hasComplained = true;
            return false;
        }
    }

    /// <summary>Also those that were damaged.</summary>
    private void DeleteCopies()
    {
        File.Delete(Copy);
        foreach (string file in Directory.GetFiles(folder, Path.GetFileName(path) + "*.damaged-*"))
            File.Delete(file);
    }

    /// <param name="values">Where it fails: as much as can be read.</param>
    private bool TryRead(string file, out Dictionary<string, object> values)
    {
        values = [];
        try
        {
            if (!File.Exists(file))
                return false;
            string text = ReadText(file);
            try
            {
                values = Parse(text);
                return true;
            }
            catch (Exception fault) when (fault is JsonException)
            {
                values = ParseLines(text);
                Log.Warning($"The preferences in '{file}' are damaged: {fault.Message} They are kept as '{DamagedFile.SetAside(file)}'.");
                return false;
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            isOutOfReach = true;
            Log.Error(
                $"The preferences in '{file}' cannot be reached: {fault.Message} So that they stay as they are, this run is not saved. "
                    + "Allow the game to read and write there, and start it again."
            );
            return false;
        }
    }

    /// <summary>Virus scanners and backups hold a file for a moment; a whole run without saving would be too much for that.</summary>
    private static string ReadText(string file)
    {
        for (int triesLeft = 5; ; triesLeft--)
        {
            try
            {
                return File.ReadAllText(file);
            }
            catch (IOException) when (triesLeft > 0)
            {
                Thread.Sleep(100);
            }
        }
    }

    private static Dictionary<string, object> Parse(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var values = new Dictionary<string, object>();
        Expect(reader.Read() && reader.TokenType == JsonToken.StartObject, reader);
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            string key = (string)reader.Value!;
            reader.Read();
            values[key] = reader.Value switch
            {
                long number and >= int.MinValue and <= int.MaxValue => (object)(int)number,
                double number => (float)number,
                string word => word,
                // A later version's, perhaps: nobody here can read it, and it stays in the file.
                _ => JToken.ReadFrom(reader),
            };
        }
        Expect(reader.TokenType == JsonToken.EndObject, reader);
        return values;
    }

    /// <summary>Each preference has a line to itself: damage in one spares the others.</summary>
    private static Dictionary<string, object> ParseLines(string text)
    {
        var values = new Dictionary<string, object>();
        foreach (string line in text.Split('\n').Where(static line => line.StartsWith("  \"", StringComparison.Ordinal)))
        {
            try
            {
                foreach (var (key, value) in Parse($"{{{line.TrimEnd().TrimEnd(',')}}}"))
                    values[key] = value;
            }
            catch (JsonException)
            {
                // This is the damaged one.
            }
        }
        return values;
    }

    private static void Expect(bool holds, JsonTextReader reader)
    {
        if (!holds)
            throw Broken(reader);
    }

    private static JsonReaderException Broken(JsonTextReader reader) => new($"Line {reader.LineNumber} holds no preference.");
}
