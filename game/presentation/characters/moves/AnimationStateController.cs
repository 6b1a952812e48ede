/// <summary>Tells everybody that an animator has begun the state to which this is attached.</summary>
public sealed class AnimationStateController : StateBehaviour
{
    [Authored] private AnimTrigger animationType;

    static AnimationStateController() => Runtime.AlsoReset(static () => OnStateEntered = null);

    public static event Action<Animator, AnimTrigger>? OnStateEntered;

    public AnimTrigger AnimationType => animationType;

    protected override void Entered(Animator animator) => OnStateEntered.Raise(animator, animationType);
}
