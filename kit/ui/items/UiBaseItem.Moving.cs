namespace Modules.UiKit;

// How an item comes and goes, and who hears of it. Each callback runs once, however often a transition reports.
public abstract partial class UiBaseItem<T>
{
    private Action? showFinishCallback;
    private Action? shownFinishCallback;
    private Action? hideFinishCallback;
    private Action? hiddenFinishCallback;

    /// <summary>Counts its comings and goings: whoever hears of one may begin the next at once.</summary>
    private int moves;

    /// <summary>It goes, and whoever waits for its end has not heard of it.</summary>
    private bool isAwaited;

    /// <param name="showCallback">It begins to come.</param>
    /// <param name="shownCallback">It is fully there.</param>
    public void Show(Action? showCallback, Action? shownCallback)
    {
        EndHiding();
        StopListening();
        int move = ++moves;
        Owner.IsActive = true;
        (showFinishCallback, shownFinishCallback) = (showCallback, shownCallback);
        animator?.ResetTrigger(HideTrigger);
        animator?.SetTrigger(ShowTrigger);
        if (ShowBehaviour is { } behaviour)
        {
            behaviour.OnUiItemShow += ShowBehaviour_OnUiItemShow;
            // Else it would be seen for a frame where it will stand at last.
            animator!.Advance(0);
            return;
        }
        animator?.Advance(0);
        var transition = Transition;
        ShowBehaviour_OnUiItemShow();
        if (move != moves)
            return;
        if (transition is null)
        {
            ShowBehaviour_OnUiItemShown();
            return;
        }
        transition.OnUiItemShown += ShowBehaviour_OnUiItemShown;
        transition.PlayShowTransition();
    }

    /// <param name="hideCallback">It begins to go.</param>
    /// <param name="hiddenCallback">It is gone.</param>
    public void Hide(Action? hideCallback, Action? hiddenCallback)
    {
        StopListening();
        int move = ++moves;
        (hideFinishCallback, hiddenFinishCallback, isAwaited) = (hideCallback, hiddenCallback, true);
        animator?.SetTrigger(HideTrigger);
        if (HideBehaviour is { } behaviour)
        {
            behaviour.OnUiItemHide += HideBehaviour_OnUiItemHide;
            // At once, so that whoever has closed it may open it again with the next call.
            animator!.Advance(0);
            return;
        }
        var transition = Transition;
        HideBehaviour_OnUiItemHide();
        if (move != moves)
            return;
        if (transition is null)
        {
            HideBehaviour_OnUiItemHidden();
            return;
        }
        transition.OnUiItemHidden += HideBehaviour_OnUiItemHidden;
        transition.PlayHideTransition();
    }

    /// <summary>It is about to come again, perhaps before it has quite gone: for whoever waits for its end, this is it.</summary>
    internal void EndHiding()
    {
        // One that fails must not keep the item from coming.
        Take(ref hideFinishCallback).Raise(this);
        new Action(ReportHidden).Raise(this);
        Take(ref hiddenFinishCallback).Raise(this);
    }

    private void ReportHidden()
    {
        if (!isAwaited)
            return;
        isAwaited = false;
        OnHidden();
    }

    private void ShowBehaviour_OnUiItemShow()
    {
        if (ShowBehaviour is { } behaviour)
        {
            behaviour.OnUiItemShow -= ShowBehaviour_OnUiItemShow;
            // Not sooner: it may still leave the state in which it came the last time.
            behaviour.OnUiItemShown += ShowBehaviour_OnUiItemShown;
        }
        OnShow();
        Take(ref showFinishCallback)?.Invoke();
    }

    private void ShowBehaviour_OnUiItemShown()
    {
        if (ShowBehaviour is { } behaviour)
            behaviour.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
        if (Transition is { } transition)
            transition.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
        OnShown();
        Take(ref shownFinishCallback)?.Invoke();
    }

    private void HideBehaviour_OnUiItemHide()
    {
        if (HideBehaviour is { } behaviour)
        {
            behaviour.OnUiItemHide -= HideBehaviour_OnUiItemHide;
            behaviour.OnUiItemHidden += HideBehaviour_OnUiItemHidden;
        }
        OnHide();
        Take(ref hideFinishCallback)?.Invoke();
    }

    private void HideBehaviour_OnUiItemHidden()
    {
        if (HideBehaviour is { } behaviour)
            behaviour.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        if (Transition is { } transition)
            transition.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        int move = moves;
        ReportHidden();
        if (move == moves)
            Owner.IsActive = false;
        Take(ref hiddenFinishCallback)?.Invoke();
    }

    /// <summary>Whoever comes again while it still goes is not switched off by the old report, and the reverse.</summary>
    private void StopListening()
    {
        if (ShowBehaviour is { } show)
        {
            show.OnUiItemShow -= ShowBehaviour_OnUiItemShow;
            show.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
        }
        if (HideBehaviour is { } hide)
        {
            hide.OnUiItemHide -= HideBehaviour_OnUiItemHide;
            hide.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        }
        if (Transition is { } transition)
        {
            transition.OnUiItemShown -= ShowBehaviour_OnUiItemShown;
            transition.OnUiItemHidden -= HideBehaviour_OnUiItemHidden;
        }
    }

    private static Action? Take(ref Action? callback)
    {
        var taken = callback;
        callback = null;
        return taken;
    }
}
