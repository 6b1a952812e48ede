namespace Brasmere.Gui;

/// <summary>Sets a trigger of the animator beside it, as soon as both are there.</summary>
public sealed class AnimationTrigger : Component
{
    [Authored] private string triggerName = "";

    protected override void Started() => Get<Animator>()!.SetTrigger(triggerName);
}
