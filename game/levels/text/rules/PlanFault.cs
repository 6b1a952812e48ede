namespace Quellan.Plans;

/// <summary>Something in a plan or a level that a player would suffer from.</summary>
/// <param name="Line">0 where the text begins with a key of the file, "people: ...", and its place is to be found.</param>
public sealed record PlanFault(int Line, string Text)
{
    /// <param name="path">The file's resource path.</param>
    public string In(string path) =>
        Line > 0 ? $"{Assets.PlaceOf(path, "")}:{Line}: {Text}" : $"{Assets.PlaceOf(path, Text[..Math.Max(0, Text.IndexOf(':', StringComparison.Ordinal))])}: {Text}";
}
