namespace Modules.UiKit;

/// <summary>Hands the next event of a clip on to those who wait for it.</summary>
public sealed class AnimationEventsListener : Component
{
    private Action? onEvent;

    public void AddListener(Action callback)
    {
        RemoveListener(callback);
        onEvent += callback;
    }

    public void RemoveListener(Action callback) => onEvent -= callback;

    /// <summary>Called by the clip. Each listener hears of it once.</summary>
    public void AnimationEvent()
    {
        var listeners = onEvent;
        onEvent = null;
        listeners.Raise(this);
    }
}

/// <summary>Sets a trigger as soon as it is there.</summary>
public sealed class AnimationTrigger : Component
{
    [Authored] private string triggerName = "";
    [Authored] private Animator animator;

    protected override void Started() => animator.SetTrigger(triggerName);
}

/// <summary>Has its camera draw how far things are away.</summary>
public sealed class CamDepth : Component
{
    protected override void Started() => Get<Camera>()!.WantsDepthTexture = true;
}
