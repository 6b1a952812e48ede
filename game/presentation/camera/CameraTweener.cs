using Kvor.Services;
using Kvor.Tuning;
using Modules.General;
using Quellan.Data;

/// <summary>Frames the segment, breathes with each connected hose, and closes in on what matters.</summary>
public sealed class CameraTweener : Component
{
    [Service] private IUaService uaService;
    [Service] private IGameEventService events;
    [Service] private IPlayground playground;
    [Service] private IVibrationService vibration;

    private const float TravelSeconds = 0.6f;
    private const float BlowStrength = 0.5f;
    private const float BlowsPerSecond = 7;
    private const float BlowHalf = 0.05f;

    /// <summary>Its own camera and those below it: all show the same part of the world.</summary>
    private readonly List<Camera> templateCameras = [];
    private Camera gameCamera = null!;
    private Vector3 startPosition;

    /// <summary>The size of the scene's author.</summary>
    private float baseOrthoSize;

    /// <summary>The size that the segment wants. The camera comes back to it after everything else.</summary>
    private float startOrthoSize;

    /// <summary>A breath or the way to the result. Meanwhile nothing breathes.</summary>
    private Tween? shakeSequence;

    private double blow = double.NegativeInfinity;

    /// <summary>Back from a look at the goal, or still there.</summary>
    private Tween? prezoomSequence;

    /// <summary>The menu shows the scene as it was made.</summary>
    public void SetBaseValues()
    {
        EndTravels();
        Transform.Position = startPosition;
        if (!uaService.Camera.IsUaOrthographicSize)
            SetSize(startOrthoSize = baseOrthoSize);
    }

    protected override void Created()
    {
        gameCamera = Get<Camera>() ?? throw new InvalidOperationException($"{this} has no camera to move. Give its object one.");
        GetBelow(templateCameras);
        startPosition = Transform.Position;
        baseOrthoSize = gameCamera.OrthographicSize;
        startOrthoSize = uaService.Camera.IsUaOrthographicSize ? uaService.Camera.OrthographicSize : baseOrthoSize;
    }

    protected override void Enabled()
    {
        var levelEvents = events.LevelEvents;
        uaService.Camera.OnUpdated += Camera_OnUpdated;
        levelEvents.OnHoseConnected += LevelEvents_OnHoseConnected;
        levelEvents.OnSegmentCompletedAnimationStarted += LevelEvents_OnSegmentCompletedAnimationStarted;
        levelEvents.OnCheered += LevelEvents_OnCheered;
        levelEvents.OnSublevelReset += LevelEvents_OnSublevelReset;
        levelEvents.OnSegmentPrezoom += LevelEvents_OnSegmentPrezoom;
        playground.OnSegmentFramed += Frame;
    }

    protected override void Disabled()
    {
        var levelEvents = events.LevelEvents;
        uaService.Camera.OnUpdated -= Camera_OnUpdated;
        levelEvents.OnHoseConnected -= LevelEvents_OnHoseConnected;
        levelEvents.OnSegmentCompletedAnimationStarted -= LevelEvents_OnSegmentCompletedAnimationStarted;
        levelEvents.OnCheered -= LevelEvents_OnCheered;
        levelEvents.OnSublevelReset -= LevelEvents_OnSublevelReset;
        levelEvents.OnSegmentPrezoom -= LevelEvents_OnSegmentPrezoom;
        playground.OnSegmentFramed -= Frame;
    }

    private void Frame(float size)
    {
        if (!uaService.Camera.IsUaOrthographicSize)
            SetSize(startOrthoSize = size);
    }

    private void Camera_OnUpdated(ICamera camera)
    {
        if (camera.IsUaOrthographicSize)
            startOrthoSize = camera.OrthographicSize;
        else
            SetSize(startOrthoSize = baseOrthoSize);
    }

    private void LevelEvents_OnHoseConnected()
    {
        if (shakeSequence is not null)
            return;
        shakeSequence = gameCamera
            .ZoomTo(startOrthoSize + Depth(), Seconds())
            .Then(gameCamera.ZoomTo(startOrthoSize - Depth(), Seconds()))
            .Then(gameCamera.ZoomTo(startOrthoSize, Seconds()))
            .Late()
            .OnComplete(EndBreath)
            .OnKill(EndBreath)
            .EndsWith(this);

        static float Depth() => Chance.Between(0.15f, 0.35f);
        static float Seconds() => Chance.Between(0.05f, 0.1f);
    }

    private void EndBreath()
    {
        gameCamera.OrthographicSize = startOrthoSize;
        shakeSequence = null;
    }

    private void LevelEvents_OnSegmentCompletedAnimationStarted(Vector3 targetPosition, float orthoSize)
    {
        shakeSequence.Kill();
        shakeSequence = TravelTo(targetPosition, orthoSize).OnComplete(Arrive).OnKill(Arrive);
        vibration.PlayVibration(HapticType.MediumImpact);

        void Arrive() => shakeSequence = null;
    }

    private void LevelEvents_OnCheered() => blow = Time.UnscaledNow;

    private void LevelEvents_OnSublevelReset()
    {
        EndTravels();
        SetSize(startOrthoSize);
        Transform.Position = startPosition;
    }

    private void LevelEvents_OnSegmentPrezoom(Vector3 targetPosition, float orthoSize, Action? completeAction)
    {
        prezoomSequence.Kill();
        Transform.Position = targetPosition with { Z = Transform.Position.Z };
        SetSize(orthoSize);
        prezoomSequence = Tween
            .After(DataHub.Instance.Levels.ObjectZoomedTime, () => prezoomSequence = TravelTo(startPosition, startOrthoSize).OnComplete(ComeBack))
            .EndsWith(this);

        void ComeBack()
        {
            prezoomSequence = null;
            completeAction?.Invoke();
        }
    }

    /// <summary>The camera moves, and all cameras zoom with it.</summary>
    private Sequence TravelTo(Vector3 place, float orthoSize)
    {
        var (from, to) = (Transform.Position, place with { Z = Transform.Position.Z });
        var travel = Tween.Value(0f, 1, TravelSeconds, way => Transform.Position = Vector3.Lerp(from, to, way) + (way < 1 ? Ringing() : default), Ease.InOutSine).EndsWith(this);
        var together = travel.With(gameCamera.ZoomTo(orthoSize, TravelSeconds, Ease.InOutSine));
        foreach (var camera in templateCameras)
            if (camera != gameCamera)
                together.With(camera.ZoomTo(orthoSize, TravelSeconds, Ease.InOutSine));
        return together;
    }

    /// <summary>What a blow does to the camera: it rings out within a fifth of a second.</summary>
    private Vector3 Ringing()
    {
        float passed = (float)(Time.UnscaledNow - blow);
        if (passed > TravelSeconds)
            return default;
        return new Vector3(0, BlowStrength * MathF.Sin(passed * BlowsPerSecond * MathF.Tau) * MathF.Pow(0.5f, passed / BlowHalf), 0);
    }

    /// <summary>Whatever is on its way would carry the camera off again.</summary>
    private void EndTravels()
    {
        shakeSequence.Kill();
        prezoomSequence.Kill();
        prezoomSequence = null;
    }

    private void SetSize(float orthoSize)
    {
        foreach (var camera in templateCameras)
            camera.OrthographicSize = orthoSize;
    }
}
