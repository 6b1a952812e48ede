using Engine.Synthesis;

namespace Engine;

/// <summary>What a piece of music needs beyond the measures of any sound: who is how loud, who plays where, and which notes rub.</summary>
internal static class MusicReport
{
    public static IEnumerable<string> Lines(MusicRecipe piece)
    {
        var score = new Score(piece);
        yield return $"{piece.Title}: {score.Beats / piece.Beats} bars, {score.Notes.Count} notes";
        var levels = piece.Band.ToDictionary(static seat => seat.Key, seat => LoudnessOf(piece, seat.Value));
        foreach (var (name, player) in piece.Band)
        {
            var notes = score.Notes.Where(note => note.Player == player).ToList();
            int[] tones = [.. notes.Where(static note => note.Pitch is not null).Select(static note => note.Pitch!.Value)];
            string range = tones.Length == 0 ? "drum" : $"{Pitch.Name(tones.Min())} to {Pitch.Name(tones.Max())}";
            yield return $"  {name,-10} {levels[name] - levels.Values.Max(),6:0.0} dB  {notes.Count,4} notes, {range}";
        }
        foreach (string rub in Rubs(piece))
            yield return "  " + rub;
    }

    /// <summary>How loud a player is while playing.</summary>
    private static double LoudnessOf(MusicRecipe piece, Player player)
    {
        using var alone = piece.Play(SoundBook.Current, who => who == player);
        return LoudnessMeter.Of(alone);
    }

    /// <summary>Two long notes a semitone apart (or a semitone and octaves) are heard as a mistake.</summary>
    public static IEnumerable<string> Rubs(MusicRecipe piece)
    {
        Note[] notes = [.. new Score(piece).Notes.Where(static note => note.Pitch is not null)];
        for (int i = 0; i < notes.Length; i++)
            for (int j = i + 1; j < notes.Length && notes[j].Beat < notes[i].Beat + notes[i].Length; j++)
            {
                var (low, high) = notes[i].Pitch < notes[j].Pitch ? (notes[i], notes[j]) : (notes[j], notes[i]);
                double together = Math.Min(notes[i].Beat + notes[i].Length, notes[j].Beat + notes[j].Length) - notes[j].Beat;
                if ((high.Pitch - low.Pitch) % 12 != 1 || together < 0.5)
                    continue;
                string Name(Note note) => $"{piece.Band.First(seat => seat.Value == note.Player).Key} {Pitch.Name(note.Pitch!.Value)}";
                yield return $"bar {(int)(notes[j].Beat / piece.Beats) + 1}, beat {notes[j].Beat % piece.Beats + 1:0.##}: {Name(low)} rubs against {Name(high)}";
            }
    }
}
