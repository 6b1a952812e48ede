namespace Engine;

/// <summary>What a clip does to one value of one thing.</summary>
/// <param name="Path">Names from the animated object down to the thing, or "." for the object itself.</param>
/// <param name="Property">"y", "turn.x", "alpha", "Image.fill".</param>
internal sealed record Track(string Path, string Property, Moments Moments);
