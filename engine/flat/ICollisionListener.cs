namespace Engine;

/// <summary>
/// For components that want to know what bumps into their object's solid <see cref="FlatCollider"/>. At least one of both must belong to a
/// <see cref="FlatBody"/>, be it one that only code moves: scenery does not collide with scenery.
/// </summary>
public interface ICollisionListener
{
    void CollisionBegan(in Collision collision);
}
