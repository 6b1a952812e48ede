using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="ISequencerState"/>
public partial class SequencerState : ISequencerState
{
    private static int nextStateId;

    private IScreenStateEvents? screenStateEvents;

    public event Action OnEnterEvent = static () => { };
    public event Action OnExitEvent = static () => { };
    public event Action OnSuspendEvent = static () => { };
    public event Action OnUnsuspendEvent = static () => { };

    public List<ISequencerTransition> Transitions { get; private set; } = [];

    public int StateId { get; private set; } = nextStateId++;

    public bool IsExclusiveUI { get; set; } = true;

    public bool IsSuspended { get; set; }

    public StateSkipType StateSkip { get; set; }

    public StateExitType CurrentExitType { get; set; }

    public string? TemplateAlias { get; set; }

    public ISequencer Sequencer { get; set; } = null!;

    public string? StateAlias { get; set; }

    public IScreenSettings? Settings { get; set; }

    public virtual void OnEnter()
    {
        OnEnterEvent();
        if (string.IsNullOrEmpty(TemplateAlias))
            return;
        var manager = Services.GetRequiredService<IUiManager>();
        if (IsExclusiveUI)
            manager.ScreenManager.HideCurrent(null, null);
        screenStateEvents = new ScreenStateEvents();
        screenStateEvents.OnHide += CloseState;
        manager.Show(TemplateAlias, Settings, screenStateEvents);
    }

    /// <summary>The screen stays until the next one takes its place; when it goes then, that closes nothing any more.</summary>
    public virtual void OnExit()
    {
        if (screenStateEvents is not null)
            screenStateEvents.OnHide -= CloseState;
        OnExitEvent();
    }

    public virtual void OnSuspend()
    {
        IsSuspended = true;
        OnSuspendEvent();
    }

    public virtual void OnUnsuspend()
    {
        IsSuspended = false;
        OnUnsuspendEvent();
    }

    /// <summary>Closes whatever state is the current one.</summary>
    public void CloseState() => Sequencer.CloseCurrentState();

    public void Copy(ISequencerState state)
    {
        StateId = state.StateId;
        Sequencer = state.Sequencer;
        StateAlias = state.StateAlias;
        Transitions = state.Transitions;
        TemplateAlias = state.TemplateAlias;
        StateSkip = state.StateSkip;
    }
}
