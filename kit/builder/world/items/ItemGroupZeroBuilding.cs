namespace Modules.Builder;

/// <summary>What stands on a plot until something is built there.</summary>
public sealed class ItemGroupZeroBuilding : Component
{
    public enum State
    {
        None = 0,
        Invisible = 1,
        Visible = 2,
        Destroying = 3,
    }

    /// <summary>Seconds that it takes to clear the plot.</summary>
    [Authored] private float destroyingTime;

    [field: Authored] public SceneObject ZeroObjects { get; }
    [Authored] private Animator? animator;
    [field: Authored] public string IdleAnimationTrigger { get; } = "";
    [field: Authored] public string DestroyingAnimationTrigger { get; } = "";
    [Authored] private SceneObject[] objectsActivatedOnDestroying = [];

    private float? availableStateTime;
    private float elapsedStateTime;
    private State currentState;
    private Action? onFinished;

    public bool IsVisible => currentState == State.Visible;

    public void PlayDestroying(Action? onFinishCallback) => SetState(State.Destroying, onFinishCallback);

    /// <summary>Whoever asks last is called, also where it is in that state already.</summary>
    public void SetState(State newState, Action? onFinished)
    {
        this.onFinished = onFinished;
        if (newState == currentState)
            return;
        bool isDestroying = newState == State.Destroying;
        (currentState, elapsedStateTime, availableStateTime) = (newState, 0, isDestroying ? destroyingTime : null);
        if (newState == State.None)
            return;
        ZeroObjects.IsActive = newState != State.Invisible;
        foreach (var thing in objectsActivatedOnDestroying)
            thing.IsActive = isDestroying;
        if (newState != State.Invisible)
            Play(isDestroying ? DestroyingAnimationTrigger : IdleAnimationTrigger);
    }

    protected override void Update()
    {
        elapsedStateTime += Time.Frame;
        if (!(availableStateTime < elapsedStateTime))
            return;
        var finished = onFinished;
        if (currentState == State.Destroying)
            SetState(State.Invisible, null);
        finished?.Invoke();
    }

    protected override void Destroyed() => (currentState, onFinished) = (State.None, null);

    private void Play(string trigger)
    {
        if (trigger.Length > 0)
            animator?.SetTrigger(trigger);
    }
}
