using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <summary>A stack of popups, each above those that were opened before. Each key is open once.</summary>
public sealed class UiPopupManager : UiBaseManager<UiPopup, PopupDefinition>
{
    /// <summary>Orders between two popups: room for what stands on them.</summary>
    [Authored] private int sortingOrderChangeStep = 100;

    public override PopupManagerItems UsedItems { get; } = [];

    /// <summary>In the order in which they were opened.</summary>
    public List<UiPopup> ActiveItems { get; } = [];

    private protected override string Kind => "Popup";

    /// <returns>Nothing where it is open already, or of another class.</returns>
    public T? Show<T>(PopupDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
        where T : UiPopup
    {
        EndHiding(type);
        if (ActiveItems.Exists(open => open.ItemType == type) || ItemByType(type) is not { } popup)
            return null;
        var before = ActiveItem;
        ActiveItem = popup;
        Prepare(popup, OrderAbove(), before, screenSettings, screenStateEvents);
        popup.IsInteractable = true;
        // Before it comes: it may close itself at once, or open another one above.
        ActiveItems.Add(popup);
        popup.Show(null, null);
        EventDispatcher.Dispatch(new UiBaseItemShowStarted<PopupDefinition>(type));
        return popup as T;
    }

    /// <summary>The top one where it has this key, else the first that has it.</summary>
    public void Hide(PopupDefinition? type, Action? hideCallback, Action? hiddenCallback)
    {
        if (type is null)
            return;
        if (ActiveItem?.ItemType == type)
            HideCurrent(hideCallback, hiddenCallback);
        else if (ActiveItems.Find(open => open.ItemType == type) is { } popup)
            HideItem(popup, hideCallback, hiddenCallback);
    }

    public void HideCurrent(Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem is not { } top)
            return;
        HideItem(
            top,
            () =>
            {
                hideCallback?.Invoke();
                ActiveItem = ActiveItems.LastOrDefault();
            },
            hiddenCallback
        );
    }

    public void HideItem(UiPopup item, Action? hideCallback, Action? hiddenCallback)
    {
        EventDispatcher.Dispatch(new UiBaseItemHideStarted<PopupDefinition>(item.ItemType));
        item.IsInteractable = false;
        // Before anybody hears of it: he may open it again.
        ActiveItems.Remove(item);
        item.Hide(
            () =>
            {
                if (!PoolItems)
                    item.Owner.Destroy();
                else if (!ActiveItems.Contains(item))
                    item.Transform.SetParent(UsedItemsRoot);
                hideCallback?.Invoke();
            },
            hiddenCallback
        );
    }

    /// <summary>Counted from the highest, so that two never share one after a lower popup has gone.</summary>
    private int OrderAbove() => ActiveItems.Count == 0 ? SortingOrder : ActiveItems.Max(static open => open.SortingOrder) + sortingOrderChangeStep;
}

/// <summary>Popups by their keys.</summary>
public sealed class PopupManagerItems : SerializableDictionary<PopupDefinition, UiPopup>;
