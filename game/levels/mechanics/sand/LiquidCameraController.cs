using Quellan.Data;

namespace Quellan.Sand;

/// <summary>
/// Shows a segment that is higher than the picture. First it rises from the room to the liquid, and nobody can dig; then it follows the liquid down.
/// Stands above the sand of its segment.
/// </summary>
public sealed class LiquidCameraController : Component, ISegmentCamera
{
    /// <summary>Frames for which the speed of following is written.</summary>
    private const float FramesPerSecond = 60;

    /// <summary>The one that waits for its way up. Meanwhile the camera is not set back for a segment that goes.</summary>
    private static LiquidCameraController? starting;

    /// <summary>The camera's lowest place. Without two ends it follows the liquid from the first moment.</summary>
    [Authored] private float cameraMin = float.NegativeInfinity;

    [Authored] private float cameraMax = float.PositiveInfinity;

    /// <summary>The lowest first.</summary>
    private readonly List<Transform> particles = [];
    private SandLevelsData settings = null!;
    private LevelSegment segment = null!;
    private Transform? cameraTransform;
    private Vector3 initialPosition;
    private LiquidCameraType cameraType;
    private float roomCameraDelay;
    private Action? startMovementCompleteAction;
    private bool isInRoom;

    static LiquidCameraController() => Runtime.AlsoReset(static () => starting = null);

    private bool HasRoomIntro => float.IsFinite(cameraMin) && float.IsFinite(cameraMax) && (cameraMin, cameraMax) != (0, 0);

    /// <param name="withAnnouncer">A picture was announced before. The first one is announced now, and takes its time.</param>
    public void SetCameraStartMovementSettings(bool withAnnouncer, Action finishAction)
    {
        var data = DataHub.Instance.SandLevelsData;
        startMovementCompleteAction = finishAction;
        roomCameraDelay = withAnnouncer ? data.RoomCameraDelay : data.RoomCameraDelayAnnouncer;
    }

    /// <summary>One step of the camera.</summary>
    /// <param name="speed">The part of the way that it goes.</param>
    public void Follow(float speed)
    {
        if (cameraTransform is { } camera && GetWaterHeight() is { } height)
            SetHeight(float.Lerp(camera.Position.Y, Math.Clamp(height + settings.CameraOffset, cameraMin, cameraMax), Math.Clamp(speed, 0, 1)));
    }

    protected override void Created()
    {
        settings = DataHub.Instance.SandLevelsData;
        (cameraType, roomCameraDelay) = (settings.CameraType, settings.RoomCameraDelay);
    }

    protected override void Started()
    {
        // A segment that nobody looks at, as when all levels are played in all ways.
        if (GameManager.InstanceIfExist is not { } game)
        {
            IsEnabled = false;
            return;
        }
        segment = GetAbove<LevelSegment>() ?? throw new InvalidOperationException($"{this} stands in no segment.");
        if (segment.LiquidContainer.Get<LiquidContainer>() is { } container)
            particles.AddRange(container.ParticlesTransforms);
        cameraTransform = game.GameCamera.Transform;
        initialPosition = cameraTransform.Position;
        segment.OnComplete += LevelSegment_OnComplete;
        if (HasRoomIntro)
            ShowRoom();
        else
            Follow(1);
    }

    protected override void Update()
    {
        // As far in a second on every computer.
        if (!isInRoom)
            Follow(1 - MathF.Pow(1 - settings.CameraSpeed, Time.UnscaledFrame * FramesPerSecond));
    }

    protected override void Destroyed()
    {
        if (starting == this)
            starting = null;
        if (!cameraTransform.Exists() || starting is not null)
            return;
        Tweens.Kill(cameraTransform);
        cameraTransform.Position = initialPosition;
    }

    /// <summary>Where the liquid is, as the settings want it measured. Nothing where there is none: the camera stays.</summary>
    private float? GetWaterHeight()
    {
        particles.RemoveAll(static drop => !drop.Exists());
        if (particles.Count == 0)
            return null;
        particles.Sort(static (one, other) => one.Position.Y.CompareTo(other.Position.Y));
        return cameraType switch
        {
            LiquidCameraType.FollowCenter => GetWaterCenter(),
            LiquidCameraType.FollowAverage => GetWaterAverage(),
            LiquidCameraType.FollowFirst => GetWaterBottom(),
            LiquidCameraType.FollowFirstN => GetAverageOfBottomN(),
            _ => null,
        };
    }

    private float GetWaterCenter() => (GetWaterBottom() + particles[^1].Position.Y) / 2;

    private float GetWaterAverage() => GetAverageOfBottom(particles.Count);

    private float GetWaterBottom() => particles[0].Position.Y;

    private float GetAverageOfBottomN() => GetAverageOfBottom(Math.Clamp(settings.ParticlesToFollow, 1, particles.Count));

    private float GetAverageOfBottom(int count)
    {
        float sum = 0;
        for (int i = 0; i < count; i++)
            sum += particles[i].Position.Y;
        return sum / count;
    }

    private void ShowRoom()
    {
        SetInRoom(true);
        starting = this;
        SetHeight(cameraMin);
        Tween.After(roomCameraDelay, Rise).EndsWith(this);
    }

    private void Rise()
    {
        starting = null;
        var camera = cameraTransform!;
        float seconds = MathF.Abs(camera.Position.Y - cameraMax) / settings.RoomCameraSpeed;
        camera.MoveYTo(cameraMax, seconds, Ease.InOutQuad)
            .Then(() =>
            {
                SetInRoom(false);
                startMovementCompleteAction?.Invoke();
            })
            .EndsWith(this);
    }

    private void SetInRoom(bool isOn)
    {
        isInRoom = isOn;
        segment.LiquidContainer.Get<LiquidContainer>()?.MuteSound = isOn;
        GetBelow<LevelSandHandler>()?.CanDig = !isOn;
    }

    /// <summary>What has come is looked at where it is.</summary>
    private void LevelSegment_OnComplete()
    {
        segment.OnComplete -= LevelSegment_OnComplete;
        cameraType = LiquidCameraType.None;
    }

    private void SetHeight(float y) => cameraTransform!.Position = cameraTransform.Position with { Y = y };
}
