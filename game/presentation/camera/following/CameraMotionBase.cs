namespace Quellan.Cameras;

/// <summary>Moves its camera after a target.</summary>
public abstract class CameraMotionBase : Component
{
    protected Transform? Target { get; private set; }

    /// <summary>One target for a life.</summary>
    public virtual void SetTarget(Transform target)
    {
        if (Target is not null)
            throw new InvalidOperationException($"{this} follows {Target.Owner} already. Add another for {target.Owner}.");
        Target = target;
    }

    public void Finish() => OnFinish();

    protected virtual void OnFinish() => throw new NotImplementedException($"{GetType().Name} does not say how it ends.");
}
