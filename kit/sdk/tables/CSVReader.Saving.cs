namespace Modules.General;

public static partial class CSVReader
{
    private const string TextFolder = "Assets/Resources/Texts/";

    /// <summary>Writes a line "key,value" for each entry, in place of what the file held.</summary>
    public static void SaveCSV(IReadOnlyDictionary<string, string> keysData, string path) =>
        File.WriteAllLines(path, keysData.Select(static entry => $"{entry.Key},{entry.Value}"));

    /// <summary>Adds a line to a table among the texts of the project that is being worked on.</summary>
    public static void SaveLineToCSV(string key, string value, string fileName) =>
        File.AppendAllLines($"{TextFolder}{fileName}.csv", [$"{key},{value}"]);
}
