namespace Engine.Synthesis;

/// <summary>Some bars of a piece: "chords", then a line for each player. "like" takes over what another section has; a part of "." silences a player.</summary>
internal sealed class Section : IContentForm<Section>
{
    private readonly Dictionary<string, string> lines = [];

    /// <summary>The chords, bar by bar.</summary>
    public string Chords => lines.GetValueOrDefault("chords") ?? throw new FormatException("A section needs 'chords'.");

    /// <summary>What each player does.</summary>
    public IEnumerable<KeyValuePair<string, string>> Parts => lines.Where(static line => line.Key is not ("like" or "chords" or "swell"));

    public static Section Read(ContentValue value)
    {
        var section = new Section();
        foreach (var (key, line) in value.Entries)
            section.lines[key] = line.Text ?? throw line.Fault("A line of music is a text.");
        return section;
    }

    /// <summary>The section with all that it takes over from others.</summary>
    public static Section Find(IReadOnlyDictionary<string, Section> all, string name, int depth = 0)
    {
        if (!all.TryGetValue(name, out var own) || depth > all.Count)
            throw new FormatException($"Section '{name}' {(own is null ? "is not written" : "is like itself")}.");
        if (!own.lines.TryGetValue("like", out string? other))
            return own;
        var whole = new Section();
        foreach (var (key, line) in Find(all, other, depth + 1).lines.Concat(own.lines))
            whole.lines[key] = line;
        return whole;
    }

    /// <summary>Factor on all touches at a part of the section, 0 to 1: "swell: 0.7 1" grows.</summary>
    public double Swell(double part)
    {
        if (!lines.TryGetValue("swell", out string? text))
            return 1;
        double[] ends = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Audio.Number)];
        return ends[0] + (ends[^1] - ends[0]) * part;
    }
}
