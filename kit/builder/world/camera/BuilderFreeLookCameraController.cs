namespace Modules.Builder;

/// <summary>Sees everything in one size, and can go back to where it was before.</summary>
public sealed class BuilderFreeLookCameraController : BuilderFreeLook
{
    private Vector3 cameraPositionBeforeZoomIn;
    private bool isCompletelyZoomedOut = true;

    protected override BuilderCameraScrollController AddScrollController() => Owner.Add<BuilderCameraScrollController>();

    protected override BuilderFreeLookTarget? TargetOf(Collider collider) => collider.Get<BuilderFreeLookTarget>();

    protected override void ZoomIn(Transform lookAnchor)
    {
        if (isCompletelyZoomedOut)
            cameraPositionBeforeZoomIn = CameraTransform.Position;
        isCompletelyZoomedOut = false;
        base.ZoomIn(lookAnchor);
    }

    protected override Vector3 ZoomOutPlace(Transform start) =>
        Builder.Settings.ZoomOutToPreviousPosition ? cameraPositionBeforeZoomIn : base.ZoomOutPlace(start);

    protected override void ZoomedOut()
    {
        base.ZoomedOut();
        isCompletelyZoomedOut = true;
    }

    protected override void ForgetZoom(object? destination = null)
    {
        base.ForgetZoom(destination);
        isCompletelyZoomedOut = true;
    }
}
