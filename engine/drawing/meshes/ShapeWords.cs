namespace Engine;

/// <summary>The words of one shape in a content file. What nobody has asked for is a mistake.</summary>
internal sealed class ShapeWords
{
    private readonly Dictionary<string, ContentValue> words = new(StringComparer.Ordinal);
    private readonly HashSet<string> known = [];

    public ShapeWords(ContentValue value, IBody? body = null)
    {
        Body = body;
        if (!value.IsMap)
            throw value.Fault("A shape is expected here: { ball: 1 }.");
        foreach (var (key, word) in value.Entries)
            words.Add(key, word);
    }

    /// <summary>What the shape lies on, if anything: then z counts from its front.</summary>
    public IBody? Body { get; set; }

    public bool Has(string key) => words.ContainsKey(key);

    public ContentValue? Find(string key)
    {
        known.Add(key);
        return words.TryGetValue(key, out var value) ? value : null;
    }

    public T Take<T>(string key, T otherwise) => Find(key) is { } value ? value.As<T>() : otherwise;

    public Matrix4x4 Place(string at, string turn, string scale) =>
        Matrix4x4.CreateScale(Find(scale) is { } size ? Sizes(size) : Vector3.One)
        * Matrix4x4.CreateFromQuaternion(Take(turn, Quaternion.Identity))
        * Matrix4x4.CreateTranslation(Take(at, Vector3.Zero));

    /// <summary>Points on the body's front; <c>above</c> lifts them off it.</summary>
    public Vector3[] Lay(Vector3[] points)
    {
        float above = Take("above", 0f);
        return Body is { } body ? Array.ConvertAll(points, point => point + new Vector3(0, 0, body.Front(point.X, point.Y) - above)) : points;
    }

    /// <summary>One number for all three, or each by itself.</summary>
    public static Vector3 Sizes(ContentValue value) => value.Text is null ? value.As<Vector3>() : new Vector3(value.As<float>());

    /// <summary>A colour, multiplied by <c>tint</c>; <c>shade</c> makes it lighter (to 1) or darker (to -1).</summary>
    public Color Color(ContentValue value)
    {
        var color = value.As<Color>() * Take("tint", Engine.Color.White);
        float shade = Take("shade", 0f);
        return shade < 0 ? (color * (1 + shade)).WithAlpha(1) : color.Lerp(Engine.Color.White, shade);
    }

    public void CheckAllRead()
    {
        foreach (var (key, value) in words)
            if (!known.Contains(key))
                throw value.Fault($"A shape knows no '{key}'.{Similar.Hint(key, [.. known, .. ShapeKinds.Names])}");
    }
}
