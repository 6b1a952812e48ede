namespace Engine.Synthesis;

/// <summary>A band that plays a piece, with the small unrest of people, into a loop without a seam.</summary>
internal sealed class Performance(MusicRecipe piece, SoundBook book)
{
    /// <summary>People are up to so many seconds early or late.</summary>
    private const double Unrest = 0.007;

    private readonly Dice dice = new(7);
    private readonly double second = piece.Tempo / 60;

    /// <param name="who">Some of the band, to hear them alone.</param>
    public Tape Play(Score score, Predicate<Player>? who = null)
    {
        var tape = new Tape((int)(score.Beats / second * Mixer.Rate));
        using var hall = new Hall(tape);
        foreach (var note in score.Notes)
        {
            double early = (dice.Next() + dice.Next() - 1) * Unrest, touch = Touch(note);
            var take = new Take(new Dice((uint)(dice.Next() * uint.MaxValue)), note.Pitch is { } pitch ? Pitch.Frequency(pitch) : 440, 1, touch, note.Length / second);
            if (who?.Invoke(note.Player) == false)
                continue;
            using var sound = new Tape();
            book.Instrument(note.Player.Play).Render(take, sound, book);
            // The very first note is never early: who enters now would miss its beginning.
            int at = (int)(Math.Max(0, Swing(note.Beat) / second + note.Late + early) * Mixer.Rate);
            double gain = Audio.Gain(note.Player.Level) * touch;
            tape.Add(sound, at, gain, note.Player.Pan);
            hall.Add(sound, at, gain * Audio.Gain(note.Player.Room), note.Player.Pan);
        }
        return tape;
    }

    /// <summary>They lean on the first beat of the bar, and a little on every beat.</summary>
    private double Touch(in Note note)
    {
        double lean = note.Beat % piece.Beats == 0 ? 1.06 : note.Beat % 1 == 0 ? 1 : 0.92;
        return Math.Min(1, note.Touch * lean * (0.94 + 0.12 * dice.Next()));
    }

    private double Swing(double beat)
    {
        double whole = Math.Floor(beat + 1e-9), part = beat - whole, half = piece.Swing / 100;
        return whole + (part < 0.5 ? part * 2 * half : half + (part - 0.5) * 2 * (1 - half));
    }
}
