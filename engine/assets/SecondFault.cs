namespace Engine;

/// <summary>
/// Something cannot be made because something else is missing or wrong. That one is told at its own place: whatever only follows from it is a warning.
/// </summary>
public class SecondFault(string text) : Exception(text);
