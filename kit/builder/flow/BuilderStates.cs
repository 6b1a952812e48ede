using Modules.UiKit;

namespace Modules.Builder;

/// <summary>The player is in the town until he has left it. Its service shows the screen by itself.</summary>
public abstract class BuilderState : SequencerState
{
    protected static IBuilderService Builder => BuilderService.Service!;

    public override void OnEnter()
    {
        base.OnEnter();
        Builder.Initialize((IBuilderSettings)Settings!);
        Builder.Events.OnExit += CloseState;
        Open();
    }

    public override void OnExit()
    {
        Builder.Events.OnExit -= CloseState;
        base.OnExit();
    }

    protected abstract void Open();
}

/// <summary>He looks around.</summary>
public class BuilderFreeLookState : BuilderState
{
    protected override void Open() => Builder.StartFreeLook(keepCameraPosition: false);
}

/// <summary>He gets something new, if there is anything.</summary>
public class BuilderUnlockState : BuilderState
{
    protected override void Open()
    {
        if (!Builder.TryShowUnlock())
            CloseState();
    }
}
