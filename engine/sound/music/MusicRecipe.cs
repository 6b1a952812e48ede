namespace Engine.Synthesis;

/// <summary>A piece of music, written as notes. It is a loop.</summary>
internal sealed class MusicRecipe : Recipe<AudioClip>, IWrittenSound
{
    public string Title { get; init; } = "";

    /// <summary>Beats a minute.</summary>
    public double Tempo { get; init; } = 110;

    /// <summary>Beats in a bar.</summary>
    public int Beats { get; init; } = 4;

    /// <summary>Where in the beat its second half begins, in percent: 50 is straight, 66 a full shuffle.</summary>
    public double Swing { get; init; } = 50;

    /// <summary>LUFS.</summary>
    public double Loudness { get; init; } = -25;

    /// <summary>Filters over the whole band.</summary>
    public Filter[] Filter { get; init; } = [];

    public Dictionary<string, Player> Band { get; init; } = [];

    /// <summary>Names of the sections in the order in which they are played.</summary>
    public string Form { get; init; } = "";

    public Dictionary<string, Section> Sections { get; init; } = [];

    public bool IsLoop => true;

    protected internal override AudioClip Make() => new(this, SoundBook.Current, (int)(new Score(this).Beats * 60 / Tempo * Mixer.Rate), takes: 1);

    public Tape Master(SoundBook book, string name, int take)
    {
        var tape = Play(book);
        LoudnessMeter.Set(tape, Loudness);
        return tape;
    }

    /// <param name="who">Some of the band, to hear them alone.</param>
    public Tape Play(SoundBook book, Predicate<Player>? who = null)
    {
        var tape = new Performance(this, book).Play(new Score(this), who);
        foreach (var filter in Filter)
            tape.Run(filter, new Take(new Dice(1)));
        return tape;
    }
}
