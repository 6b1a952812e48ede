namespace Modules.UiKit;

/// <summary>Drives a part of a screen by two triggers. The clips say themselves when they are over, by calling the two methods at the end.</summary>
public class ScreenAnimations : Component
{
    public enum State
    {
        None = 0,
        Showing = 1,
        Hiding = 2,
    }

    [Authored] private Animator screenAnimator;
    [Authored(Choices = nameof(Triggers))] private string showTrigger = "show";
    [Authored(Choices = nameof(Triggers))] private string hideTrigger = "hide";

    private State state;
    private Action<ScreenAnimations>? actionCallback;

    public virtual IReadOnlyList<string>? Triggers =>
        screenAnimator.Exists() ? [.. screenAnimator.Parameters.Where(static one => one.Kind == ParameterKind.Trigger).Select(static one => one.Name)] : null;

    /// <exception cref="InvalidOperationException">It is coming already.</exception>
    public virtual void Show(Action<ScreenAnimations>? callback) => Run(State.Showing, showTrigger, callback);

    /// <exception cref="InvalidOperationException">It is going already.</exception>
    public virtual void Hide(Action<ScreenAnimations>? callback) => Run(State.Hiding, hideTrigger, callback);

    public virtual void Animator_OnShow_Internal() => Report();

    public virtual void Animator_OnHide_Internal() => Report();

    /// <summary>A clip that was cut off reports no more, and the part can come and go again.</summary>
    protected override void Disabled() => (state, actionCallback) = (State.None, null);

    private void Run(State wanted, string trigger, Action<ScreenAnimations>? callback)
    {
        if (state == wanted)
            throw new InvalidOperationException($"{this} is {state} already.");
        (state, actionCallback) = (wanted, callback);
        screenAnimator.SetTrigger(trigger);
        screenAnimator.Advance(0);
    }

    private void Report()
    {
        var callback = actionCallback;
        (state, actionCallback) = (State.None, null);
        callback?.Invoke(this);
    }
}
