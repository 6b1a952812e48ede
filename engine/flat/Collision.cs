namespace Engine;

/// <summary>Two solid shapes have begun to touch.</summary>
/// <param name="Velocity">How the other one comes, seen from this one, in units per second, before either gave way.</param>
/// <param name="Point">Where they touch first.</param>
public readonly record struct Collision(FlatCollider Other, Vector2 Velocity, Vector2 Point);
