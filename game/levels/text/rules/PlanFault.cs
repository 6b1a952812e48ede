using System.IO;

namespace Quellan.Plans;

/// <summary>Something in a plan or a level that a player would suffer from.</summary>
/// <param name="Line">0 where the text begins with a key of the file, "people: ...", and its place is to be found.</param>
public sealed record PlanFault(int Line, string Text)
{
    /// <param name="path">The file's resource path.</param>
    public string In(string path)
    {
        int line = Line > 0 ? Line : FindLine($"{path}.yaml");
        return line > 0 ? $"content/{path}.yaml:{line}: {Text}" : $"content/{path}.yaml: {Text}";
    }

    /// <summary>0 where the key was taken over from another plan.</summary>
    private int FindLine(string file)
    {
        string place = Path.Combine(ContentFolder.Root, file);
        string key = Text[..(Text.IndexOf(':', StringComparison.Ordinal) + 1)];
        return key.Length > 0 && File.Exists(place)
            ? Array.FindIndex(File.ReadAllLines(place), line => line.TrimStart().StartsWith(key, StringComparison.Ordinal)) + 1
            : 0;
    }
}
