namespace Modules.UiKit;

// The cells of the chosen tab. They are kept by tab, and made only where there are too few.
public partial class GalleryScreenBase
{
    private readonly Dictionary<int, List<GalleryItem>> itemsPool = [];
    private int currentTabIndex = -1;

    /// <summary>The first thing of the page on which a tab opens: that of what is worn.</summary>
    private int firstSeen;

    private GalleryTabData CurrentTab => galleryData[currentTabIndex];

    protected virtual void OnTabChanged(int index, bool forceRefresh)
    {
        if (index == currentTabIndex && !forceRefresh)
            return;
        currentTabIndex = index;
        tabsNewIndicators[index].IsActive = false;
        CurrentTab.itemsData.Sort(CompareItemData);
        for (int i = 0; i < tabsMarks.Length; i++)
            tabsMarks[i].IsActive = i == index;
        foreach (var cell in itemsPool.Values.SelectMany(static cells => cells))
            cell.Owner.IsActive = false;
        buttonsContainer.IsActive = CurrentTab.isButtonsVisible;
        int worn = CurrentTab.itemsData.FindIndex(static item => item.isSelected);
        firstSeen = IsPaged && worn >= 0 ? worn - worn % PageSize : 0;
        if (IsPaged)
            ShowPages();
        else
        {
            verticalScroll.Position = 1;
            ShowCells(0, CurrentTab.itemsData.Count, gridLayoutGroup.Transform);
        }
        ReadAhead([.. CurrentTab.itemsData.Skip(firstSeen), .. CurrentTab.itemsData.Take(firstSeen)]);
        randomRewardPrice.Text = $"{CurrentTab.unlockPrice}";
        CheckButtons();
    }

    /// <summary>Beside the game, in the order in which the cells come: each asks for its picture when it pops in, and a whole plumber takes several milliseconds to read.</summary>
    private void ReadAhead(GalleryItemData[] items) =>
        Task.Run(() =>
        {
            foreach (var item in items.TakeWhile(_ => IsRunning))
                _ = item.isOpened ? item.reward?.Icon : item.reward?.InactiveIcon;
        });

    protected virtual int CompareItemData(GalleryItemData x, GalleryItemData y) => GalleryTabs.Compare(x, y);

    protected virtual GalleryItem GetOrCreateItem(int index, Transform parent, GalleryItemData data)
    {
        var cells = itemsPool[currentTabIndex];
        if (index >= cells.Count)
            cells.Add((galleryItems.Length == tabsToggles.Length ? galleryItems[currentTabIndex] : galleryItems[^1]).Copy(parent));
        var cell = cells[index];
        data.isSelectable &= CurrentTab.isItemsSelectable;
        Tweens.Kill(cell.Transform);
        cell.Transform.SetParent(parent);
        cell.Initialize(data, _ => OnItemSelected(index), data.isTemporal ? temporalItemSprite : null);
        cell.Owner.IsActive = true;
        cell.Transform.LocalScale = Vector3.Zero;
        int count = CurrentTab.itemsData.Count;
        int turn = (index - firstSeen + count) % count;
        cell.Transform.ScaleTo(1, itemScaleAnimationTime, Ease.OutBack).Delayed(delayBetweenItems * turn).Unscaled().EndsWith(cell).OnStart(cell.LoadIcon);
        return cell;
    }

    /// <summary>They keep their order within a page: on pages of another size they would be mixed up.</summary>
    private void DropCells()
    {
        foreach (var cell in itemsPool.Values.SelectMany(static cells => cells))
            cell.Owner.DestroyNow();
        itemsPool.Clear();
    }

    /// <summary>The player wears it.</summary>
    protected virtual void OnItemSelected(int index)
    {
        var items = CurrentTab.itemsData;
        var cells = itemsPool[currentTabIndex];
        for (int i = 0; i < items.Count; i++)
        {
            items[i].isSelected = i == index;
            if (i != index)
                cells[i].IsSelected = false;
        }
        if (items[index].reward is not { } reward)
            return;
        RewardsPool.SetSelectedItem(CurrentTab.id, reward.Id);
        settings.OnItemSelected?.Invoke(CurrentTab.id, reward);
    }

    /// <summary>
    /// Turns to the first thing that still looks closed, and answers all that do on its page. What was bought just now is among them, until its popup has closed.
    /// </summary>
    protected List<GalleryItem> ShowClosedCells()
    {
        var cells = itemsPool[currentTabIndex];
        int first = cells.FindIndex(static cell => cell.IsClosed);
        int page = first / PageSize;
        if (IsPaged)
            horizontalScroll.SetActiveIndex(page);
        return [.. cells.Take((page + 1) * PageSize).Skip(first).Where(static cell => cell.IsClosed)];
    }

    private void ShowPages()
    {
        int count = CurrentTab.itemsData.Count;
        horizontalScroll.Initialize((count + PageSize - 1) / PageSize, firstSeen / PageSize);
        for (int page = 0; page < horizontalScroll.Childs.Count; page++)
        {
            var place = horizontalScroll.Childs[page];
            if (place.Get<GridLayout>() is { } grid)
                SetGrid(grid);
            ShowCells(page * PageSize, Math.Min(count, (page + 1) * PageSize), place);
        }
    }

    private void ShowCells(int from, int to, Transform parent)
    {
        for (int i = from; i < to; i++)
        {
            var data = CurrentTab.itemsData[i];
            var cell = GetOrCreateItem(i, parent, data);
            if (cell.IsAvailable && seen.IsNewItem(data.reward!.Id, save: true))
                cell.ShowNewIndicator();
        }
    }
}
