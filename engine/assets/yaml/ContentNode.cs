namespace Engine;

/// <summary>One piece of a content file: a text, a list or a map, and where it stands.</summary>
internal sealed record ContentNode(AssetFile File, int Line)
{
    /// <summary>The class that is written before the value, without its "!".</summary>
    public string? Tag { get; init; }

    public string? Text { get; init; }

    /// <summary>In quotation marks: a text whatever it looks like.</summary>
    public bool IsQuoted { get; init; }

    public IReadOnlyList<ContentNode>? Items { get; init; }

    /// <summary>In their written order.</summary>
    public IReadOnlyList<(ContentNode Key, ContentNode Value)>? Entries { get; init; }

    /// <summary>Nothing was written, or "null".</summary>
    public bool IsEmpty => !IsQuoted && Text is "" or "~" or "null";

    public string Place => $"{File}:{Line}";

    public ContentNode? Find(string key)
    {
        if (Entries is not null)
            foreach (var (name, value) in Entries)
                if (name.Text == key)
                    return value;
        return null;
    }

    /// <summary>All texts in it, keys among them.</summary>
    public IEnumerable<ContentNode> Texts =>
        Text is not null ? [this] : (Items ?? []).Concat((Entries ?? []).SelectMany(static entry => (ContentNode[])[entry.Key, entry.Value])).SelectMany(static part => part.Texts);

    /// <summary>The first key of that name, however deep it stands.</summary>
    public ContentNode? FindBelow(string key)
    {
        foreach (var (name, value) in Entries ?? [])
            if (name.Text == key)
                return name;
            else if (value.FindBelow(key) is { } deeper)
                return deeper;
        return Items?.Select(item => item.FindBelow(key)).FirstOrDefault(static found => found is not null);
    }
}
