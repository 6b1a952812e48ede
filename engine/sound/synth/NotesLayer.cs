namespace Engine.Synthesis;

/// <summary>An instrument that plays a few notes.</summary>
internal sealed class NotesLayer : Layer
{
    /// <summary>An instrument of the book.</summary>
    public required string Play { get; init; }

    /// <summary>Written as in music: "E5 G5 . C5+E5 -". "x" is the sound's own note, "2x" an octave higher.</summary>
    public string Notes { get; init; } = "x";

    /// <summary>Milliseconds for each.</summary>
    public Amount Step { get; init; } = 100;

    /// <summary>What "x" is here.</summary>
    public Amount Pitch { get; init; } = new("1x");

    protected override void RenderOnce(in Take take, Tape tape, int at, SoundBook book)
    {
        double gain = Gain(take), pan = Pan.Draw(take), step = Step.Draw(take);
        var instrument = book.Instrument(Play);
        foreach (var (start, length, text) in Phrase.Read(Notes))
            foreach (string note in text.Split('+'))
            {
                var own = take with { Note = Pitch.Draw(take) };
                double pitch = new Amount(note == "x" ? "1x" : note).Draw(own);
                // Notes stay in tune with all music, however large the toy.
                using var played = new Tape();
                instrument.Render(own with { Note = pitch, Size = 1, Held = length * step / 1000 }, played, book);
                tape.Add(played, at + Audio.Frames(start * step), gain, pan);
            }
    }
}
