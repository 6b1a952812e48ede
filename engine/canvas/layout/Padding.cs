namespace Engine;

/// <summary>Free space inside the edges of a layout, in whole units. Negative ones let the content stick out.</summary>
public record struct Padding(int Left, int Right, int Top, int Bottom);
