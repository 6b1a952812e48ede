using Modules.General;

namespace Modules.UiKit;

/// <summary>
/// What screens and popups have in common. One of three ways brings it and takes it away: an animator whose states carry the two behaviours,
/// an <see cref="UiItemTransition"/> beside it, or nothing, and then it is there at once.
/// </summary>
public abstract partial class UiBaseItem<T> : Component
{
    private const string ShowTrigger = "show";
    private const string HideTrigger = "hide";

    /// <summary>The key under which the manager holds it.</summary>
    [Authored] private T itemType;

    [Authored] private Canvas canvas;
    [Authored] private Animator? animator;

    private readonly List<Action> shownCallbacks = [];
    private readonly List<Action> hidenCallbacks = [];
    private CanvasGroup? canvasGroup;
    private ItemOrder? order;
    private IScreenStateEvents? screenStateEvents;

    public T ItemType => itemType;

    public CanvasGroup CanvasGroup => canvasGroup ??= Get<CanvasGroup>() ?? Owner.Add<CanvasGroup>();

    /// <summary>Everything on the item that is sorted by itself keeps its distance to it.</summary>
    public int SortingOrder
    {
        get => canvas.SortingOrder;
        set
        {
            canvas.OverridesSorting = true;
            (order ??= new ItemOrder(canvas)).Set(value);
        }
    }

    public string SortingLayerName
    {
        get => canvas.SortingLayerName;
        set
        {
            canvas.OverridesSorting = true;
            canvas.SortingLayerName = value;
        }
    }

    public bool IsInteractable
    {
        get => CanvasGroup.IsInteractable;
        set => CanvasGroup.IsInteractable = value;
    }

    public Camera? UiCamera
    {
        get => canvas.Camera;
        set => canvas.Camera = value;
    }

    protected UiItemShowStateBehaviour? ShowBehaviour => animator?.Behaviour<UiItemShowStateBehaviour>();

    protected UiItemHideStateBehaviour? HideBehaviour => animator?.Behaviour<UiItemHideStateBehaviour>();

    protected UiItemTransition? Transition => Get<UiItemTransition>();

    /// <summary>Closes it, or leads back. Also Escape presses it, and where a popup has one, a click beside that popup.</summary>
    protected virtual Button? BackButton => null;

    protected static IUiManager? UiManager => Services.GetService<IUiManager>();

    /// <summary>The animator of the whole item, for movements of its own.</summary>
    protected Animator? Animator => animator;

    /// <param name="settings">Of the kind that the item expects. Whoever overrides this reads them and calls the base.</param>
    public virtual void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        screenStateEvents = stateEvents;
        var relatives = new List<RelativeSortingOrder>();
        GetBelow(relatives, evenInactive: true);
        foreach (var relative in relatives)
            relative.Apply(SortingLayerName, SortingOrder);
    }

    /// <summary>What has joined it since it opened is drawn in its order, too.</summary>
    public void LiftNewParts() => order?.Set(SortingOrder);

    /// <summary>What the closing button does, while it can be pressed: nothing lies over it, and it is not locked.</summary>
    public void GoBack()
    {
        if (BackButton is { CanBeUsed: true } button)
            Pointer.Press(button);
    }

    /// <summary>Once, when it is next fully there.</summary>
    public void AddShownCallback(Action callback) => shownCallbacks.Add(callback);

    /// <summary>Once, when it is next gone.</summary>
    public void AddHiddenCallback(Action callback) => hidenCallbacks.Add(callback);

    protected override void Created()
    {
        if (animator is not null)
            animator.KeepsState = true;
        UiCamera = Modules.UiKit.UiManager.Instance?.UiCamera ?? UiCamera;
    }

    protected override void Destroyed() => Tweens.Kill(this);

    protected override void Enabled() { }

    protected override void Disabled() => Tweens.Kill(this);

    /// <summary>It begins to come.</summary>
    protected virtual void OnShow() => screenStateEvents?.Show();

    /// <summary>It begins to go. The state that has opened it ends here.</summary>
    protected virtual void OnHide() => screenStateEvents?.Hide();

    /// <summary>It is fully there.</summary>
    protected virtual void OnShown() => RunOnce(shownCallbacks);

    /// <summary>It is gone.</summary>
    protected virtual void OnHidden() => RunOnce(hidenCallbacks);

    private static void RunOnce(List<Action> callbacks)
    {
        // One that is added meanwhile takes part, and one that shows or hides the item again is not called for that, too.
        while (callbacks.Count > 0)
        {
            var callback = callbacks[0];
            callbacks.RemoveAt(0);
            callback.Raise();
        }
    }
}
