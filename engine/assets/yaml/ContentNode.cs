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
}
