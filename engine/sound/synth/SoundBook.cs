namespace Engine.Synthesis;

/// <summary>What all sounds share: the toys' materials, the band's instruments, the figures' voices, and how loud each group is.</summary>
internal sealed class SoundBook : Asset
{
    /// <summary>Where it stands among the content.</summary>
    public const string Path = "Sounds/Toybox";

    /// <summary>The book of the game.</summary>
    public static SoundBook Current => Assets.Load<SoundBook>(Path) ?? throw new InvalidOperationException($"There is no '{Path}' among the content.");

    [Authored] private readonly Dictionary<string, SoundGroup> groups = [];
    [Authored] private readonly Dictionary<string, Material> materials = [];
    [Authored] private readonly Dictionary<string, Speaker> speakers = [];
    [Authored] private readonly Dictionary<string, Instrument> instruments = [];

    public SoundGroup Group(string name) => Find(groups, name, "group");

    public Material Material(string name) => Find(materials, name, "material");

    public Speaker Speaker(string name) => Find(speakers, name, "speaker");

    public Instrument Instrument(string name) => Find(instruments, name, "instrument");

    private static T Find<T>(Dictionary<string, T> all, string name, string kind) =>
        all.TryGetValue(name, out var found) ? found : throw new FormatException($"{Path} has no {kind} '{name}'. There are: {string.Join(", ", all.Keys)}.");
}

/// <summary>What the sounds of one group have in common.</summary>
internal sealed class SoundGroup
{
    /// <summary>LUFS in the loudest 0.2 s; of a loop the mean.</summary>
    public double Loudness { get; init; } = -18;

    /// <summary>Level of the room's answer in decibels.</summary>
    public double Room { get; init; } = -20;

    /// <summary>Semitones that a take may be larger or smaller, in all but the notes that instruments play.</summary>
    public double Vary { get; init; }

    /// <summary>Answers a touch: it must be there at once.</summary>
    public bool Quick { get; init; }

    /// <summary>How many takes there are: what repeats often has more.</summary>
    public int Takes { get; init; } = 1;
}
