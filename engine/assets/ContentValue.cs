namespace Engine;

/// <summary>A type that is written in content files in a form of its own: <c>[[0, 0], [1, 1]]</c> for a curve.</summary>
public interface IContentForm<TSelf>
{
    /// <summary>Makes it from what was written. Use <see cref="ContentValue.Fault"/> for what cannot be read.</summary>
    static abstract TSelf Read(ContentValue value);
}

/// <summary>What stands in a content file at one place: a text, a list or a map.</summary>
public readonly struct ContentValue
{
    private readonly ContentNode node;
    private readonly ValueReader reader;

    internal ContentValue(ContentNode node, ValueReader reader) => (this.node, this.reader) = (node, reader);

    /// <summary>Null for lists and maps.</summary>
    public string? Text => node.Text;

    /// <summary>Where it stands in its file.</summary>
    public int Line => node.Line;

    public bool IsList => node.Items is not null;

    public bool IsMap => node.Entries is not null;

    /// <summary>The values of a list; none of anything else.</summary>
    public IEnumerable<ContentValue> Items
    {
        get
        {
            var from = reader;
            return node.Items?.Select(item => new ContentValue(item, from)) ?? [];
        }
    }

    /// <summary>The keys and values of a map in their written order; none of anything else.</summary>
    public IEnumerable<KeyValuePair<string, ContentValue>> Entries
    {
        get
        {
            var from = reader;
            return node.Entries?.Select(entry => KeyValuePair.Create(entry.Key.Text ?? "", new ContentValue(entry.Value, from))) ?? [];
        }
    }

    /// <summary>What a map says under a key; null where it says nothing.</summary>
    public ContentValue? Find(string key) => node.Find(key) is { } value ? new ContentValue(value, reader) : null;

    /// <summary>Reads it as any type that content can hold: a number, a colour, an asset by its path.</summary>
    public T As<T>() => (T)reader.Read(node, typeof(T))!;

    /// <summary>Does what belongs to this place. A fault is told with its line, and the reading goes on behind it.</summary>
    internal void Try(Action read) => reader.Try(node, read);

    /// <summary>An error that names this place in the file: <c>throw value.Fault("A curve needs two keys.")</c>.</summary>
    public Exception Fault(string text) => new ContentFault(node, text);

    /// <param name="name">What is none of those that are known: the error tells which of them was meant, or what there is.</param>
    public Exception Fault(string text, string name, IEnumerable<string> known) => Fault(text + Similar.Hint(name, known));
}
