namespace Engine.Synthesis;

/// <summary>
/// A sound effect, written as layers. Times are milliseconds, levels decibels. Each sound gets the same room and the loudness of its group,
/// so nobody ever turns a knob for one of them.
/// </summary>
internal sealed class SoundRecipe : Recipe<AudioClip>, IWrittenSound
{
    /// <summary>Another sound, from which all comes that is not written here. Only the dice fall differently.</summary>
    public AudioClip? Like { get; init; }

    /// <summary>A group of the book.</summary>
    public string? Group { get; init; }

    /// <summary>How long the sound lasts. The game waits for its end, so it is written and not left to the dice.</summary>
    public double? Length { get; init; }

    /// <summary>In place of a length: that of a loop, whose end flows into its start.</summary>
    public double? Loop { get; init; }

    /// <summary>Decibels off the group's loudness.</summary>
    public double? Offset { get; init; }

    /// <summary>What "1x" means.</summary>
    public Amount? Note { get; init; }

    /// <summary>Another level of the room's answer than the group's.</summary>
    public double? Room { get; init; }

    /// <summary>Another number of takes than the group's.</summary>
    public int? Takes { get; init; }

    public Layer[]? Layers { get; init; }
    public Filter[]? Filter { get; init; }
    public double? Chorus { get; init; }
    public Echo? Echo { get; init; }

    public bool IsLoop => Loop is not null;

    private int Frames => Audio.Frames(Length ?? Loop ?? 0);

    protected internal override AudioClip Make()
    {
        var whole = Like is null ? this : On(Like.Recipe as SoundRecipe ?? throw new FormatException($"{Like} is no sound effect that another could be like."));
        whole.Check();
        var book = SoundBook.Current;
        return new AudioClip(whole, book, whole.Frames, whole.Takes ?? book.Group(whole.Group!).Takes);
    }

    public Tape Master(SoundBook book, string name, int take)
    {
        var group = book.Group(Group!);
        var dice = new Dice(Dice.Seed(name, take));
        // The first take is the sound as it is written; the others spread evenly, since dice like to fall close together.
        double apart = take == 0 ? 0 : 2 * ((take - 0.5) / Math.Max(1, (Takes ?? group.Takes) - 1)) - 1;
        var played = new Take(dice, Size: Math.Pow(2, apart * group.Vary / 12));
        if (Note is not null)
            played = played with { Note = Note.Draw(played) };
        var tape = new Tape(Audio.Frames(Loop ?? 0));
        new Instrument { Layers = Layers!, Filter = Filter ?? [], Chorus = Chorus ?? 0, Echo = Echo }.Render(played, tape, book);
        Synthesis.Room.Answer(tape, Room ?? group.Room);
        tape.Cut(Frames);
        LoudnessMeter.Set(tape, group.Loudness + (Offset ?? 0));
        return tape;
    }

    private void Check()
    {
        if (Length is null == Loop is null)
            throw new FormatException("Write either the length of the sound or that of its loop.");
        if (Layers is not { Length: > 0 })
            throw new FormatException("A sound needs layers.");
        if (Group is null)
            throw new FormatException("A sound needs a group.");
    }

    private SoundRecipe On(SoundRecipe other) =>
        new()
        {
            Group = Group ?? other.Group,
            Length = Length ?? (Loop is null ? other.Length : null),
            Loop = Loop ?? (Length is null ? other.Loop : null),
            Offset = Offset ?? other.Offset,
            Note = Note ?? other.Note,
            Room = Room ?? other.Room,
            Takes = Takes ?? other.Takes,
            Layers = Layers ?? other.Layers,
            Filter = Filter ?? other.Filter,
            Chorus = Chorus ?? other.Chorus,
            Echo = Echo ?? other.Echo,
        };
}
