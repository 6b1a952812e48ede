namespace Kvor.Services;

/// <summary>Shows and hides a screen by an animator's triggers. Its clips say when that is done.</summary>
public sealed class ScreenAnimationsOld : Component
{
    [Authored] private Animator? screenAnimator;
    [Authored] private string showTrigger = "";
    [Authored] private string hideTrigger = "";

    private State state;
    private Action<ScreenAnimationsOld>? actionCallback;

    private enum State
    {
        None = 0,
        Showing = 1,
        Hiding = 2,
    }

    /// <param name="callback">Called when the screen stands.</param>
    public void Show(Action<ScreenAnimationsOld>? callback) => Begin(State.Showing, showTrigger, callback);

    /// <param name="callback">Called when the screen is gone.</param>
    public void Hide(Action<ScreenAnimationsOld>? callback) => Begin(State.Hiding, hideTrigger, callback);

    /// <summary>What the two triggers may be; nothing without an animator.</summary>
    public List<string>? GetTriggers() =>
        screenAnimator?.Parameters.Where(static one => one.Kind == ParameterKind.Trigger).Select(static one => one.Name).ToList();

    /// <summary>The last call of the clip that shows.</summary>
    public void Animator_OnShow_Internal() => End();

    /// <summary>The last call of the clip that hides.</summary>
    public void Animator_OnHide_Internal() => End();

    private void Begin(State next, string trigger, Action<ScreenAnimationsOld>? callback)
    {
        if (state == next)
            throw new InvalidOperationException($"{this} is {next} already. Wait for its callback.");
        (state, actionCallback) = (next, callback);
        screenAnimator?.SetTrigger(trigger);
        // The first picture of the clip must be seen in this very frame.
        screenAnimator?.Advance(0);
    }

    private void End()
    {
        var callback = actionCallback;
        (state, actionCallback) = (State.None, null);
        callback?.Invoke(this);
    }
}
