namespace Modules.Builder;

/// <summary>Stands on the states in which a trophy comes.</summary>
public sealed class TrophyAnimatorAppearanceStateBehaviour : StateBehaviour
{
    public event Action? Exit;

    protected override void Left(Animator animator) => Exit.Raise(animator);
}

/// <summary>Lets a trophy come, and tells when it is there.</summary>
public sealed class TrophyAnimator : Component
{
    private static readonly int appearanceToFloat = Animator.Parameter("AppearanceToFloat");
    private static readonly int appearanceToIdle = Animator.Parameter("AppearanceToIdle");
    private static readonly int idle = Animator.Parameter("Idle");

    private readonly List<TrophyAnimatorAppearanceStateBehaviour> appearanceStateBehaviours = [];
    private Animator trophyAnimator = null!;

    public event Action<TrophyAnimator>? AppearanceExit;

    public void RunAppearanceToFloat() => trophyAnimator.SetTrigger(appearanceToFloat);

    public void RunAppearanceToIdle() => trophyAnimator.SetTrigger(appearanceToIdle);

    /// <summary>At once.</summary>
    public void RunIdle()
    {
        trophyAnimator.SetTrigger(idle);
        trophyAnimator.Advance(0);
    }

    protected override void Created()
    {
        trophyAnimator = GetBelow<Animator>(evenInactive: true) ?? throw new InvalidOperationException($"{this} has nothing to move: the trophy needs an {nameof(Animator)}.");
        trophyAnimator.Behaviours(appearanceStateBehaviours);
    }

    protected override void Enabled()
    {
        foreach (var behaviour in appearanceStateBehaviours)
            behaviour.Exit += Tell;
    }

    protected override void Disabled()
    {
        foreach (var behaviour in appearanceStateBehaviours)
            behaviour.Exit -= Tell;
    }

    private void Tell() => AppearanceExit.Raise(this);
}
