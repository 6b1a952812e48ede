namespace Modules.UiKit;

/// <summary>Stands on the state in which a chest comes.</summary>
public sealed class ChestStateBehaviour : StateBehaviour
{
    public event Action? OnExit;

    protected override void Left(Animator animator) => OnExit.Raise();
}

/// <summary>A chest that comes, and opens.</summary>
public sealed class ChestAnimator : Component
{
    [Authored] private Animator chestAnimator;

    private ChestStateBehaviour? appearance;

    /// <summary>It has come.</summary>
    public Action? AppearanceExit { get; set; }

    public void Initialize() => chestAnimator.SetTrigger("Initialize");

    public void Open() => chestAnimator.SetTrigger("Open");

    protected override void Enabled()
    {
        appearance ??= chestAnimator.Behaviour<ChestStateBehaviour>();
        if (appearance is not null)
            appearance.OnExit += Tell;
    }

    protected override void Disabled()
    {
        if (appearance is not null)
            appearance.OnExit -= Tell;
    }

    private void Tell() => AppearanceExit?.Invoke();
}
