namespace Engine;

/// <summary>All method calls in the clips of all content. No clip can check their arguments, so content rules do it with this.</summary>
public static class ClipCalls
{
    /// <summary>Every argument that clips give to a method, with its place.</summary>
    public static IEnumerable<(string Place, string Argument)> Of(string method) =>
        from tree in Assets.Trees
        from call in CallsIn(tree)
        where call.Text?.StartsWith(method + " ", StringComparison.Ordinal) == true
        select (call.Place, call.Text![method.Length..].Trim());

    private static IEnumerable<ContentNode> CallsIn(ContentNode node)
    {
        if (node.Find("events") is { Entries: { } calls })
            foreach (var (_, call) in calls)
                if (call.Text is not null)
                    yield return call;
        var parts = node.Items ?? node.Entries?.Select(static entry => entry.Value) ?? [];
        foreach (var part in parts)
            foreach (var call in CallsIn(part))
                yield return call;
    }
}
