/*
 * Steps that hold a sequence back until an action has run, a time has passed, an event has come or
 * an animation has ended. Run starts the wait, and FireCompletedEvent reports its end. The steps
 * that listen to an event take their handler off before they report, so one Run completes once.
 */
namespace Modules.Builder;

public sealed class ActionSequenceStep(Action? action) : BuilderSequenceStepBase
{
    public override void Run()
    {
        // With no action the step completes all the same; an action that throws leaves it
        // uncompleted.
        action?.Invoke();
        FireCompletedEvent();
    }
}

public sealed class WaitForTimeSequenceStep(float timeToWaitFor) : BuilderSequenceStepBase
{
    /// <summary>
    /// Tagged with the step itself, the same key that Dispose hands to Tweens.Kill.
    /// </summary>
    public override void Run() => new Sequence().Wait(timeToWaitFor).Then(FireCompletedEvent).Tag(this);

    public override void Dispose() => Tweens.Kill(this);
}

/// <summary>Until the player has built something.</summary>
public sealed class WaitForItemUnlockSequenceStep : BuilderSequenceStepBase
{
    public override void Run() => Events.ItemUnlocked += GoOn;

    public override void Dispose() => Events.ItemUnlocked -= GoOn;

    private void GoOn(BuilderEvents.ItemUnlockInfo info)
    {
        Dispose();
        FireCompletedEvent();
    }
}

/// <summary>The place is that of the moment when the step is made.</summary>
public sealed class MoveCameraSequenceStep(BuilderEvents.CameraMoveStartInfo cameraMoveStartInfo) : BuilderSequenceStepBase
{
    public MoveCameraSequenceStep(BuilderEvents.CameraAnchorInfo target)
        : this(new BuilderEvents.CameraMoveStartInfo(target)) { }

    public MoveCameraSequenceStep(Transform target)
        : this(new BuilderEvents.CameraMoveStartInfo(target)) { }

    public override void Run()
    {
        // Subscribed first, so a move that finishes within the next call still counts.
        Events.CameraMoveFinished += GoOn;
        Events.StartCameraMove(cameraMoveStartInfo);
    }

    public override void Dispose() => Events.CameraMoveFinished -= GoOn;

    private void GoOn()
    {
        Dispose();
        FireCompletedEvent();
    }
}

/// <summary>Clears the plot on which something will be built.</summary>
public sealed class DestroyZeroBuildingSequenceStep(ItemGroup itemGroup) : BuilderSequenceStepBase
{
    public override void Run() => itemGroup.PlayZeroBuildingDestroying(FireCompletedEvent);
}
