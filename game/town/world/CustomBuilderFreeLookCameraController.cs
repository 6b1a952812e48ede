using Modules.Builder;

namespace Kvor.Town;

/// <summary>Comes nearer to what is touched.</summary>
public sealed class CustomBuilderFreeLookCameraController : BuilderFreeLook
{
    /// <summary>Half of the height that is seen from near.</summary>
    [Authored] private float zoomSize = 1;

    protected override BuilderCameraScrollController AddScrollController() => Owner.Add<CustomBuilderCameraScrollController>();

    protected override BuilderFreeLookTarget? TargetOf(Collider collider) => collider.GetAbove<BuilderFreeLookTarget>();

    protected override void ZoomIn(Transform lookAnchor)
    {
        Zoom(zoomSize);
        base.ZoomIn(lookAnchor);
    }

    protected override void ZoomOut()
    {
        Zoom(CustomBuilderCameraController.SizeNormal);
        base.ZoomOut();
    }

    private void Zoom(float size)
    {
        Tweens.Kill(Camera);
        Camera.ZoomTo(size, MoveDuration);
    }
}
