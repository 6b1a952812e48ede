namespace Kvor.Services;

/// <summary>Two colliders that never hear of each other.</summary>
public sealed class IgnoreCollisions : Component
{
    [Authored] private Collider with;

    protected override void Created()
    {
        if (Get<Collider>() is { } own)
            SpacePhysics.Ignore(own, with);
    }
}
