namespace Engine.Synthesis;

/// <summary>A chord by its name, such as "Am7", "G/B" or "E7sus4".</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["69"] = [0, 4, 7, 9, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["9sus4"] = [0, 5, 7, 10, 14],
        ["m7b5"] = [0, 3, 6, 10],
    };

    private readonly int root;
    private readonly int bass;
    private readonly int[] steps;

    public Chord(string name)
    {
        int slash = name.IndexOf('/', StringComparison.Ordinal);
        string upper = slash < 0 ? name : name[..slash];
        int split = upper.Length > 1 && upper[1] is '#' or 'b' ? 2 : 1;
        if (upper.Length == 0 || !Pitch.TryReadName(upper.AsSpan(0, split), out root) || !kinds.TryGetValue(upper[split..], out int[]? found))
            throw new FormatException($"'{name}' is no chord. After the note comes one of: {string.Join(" ", kinds.Keys)}.");
        steps = found;
        bass = root;
        if (slash >= 0 && !Pitch.TryReadName(name.AsSpan(slash + 1), out bass))
            throw new FormatException($"'{name}' has no bass note behind the '/'.");
    }

    /// <summary>All tones, each at its lowest place from the given note on, upward.</summary>
    public int[] From(int lowest) => [.. steps.Select(step => Above(lowest, root + step)).Order()];

    /// <summary>The tone that is called 1, 3, 5, 7, 9 (or 8). 1 is the bass note. A chord without a seventh lends its root, one without a ninth its third.</summary>
    public int Degree(int degree, int lowest)
    {
        int ground = Above(lowest, root);
        return degree switch
        {
            1 => Above(lowest, bass),
            3 => ground + steps[1],
            5 => ground + steps[2],
            7 => ground + (steps.Length > 3 && steps[3] < 12 ? steps[3] : 12),
            8 => ground + 12,
            9 => ground + (steps[^1] > 12 ? steps[^1] : steps[1] + 12),
            _ => throw new FormatException($"A chord has no tone {degree}: there are 1, 3, 5, 7, 8 and 9."),
        };
    }

    /// <summary>The lowest note of this name that is not below another.</summary>
    private static int Above(int lowest, int name) => lowest + ((name - lowest) % 12 + 12) % 12;
}
