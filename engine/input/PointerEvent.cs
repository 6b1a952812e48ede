namespace Engine;

/// <summary>What the pointer did, in pixels of the virtual screen with y up. An empty one has all positions 0.</summary>
/// <param name="PressPosition">Where the press began.</param>
/// <param name="Movement">Since the last event of this press.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Movement);
