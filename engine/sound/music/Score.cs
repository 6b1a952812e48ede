/*
 * Lays the sections named in Form end to end and sorts the notes of all players by beat. While the
 * constructor runs, Beats is the start of the current section; afterwards it is the whole length.
 */
namespace Engine.Synthesis;

/// <summary>All notes of a piece, in the order of time.</summary>
internal sealed class Score
{
    public Score(MusicRecipe piece)
    {
        var notes = new List<Note>();
        foreach (string name in piece.Form.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var section = Section.Find(piece.Sections, name);
            var harmony = new Harmony(section.Chords);
            double length = harmony.Bars * piece.Beats;
            foreach (var (player, text) in section.Parts)
            {
                var seat = piece.Band.GetValueOrDefault(player) ?? throw new FormatException($"Section {name}: nobody in the band is called '{player}'.");
                // With 16 beats already laid, beat 4 of this section becomes 20, while Swell gets
                // its place within the section.
                foreach (var note in new Part(seat, text, harmony, piece.Beats).Read())
                    notes.Add(note with { Beat = note.Beat + Beats, Touch = note.Touch * section.Swell(note.Beat / length) });
            }
            Beats += length;
        }
        if (notes.Count == 0)
            throw new FormatException("The piece has no notes. 'form' lists its sections.");
        // Hall clears the blocks it has answered, so notes must reach it in time order.
        Notes = [.. notes.OrderBy(static note => note.Beat)];
    }

    public IReadOnlyList<Note> Notes { get; }

    /// <summary>Length of the piece.</summary>
    public double Beats { get; }
}
