using Modules.Corvex.Ioc;
using Modules.General;

namespace Modules.UiKit;

/// <summary>Shows one screen at a time. The next may come while the last still goes; it can be used when both have arrived.</summary>
public sealed class UiScreenManager : UiBaseManager<UiScreen, ScreenDefinition>
{
    public override ScreenManagerItems UsedItems { get; } = [];

    public List<UiScreen> CurrentlyAnimatingItems { get; } = [];

    private protected override string Kind => "Screen";

    /// <returns>Nothing while another screen is there, or where the screen is of another class.</returns>
    public T? Show<T>(ScreenDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
        where T : UiScreen
    {
        if (ActiveItem is null)
            EndHiding(type);
        if (ActiveItem is not null || ItemByType(type) is not { } screen)
            return null;
        ActiveItem = screen;
        screen.IsInteractable = false;
        Prepare(screen, SortingOrder, null, screenSettings, screenStateEvents);
        Begin(screen);
        screen.Show(null, () => Finish(screen));
        EventDispatcher.Dispatch(new UiBaseItemShowStarted<ScreenDefinition>(type));
        return ActiveItem as T;
    }

    /// <summary>With no screen there both are called at once.</summary>
    /// <param name="hideCallback">It begins to go.</param>
    /// <param name="hiddenCallback">It is gone.</param>
    public void HideCurrent(Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem is not { } screen)
        {
            hideCallback?.Invoke();
            hiddenCallback?.Invoke();
            return;
        }
        ActiveItem = null;
        EventDispatcher.Dispatch(new UiBaseItemHideStarted<ScreenDefinition>(screen.ItemType));
        screen.IsInteractable = false;
        Begin(screen);
        screen.Hide(
            () =>
            {
                // Whoever heard of it may have brought it back.
                if (ActiveItem != screen)
                    screen.Transform.SetParent(UsedItemsRoot);
                hideCallback?.Invoke();
            },
            () =>
            {
                Finish(screen);
                if (!PoolItems)
                    screen.Owner.Destroy();
                hiddenCallback?.Invoke();
            }
        );
    }

    public void Hide(ScreenDefinition type, Action? hideCallback, Action? hiddenCallback)
    {
        if (ActiveItem?.ItemType == type)
            HideCurrent(hideCallback, hiddenCallback);
    }

    public T? HideCurrentAndShow<T>(ScreenDefinition type, IScreenSettings? screenSettings, IScreenStateEvents? screenStateEvents)
        where T : UiScreen
    {
        HideCurrent(null, null);
        return Show<T>(type, screenSettings, screenStateEvents);
    }

    public T? GetActiveScreen<T>()
        where T : class => ActiveItem as T;

    private void Begin(UiScreen screen)
    {
        if (!CurrentlyAnimatingItems.Contains(screen))
            CurrentlyAnimatingItems.Add(screen);
    }

    private void Finish(UiScreen screen)
    {
        CurrentlyAnimatingItems.Remove(screen);
        if (CurrentlyAnimatingItems.Count == 0 && ActiveItem is { } active)
            active.IsInteractable = true;
    }
}

/// <summary>Screens by their keys.</summary>
public sealed class ScreenManagerItems : SerializableDictionary<ScreenDefinition, UiScreen>;
