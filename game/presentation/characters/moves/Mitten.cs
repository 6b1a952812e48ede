/// <summary>A hand is a loose fist at rest, and opens when it goes to do something.</summary>
public sealed class Mitten : Component
{
    private const float RestingRadius = 0.7f;

    [Authored] private SceneObject fist;
    [Authored] private SceneObject open;

    /// <summary>Where it hangs when there is nothing to do.</summary>
    [Authored] private Vector3 rest;

    /// <summary>A fist that holds something stays one.</summary>
    [Authored] private bool holds;

    protected override void LateUpdate()
    {
        bool isBusy = !holds && Vector3.DistanceSquared(Transform.LocalPosition, rest) > RestingRadius * RestingRadius;
        if (open.IsActive == isBusy)
            return;
        open.IsActive = isBusy;
        fist.IsActive = !isBusy;
    }
}
