namespace Quellan.Cameras;

/// <summary>One part of a camera's way: it places the camera until it is over.</summary>
public interface ICombinedFollowStep
{
    /// <summary>The camera begins from where it is now.</summary>
    void PrepareRun();

    void Update(float deltaTime);

    Vector3 GetPosition();

    Quaternion GetRotation();

    bool IsFinished();
}

/// <summary>A step that knows how much of it has passed.</summary>
public abstract class LocalCombinedFollowPassRatioStepBase(LocalCombinedFollowData data) : ICombinedFollowStep
{
    private readonly LocalCombinedFollowEvaluator followEvaluator = new(data);

    public virtual Vector3 GetPosition() => followEvaluator.GetPosition(GetClampedPassRatio());

    public virtual Quaternion GetRotation() => followEvaluator.GetRotation(GetClampedPassRatio());

    public virtual bool IsFinished() => GetClampedPassRatio() >= 1;

    protected abstract float GetPassRatio();

    public virtual void PrepareRun() => followEvaluator.PrepareRun();

    public abstract void Update(float deltaTime);

    public float GetClampedPassRatio() => Math.Clamp(GetPassRatio(), 0, 1);

    public (Vector3 Position, Quaternion Rotation) GetOffsets() => followEvaluator.GetReferenceOffsets();
}

public sealed class LocalCombinedFollowTimeStep(LocalCombinedFollowData data, float followTime) : LocalCombinedFollowPassRatioStepBase(data)
{
    private float timeElapsed;

    public override void Update(float deltaTime) => timeElapsed += deltaTime;

    protected override float GetPassRatio() => timeElapsed / followTime;
}

/// <summary>It passes as the target travels.</summary>
public sealed class LocalCombinedFollowDistanceStep(LocalCombinedFollowData data) : LocalCombinedFollowPassRatioStepBase(data)
{
    private readonly Transform targetTransform = data.TargetTransform;
    private float distanceToFollow;
    private Vector3 previousTargetPosition;
    private float distanceElapsed;

    public void InitializeDistanceToFollow(float distance) => distanceToFollow = distance;

    public override void PrepareRun()
    {
        base.PrepareRun();
        previousTargetPosition = targetTransform.Position;
    }

    public override void Update(float deltaTime)
    {
        distanceElapsed += Vector3.Distance(targetTransform.Position, previousTargetPosition);
        previousTargetPosition = targetTransform.Position;
    }

    /// <summary>Where nothing was left to travel, it is over at once.</summary>
    protected override float GetPassRatio() => distanceToFollow <= 0 ? 1 : distanceElapsed / distanceToFollow;
}

/// <summary>Rides with the target for good.</summary>
public sealed class LocalCombinedFollowFixStep(LocalCombinedFollowData data) : LocalCombinedFollowPassRatioStepBase(data)
{
    public override void Update(float deltaTime) { }

    protected override float GetPassRatio() => 0;
}
