using Kvor.Services;

/// <summary>Eyes follow the finger that drags something, and then the liquid on its way.</summary>
public sealed class SightController : Component
{
    [Service] private IInputService touchManager;
    [Service] private IPlayground playground;

    /// <summary>Where pupils look at rest: a turn of 0.</summary>
    public static readonly Vector3 DefaultSightDirection = -Vector3.UnitX;

    private static readonly int rotationAngle = Shader.Property("_RotationAngle");

    [Authored] private List<Renderer> eyePupilRenderers;

    /// <summary>Between the eyes.</summary>
    [Authored] private Transform eyesCenter;

    private Camera? mainCamera;
    private bool isFollowingLiquid;

    /// <summary>The head of somebody who faces right is mirrored, and so are all angles.</summary>
    public bool IsFlipped { get; private set; }

    protected override void Started()
    {
        touchManager.OnDrag += TouchManager_OnDragBegin;
        touchManager.OnDragEnd += TouchManager_OnDragEnd;
        mainCamera = Camera.Main;
        IsFlipped = Get<Character>() is { } person ? person.Side == SpawnSide.Right : Transform.LocalScale.X < 0;
    }

    protected override void Destroyed()
    {
        mainCamera = null;
        touchManager.OnDrag -= TouchManager_OnDragBegin;
        touchManager.OnDragEnd -= TouchManager_OnDragEnd;
    }

    protected override void Update()
    {
        var front = playground.LiquidFront;
        if (front is { } place)
            LookAt(place);
        else if (isFollowingLiquid)
            ResetPupilsRotation();
        isFollowingLiquid = front is not null;
    }

    public void ApplyTouch(Vector2 screenPosition) => LookAt(GetTouchWorldPositionInEyesPlane(screenPosition));

    /// <param name="targetAngle">In degrees; 0 is rest.</param>
    public void SetPupilsRotation(float targetAngle)
    {
        foreach (var renderer in eyePupilRenderers)
            renderer.Material?.Properties.Set(rotationAngle, targetAngle);
    }

    public void ResetPupilsRotation() => SetPupilsRotation(0);

    /// <summary>The touch, as far away as the eyes.</summary>
    public Vector3 GetTouchWorldPositionInEyesPlane(Vector2 screenPosition)
    {
        if (!mainCamera.Exists())
            return eyesCenter.Position;
        float depth = MathF.Abs(eyesCenter.Position.Z - mainCamera.Transform.Position.Z);
        return mainCamera.ScreenToWorld(new Vector3(screenPosition, depth));
    }

    /// <summary>Degrees from one direction to the other as the viewer sees them: above 0, and up to 360 for the same direction.</summary>
    public static float GetAngleBetweenVectors(Vector3 from, Vector3 to, bool xInverted)
    {
        float angle = MathF.Atan2(from.X * to.Y - from.Y * to.X, from.X * to.X + from.Y * to.Y) * Angles.ToDegrees;
        if (xInverted)
            angle = (180 - MathF.Abs(angle)) * (angle < 0 ? -1 : 1);
        return angle > 0 ? angle : angle + 360;
    }

    private void LookAt(Vector3 place) => SetPupilsRotation(GetAngleBetweenVectors(DefaultSightDirection, place - eyesCenter.Position, IsFlipped));

    private void TouchManager_OnDragBegin(PointerEvent touch) => ApplyTouch(touch.Position);

    private void TouchManager_OnDragEnd(PointerEvent touch) => ResetPupilsRotation();
}
