namespace Engine.Synthesis;

/// <summary>One note to be played.</summary>
/// <param name="Beat">When, in beats from the start of the piece.</param>
/// <param name="Length">In beats.</param>
/// <param name="Pitch">Semitones; none for a drum.</param>
/// <param name="Touch">How hard, 0 to 1.</param>
/// <param name="Late">Seconds behind the beat: a thumb needs a moment to cross the strings.</param>
internal readonly record struct Note(Player Player, double Beat, double Length, int? Pitch, double Touch, double Late = 0);
