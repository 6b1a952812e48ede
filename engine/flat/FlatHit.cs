namespace Engine;

/// <summary>A 2-D collider that a ray meets. Under a pointer all have the distance 0.</summary>
public readonly record struct FlatHit(FlatCollider Collider, Vector2 Point, float Distance);
