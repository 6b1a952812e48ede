namespace Engine.Synthesis;

/// <summary>What one rendering is made for: which note, how hard, and whose dice.</summary>
/// <param name="Note">Frequency that "1x" means.</param>
/// <param name="Size">Factor on every frequency: a smaller toy sounds higher in all its parts.</param>
/// <param name="Touch">Strength of the touch, 0 to 1: harder is louder and brighter.</param>
/// <param name="Held">Seconds that a held note lasts.</param>
internal readonly record struct Take(Dice Dice, double Note = 523.25, double Size = 1, double Touch = 0.8, double Held = 0.3);
