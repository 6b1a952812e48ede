namespace Engine;

/// <summary>
/// Something cannot be made because what it needs is missing or wrong. That has been logged as an error; this one is only a warning.
/// </summary>
public class SecondFault(string text) : Exception(text);
