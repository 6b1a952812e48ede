using System.Text.RegularExpressions;

namespace Engine;

/// <summary>
/// The small numbers and texts in which uses of a template differ: <c>parameters: { length: 14 }</c> at its top, <c>$length</c> where it counts,
/// and <c>length: 20</c> beside <c>from</c> where another one is wanted.
/// </summary>
internal static partial class Parameters
{
    public static readonly IReadOnlyDictionary<string, ContentNode> None = new Dictionary<string, ContentNode>();

    /// <summary>Those keys of a nesting object that are parameters of the nested file.</summary>
    public static IReadOnlyDictionary<string, ContentNode> Given(ContentNode template, ContentNode user) =>
        Declared(template) is { Count: > 0 } declared
            ? user.Entries!.Where(entry => entry.Key.Text is { } key && declared.ContainsKey(key)).ToDictionary(static entry => entry.Key.Text!, static entry => entry.Value)
            : None;

    /// <summary>The file's tree with all parameters replaced by their values.</summary>
    public static ContentNode Fill(ContentNode template, IReadOnlyDictionary<string, ContentNode> given)
    {
        var values = Declared(template);
        foreach (var (name, value) in given)
            values[name] = value;
        return values.Count == 0 ? template : Replace(template, values);
    }

    private static Dictionary<string, ContentNode> Declared(ContentNode template) =>
        template.Find("parameters")?.Entries?.ToDictionary(static entry => entry.Key.Text ?? "", static entry => entry.Value) ?? [];

    /// <summary>Every "$name" in a piece of a file becomes its value.</summary>
    public static ContentNode Replace(ContentNode node, Dictionary<string, ContentNode> values)
    {
        if (node.Items is { } items)
            return node with { Items = [.. items.Select(item => Replace(item, values))] };
        if (node.Entries is { } entries)
            return node with { Entries = [.. entries.Select(entry => (Replace(entry.Key, values), Replace(entry.Value, values)))] };
        if (node.Text?.Contains('$', StringComparison.Ordinal) != true)
            return node;
        // Alone it may be anything, even a list; within a text it is a text.
        if (Name().Match(node.Text) is { Success: true } whole && whole.Length == node.Text.Length)
            return ValueOf(whole, node, values);
        return node with { Text = Name().Replace(node.Text, name => ValueOf(name, node, values).Text ?? throw NoText(name)) };

        ContentFault NoText(Match name) => new(node, $"{name} is no text, so it cannot stand inside one.");
    }

    private static ContentNode ValueOf(Match name, ContentNode node, Dictionary<string, ContentNode> values) =>
        values.TryGetValue(name.Groups[1].Value, out var value)
            ? value
            : throw new ContentFault(node, $"There is no parameter '{name}'.{Similar.Hint(name.Groups[1].Value, values.Keys)}");

    [GeneratedRegex(@"\$([A-Za-z]\w*)")]
    private static partial Regex Name();
}
