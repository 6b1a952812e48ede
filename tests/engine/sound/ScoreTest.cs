using Engine.Synthesis;

namespace Tests.Sound;

public sealed class ScoreTest
{
    [Theory]
    [InlineData("E5 . G5 -", "0+1:76 2+2:79")]
    [InlineData("C4+E4 [D4 .] . .", "0+1:60 0+1:64 1+0.5:62")]
    [InlineData("1 3 5 9", "0+1:48 1+1:52 2+1:55 3+1:64")]
    [InlineData("1' - - 5,", "0+3:60 3+1:43")]
    [InlineData("c . . .", "0+1:48 0+1:52 0+1:55")]
    [InlineData("u . . .", "0+1:55 0+1:52 0+1:48")]
    [InlineData("x x", "0+2:drum 2+2:drum")]
    [InlineData(". . . D4 | %", "3+1:62 7+1:62")]
    [InlineData(". . E4 - | - . . .", "2+3:64")]
    public void Parts_are_read_as_a_musician_would(string text, string expected)
    {
        var notes = new Part(new Player { Play = "", From = "C3" }, text, new Harmony("C | C"), 4).Read().Where(static note => note.Beat is < 4 or >= 7);
        var read = notes.Take(expected.Split(' ').Length).Select(static note => $"{note.Beat:0.##}+{note.Length:0.##}:{note.Pitch?.ToString() ?? "drum"}");
        Assert.Equal(expected, string.Join(' ', read));
    }

    [Theory]
    [InlineData("Am7", "E3 G3 A3 C4")]
    [InlineData("G/B", "G3 B3 D4")]
    [InlineData("F#m7b5", "E3 F#3 A3 C4")]
    [InlineData("E7sus4", "E3 A3 B3 D4")]
    public void Chords_are_known_by_their_names(string name, string tones) =>
        Assert.Equal(tones, string.Join(' ', new Chord(name).From(Pitch.Read("E3")).Select(Pitch.Name)));

    [Theory]
    [InlineData("H7")]
    [InlineData("Cmaj13")]
    [InlineData("C/X")]
    public void What_is_no_chord_is_refused(string name) => Assert.Throws<FormatException>(() => new Chord(name));
}
