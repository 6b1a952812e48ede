/// <summary>A switch of the animator on the same object, for buttons and clips to turn.</summary>
public sealed class AnimationBool : Component
{
    [Authored] private string triggerName;

    [field: Authored] public bool TrueOnStart { get; private set; }

    private Animator? animator;
    private bool cachedValue;

    protected override void Started()
    {
        animator = Get<Animator>();
        if (TrueOnStart)
            Set(true);
        cachedValue = animator?.GetBool(triggerName) ?? false;
    }

    public void Set(bool value)
    {
        if (!animator.Exists() || value == cachedValue)
            return;
        cachedValue = value;
        animator.SetBool(triggerName, value);
    }
}
