namespace Modules.Builder;

/// <summary>The player looks around: he drags the town, touches something to see it from near, and lets go to see all again.</summary>
public abstract class BuilderFreeLook : Component
{
    protected const float MoveDuration = 0.5f;

    /// <summary>A finger that has travelled further, in widths of the picture, has dragged.</summary>
    private const float MostTapTravel = 0.05f;

    private static readonly List<RayHit> hitsBuffer = [];

    private BuilderController builderController = null!;
    private BuilderCameraScrollController scrollController = null!;
    private bool isZooming;
    private bool isTouching;
    private Vector3 startTouchViewportPosition;

    /// <summary>The finger has hardly moved since it came down.</summary>
    public bool IsTap => GetWidthBasedViewportDeltaSqrMagnitude() <= MostTapTravel * MostTapTravel;

    protected static IBuilderService Builder => BuilderService.Service!;

    protected Camera Camera => builderController.BuilderCamera;

    protected Transform CameraTransform => builderController.CameraRig;

    protected abstract BuilderCameraScrollController AddScrollController();

    /// <summary>What this collider belongs to, if it can be looked at.</summary>
    protected abstract BuilderFreeLookTarget? TargetOf(Collider collider);

    protected override void Created()
    {
        builderController = Get<BuilderController>()!;
        scrollController = AddScrollController();
        scrollController.Initialize(Zone);
        scrollController.IsEnabled = false;
    }

    protected override void Enabled()
    {
        Builder.Events.CameraFreeLookSetActive += SetActive;
        Builder.Events.HidePreparing += DisableSelf;
        Builder.Events.CameraMoveStarted += ForgetZoom;
        Builder.Events.CameraMovedImmediately += ForgetZoom;
        Builder.DecorEvents.ItemOpened += LookAt;
    }

    protected override void Disabled()
    {
        Builder.Events.CameraFreeLookSetActive -= SetActive;
        Builder.Events.HidePreparing -= DisableSelf;
        Builder.Events.CameraMoveStarted -= ForgetZoom;
        Builder.Events.CameraMovedImmediately -= ForgetZoom;
        Builder.DecorEvents.ItemOpened -= LookAt;
        // Whoever left while he saw something from near sees all when he comes back, and can drag it.
        ForgetZoom();
    }

    protected override void Destroyed() => scrollController.Destroy();

    protected virtual void ZoomIn(Transform lookAnchor)
    {
        scrollController.IsEnabled = false;
        var rig = CameraTransform;
        Tweens.Kill(rig);
        rig.MoveTo(lookAnchor.Position, MoveDuration).With(rig.TurnTo(lookAnchor.Rotation, MoveDuration));
    }

    protected virtual void ZoomOut()
    {
        var rig = CameraTransform;
        Tweens.Kill(rig);
        var start = GetStartLocationCameraAnchor();
        rig.MoveBy(Zone.ClampInside(ZoomOutPlace(start)) - rig.Position, MoveDuration).With(rig.TurnTo(start.Rotation, MoveDuration)).Then(ZoomedOut);
    }

    /// <summary>Back along the usual view to its usual height, so that what was looked at stays in the picture.</summary>
    protected virtual Vector3 ZoomOutPlace(Transform start)
    {
        var place = CameraTransform.Position;
        return place + start.Forward * ((start.Position.Y - place.Y) / start.Forward.Y);
    }

    /// <summary>The whole place is seen again.</summary>
    protected virtual void ZoomedOut() => scrollController.IsEnabled = true;

    /// <summary>The camera is somewhere else now.</summary>
    protected virtual void ForgetZoom(object? destination = null) => isZooming = false;

    protected Transform GetStartLocationCameraAnchor() =>
        builderController.FindLocationController(BuilderData.Instance.LocationIdsUnlockedByDefault[0])!.CameraAnchor;

    private BuilderScrollZone Zone => builderController.GetBelow<BuilderScrollZone>()!;

    private void SetActive(bool isActive)
    {
        DisableSelf();
        if (!isActive)
            return;
        // What is seen from near stays so until the next release.
        scrollController.IsEnabled = !isZooming;
        Builder.Events.TouchBegan += BeginTouch;
        Builder.Events.TouchEnded += EndTouch;
    }

    private void DisableSelf()
    {
        Tweens.Kill(CameraTransform);
        scrollController.IsEnabled = isTouching = false;
        Builder.Events.TouchBegan -= BeginTouch;
        Builder.Events.TouchEnded -= EndTouch;
    }

    private void BeginTouch()
    {
        if (isTouching)
            return;
        (isTouching, startTouchViewportPosition) = (true, GetTouchViewportPosition());
    }

    private void EndTouch()
    {
        isTouching = false;
        if (isZooming)
        {
            isZooming = false;
            ZoomOut();
            Builder.Events.ZoomCameraOut();
        }
        else if (IsTap && RaycastLookTarget() is { } target)
        {
            isZooming = true;
            ZoomIn(target.Anchor);
            Builder.Events.ZoomCameraIn();
        }
    }

    private void LookAt(DecorObject decorObject)
    {
        if (decorObject.Target is not { } target)
            return;
        isZooming = true;
        ZoomIn(target.Anchor);
    }

    /// <summary>The nearest thing under the finger that can be looked at.</summary>
    private BuilderFreeLookTarget? RaycastLookTarget()
    {
        SpacePhysics.Cast(Camera.ScreenToRay(Pointer.Position), hitsBuffer);
        foreach (var hit in hitsBuffer)
            if (TargetOf(hit.Collider) is { } target)
                return target;
        return null;
    }

    private Vector3 GetTouchViewportPosition() => Camera.ScreenToViewport(new Vector3(Pointer.Position, 0));

    private float GetWidthBasedViewportDeltaSqrMagnitude()
    {
        var way = GetTouchViewportPosition() - startTouchViewportPosition;
        return (way with { Y = way.Y / Camera.Aspect }).LengthSquared();
    }
}
