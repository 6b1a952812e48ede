using Newtonsoft.Json.Linq;

namespace Playing;

/// <summary>Damages what the game has saved, as a failing disk, an older version or a curious player would. The game must start, and go on.</summary>
internal sealed class Vandal(Random random)
{
    private const int WaysWithFile = 4;

    private static readonly JToken[] strangeValues =
    [
        0, -6, int.MinValue, int.MaxValue, 99_999_999_999, 1e300, true,
        "", "nobody", "[]", "{}", "[\"nobody\"]", "[null]", "{", "0:0;;x:-5:7;9:nobody", JValue.CreateNull(), new JArray(),
    ];

    /// <returns>What was done.</returns>
    public string Damage(string file) => random.Next(8) == 0 ? DamageFile(file) : DamageValue(file);

    private string DamageFile(string file)
    {
        byte[] stored = File.ReadAllBytes(file);
        // Without its copy: whatever can be read must come from here.
        File.Delete(file + ".last");
        switch (random.Next(WaysWithFile))
        {
            case 0:
                File.WriteAllBytes(file, []);
                return "the file is empty";
            case 1:
                File.WriteAllBytes(file, new byte[stored.Length]);
                return "the file holds nothing but zeros";
            case 2:
                int bad = random.Next(stored.Length);
                stored[bad] ^= 0x55;
                File.WriteAllBytes(file, stored);
                return $"byte {bad} of {stored.Length} is wrong";
            default:
                int left = random.Next(stored.Length);
                File.WriteAllBytes(file, stored[..left]);
                return $"the file ends after {left} of {stored.Length} bytes";
        }
    }

    private string DamageValue(string file)
    {
        var stored = JObject.Parse(File.ReadAllText(file));
        var entry = stored.Properties().ElementAt(random.Next(stored.Count));
        entry.Value =
            entry.Value.Type == JTokenType.String && random.Next(3) == 0 ? CutOff((string)entry.Value!)
            : entry.Value.Type == JTokenType.String && random.Next(2) == 0 && DamageRecord((string)entry.Value!) is { } record ? record
            : strangeValues[random.Next(strangeValues.Length)];
        File.WriteAllText(file, stored.ToString());
        return $"'{entry.Name}' is {entry.Value.ToString(Newtonsoft.Json.Formatting.None)}";
    }

    /// <summary>It still reads as a whole, but one thing in it is another. Nothing where the text is no record.</summary>
    private string? DamageRecord(string text)
    {
        if (!text.StartsWith('{') && !text.StartsWith('['))
            return null;
        var record = (JContainer)JToken.Parse(text);
        var parts = record.Descendants().Where(static part => part is not JProperty).ToList();
        if (parts.Count == 0)
            return null;
        parts[random.Next(parts.Count)].Replace(strangeValues[random.Next(strangeValues.Length)].DeepClone());
        return record.ToString(Newtonsoft.Json.Formatting.None);
    }

    private string CutOff(string text) => text[..random.Next(text.Length + 1)];
}
