using Kvor.Services;
using Modules.General;

namespace Quellan.Cameras;

/// <summary>
/// Follows something that flies through a chain of framings: it closes in quickly, passes the others as the target travels,
/// rides along, and ends beside it. Call <see cref="Initialize"/>, <see cref="SetTarget"/> and, at the end, <see cref="CameraMotionBase.Finish"/>.
/// </summary>
public sealed class CameraCombinedFollowDistantly : CameraMotionBase
{
    private const float FirstSeconds = 0.2f;
    private const float LastSeconds = 1;

    [Service] private ITimeService timeService;

    /// <summary>The travel over which the framings after the first are spread.</summary>
    [Authored] private float flightDistance;

    private CameraFollowDistantlyConfig[] cameraConfigs = [];
    private Matrix4x4 targetToShotCameraMatrix = Matrix4x4.Identity;
    private IEnumerator<ICombinedFollowStep>? stepEnumerator;
    private ICombinedFollowStep? activeStep;
    private LocalCombinedFollowTimeStep? initialTimeStep;
    private Vector3 previousTargetPosition;
    private float targetDistancePassed;
    private bool isFinished;

    /// <param name="targetToShotCameraMatrix">The camera's pose in the target's space, to which all framings add.</param>
    /// <param name="configs">One at least.</param>
    public void Initialize(Matrix4x4 targetToShotCameraMatrix, CameraFollowDistantlyConfig[] configs) =>
        (this.targetToShotCameraMatrix, cameraConfigs) = (targetToShotCameraMatrix, configs);

    public override void SetTarget(Transform target)
    {
        base.SetTarget(target);
        (previousTargetPosition, targetDistancePassed) = (target.Position, 0);
        stepEnumerator = CreateSteps(target);
    }

    /// <summary>For whoever looks for good framings.</summary>
    public void LogOffsets()
    {
        if (initialTimeStep?.GetOffsets() is var (position, rotation))
            CustomDebug.Log($"Position {position} Rotation {rotation.ToAngles()}");
    }

    protected override void LateUpdate()
    {
        if (isFinished)
            return;
        var target = Target ?? throw new InvalidOperationException($"{this} has nothing to follow. Call SetTarget first.");
        targetDistancePassed += Vector3.Distance(target.Position, previousTargetPosition);
        previousTargetPosition = target.Position;
        activeStep ??= NextStep();
        if (activeStep is not { } step)
            return;
        step.Update(timeService.DeltaTime());
        (Transform.Position, Transform.Rotation) = (step.GetPosition(), step.GetRotation());
        if (step.IsFinished())
            activeStep = NextStep();
    }

    protected override void OnFinish()
    {
        isFinished = true;
        Tweens.Kill(Transform);
        if (Target.OrNone() is not { } target)
        {
            this.Destroy();
            return;
        }
        var end = target.Position + Vector3.TransformNormal(cameraConfigs[^1].EndTargetOffset, target.ToWorld);
        Transform.MoveTo(end, LastSeconds).With(Transform.TurnTo(target.WorldAngles, LastSeconds, Ease.Linear)).Late().Then(this.Destroy).EndsWith(this);
    }

    private ICombinedFollowStep? NextStep()
    {
        if (stepEnumerator?.MoveNext() != true)
            return null;
        stepEnumerator.Current.PrepareRun();
        return stepEnumerator.Current;
    }

    /// <summary>Each is made when the one before it is over.</summary>
    private IEnumerator<ICombinedFollowStep> CreateSteps(Transform target)
    {
        var framings = Array.ConvertAll(
            cameraConfigs,
            config => new LocalCombinedFollowData(target, Transform, targetToShotCameraMatrix, config.InitialOffset, config.InitialRotationOffset)
        );
        yield return initialTimeStep = new LocalCombinedFollowTimeStep(framings[0], FirstSeconds);
        float distance = (flightDistance - targetDistancePassed) / Math.Max(framings.Length - 1, 1);
        foreach (var framing in framings.Skip(1))
        {
            var step = new LocalCombinedFollowDistanceStep(framing);
            step.InitializeDistanceToFollow(distance);
            yield return step;
        }
        yield return new LocalCombinedFollowFixStep(new LocalCombinedFollowData(target, Transform, LocalCombinedFollowEvaluator.TargetToCamera(target, Transform)));
    }
}
