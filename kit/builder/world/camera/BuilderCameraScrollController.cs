namespace Modules.Builder;

/// <summary>The town moves with the finger, and glides on when it is let go.</summary>
public class BuilderCameraScrollController : Component
{
    private Camera gameCamera = null!;
    private Transform cameraTransform = null!;
    private BuilderScrollData scrollData = null!;
    private BuilderScrollZone scrollZone = null!;
    private bool isUnderTouch;
    private Vector3 previousViewportTouchPosition;

    /// <summary>Widths and heights of the picture in a second.</summary>
    private Vector3 viewportVelocity;

    public bool IsTouchingNow { get; set; }

    private static BuilderEvents Events => BuilderService.Service!.Events;

    public void Initialize(BuilderScrollZone scrollZone) => this.scrollZone = scrollZone;

    protected override void Created()
    {
        gameCamera = BuilderController.Instance!.BuilderCamera;
        cameraTransform = BuilderController.Instance.CameraRig;
        scrollData = BuilderData.Instance.ScrollData;
        // It follows the finger also while it is off: it may be switched on in the middle of a touch.
        Events.TouchBegan += BeginTouch;
        Events.TouchEnded += EndTouch;
    }

    protected override void Enabled() => (isUnderTouch, viewportVelocity) = (false, default);

    protected override void Destroyed()
    {
        Events.TouchBegan -= BeginTouch;
        Events.TouchEnded -= EndTouch;
    }

    protected override void Update() => cameraTransform.Position = scrollZone.ClampInside(cameraTransform.Position + Move(Time.UnscaledFrame));

    protected Vector3 GetTouchViewportPosition() => gameCamera.ScreenToViewport(new Vector3(Pointer.Position, 0));

    /// <summary>How far the camera goes when the finger has moved so far over the picture.</summary>
    protected Vector3 GetDeltaMove(Vector3 viewportDelta)
    {
        var right = Vector3.Normalize(gameCamera.Transform.Right with { Y = 0 });
        var forward = Vector3.Cross(right, Vector3.UnitY);
        return -scrollData.WidthSensitivity * (right * viewportDelta.X + forward * (viewportDelta.Y / gameCamera.Aspect));
    }

    /// <summary>What a drag is worth to the camera.</summary>
    protected virtual Vector3 Weigh(Vector3 viewportDelta) => viewportDelta;

    private Vector3 Move(float seconds)
    {
        if (isUnderTouch)
            return IsTouchingNow ? Drag(seconds) : LetGo();
        if (!IsTouchingNow)
            return Glide(seconds);
        (isUnderTouch, previousViewportTouchPosition, viewportVelocity) = (true, GetTouchViewportPosition(), default);
        return default;
    }

    private Vector3 Drag(float seconds)
    {
        var finger = GetTouchViewportPosition();
        var way = finger - previousViewportTouchPosition;
        previousViewportTouchPosition = finger;
        if (seconds > 0)
            viewportVelocity = way / seconds;
        return GetDeltaMove(Weigh(way));
    }

    private Vector3 LetGo()
    {
        isUnderTouch = false;
        return default;
    }

    private Vector3 Glide(float seconds)
    {
        viewportVelocity *= MathF.Pow(scrollData.Inertia, seconds);
        if (viewportVelocity.LengthSquared() <= scrollData.InertiaStopSpeed * scrollData.InertiaStopSpeed)
            viewportVelocity = default;
        return GetDeltaMove(viewportVelocity * seconds);
    }

    private void BeginTouch() => IsTouchingNow = true;

    private void EndTouch() => IsTouchingNow = false;
}
