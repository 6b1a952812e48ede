using Kvor.Services;

/// <summary>Eyes follow the finger that drags something.</summary>
public sealed class SightController : Component
{
    [Service] private IInputService input;

    /// <summary>Where pupils look at rest: a turn of 0.</summary>
    public static readonly Vector3 DefaultSightDirection = -Vector3.UnitX;

    private static readonly int rotationAngle = Shader.Property("_RotationAngle");

    [Authored]
    private List<Renderer> eyePupilRenderers;

    /// <summary>Between the eyes.</summary>
    [Authored]
    private Transform eyesCenter;

    private IInputService? touchManager;
    private Camera? mainCamera;

    /// <summary>The head of somebody who faces right is mirrored, and so are all angles.</summary>
    public bool IsFlipped { get; private set; }

    protected override void Started()
    {
        touchManager = input;
        touchManager.OnDrag += TouchManager_OnDragBegin;
        touchManager.OnDragEnd += TouchManager_OnDragEnd;
        mainCamera = Camera.Main;
        IsFlipped = Get<Character>()?.Side == SpawnSide.Right;
    }

    protected override void Destroyed()
    {
        mainCamera = null;
        if (touchManager is null)
            return;
        touchManager.OnDrag -= TouchManager_OnDragBegin;
        touchManager.OnDragEnd -= TouchManager_OnDragEnd;
    }

    public void ApplyTouch(Vector2 screenPosition)
    {
        var direction = GetTouchWorldPositionInEyesPlane(screenPosition) - eyesCenter.Position;
        SetPupilsRotation(GetAngleBetweenVectors(DefaultSightDirection, direction, IsFlipped));
    }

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

    private void TouchManager_OnDragBegin(PointerEvent touch) => ApplyTouch(touch.Position);

    private void TouchManager_OnDragEnd(PointerEvent touch) => ResetPupilsRotation();
}
