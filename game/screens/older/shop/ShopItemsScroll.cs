using Kvor.Services;

namespace Kvor.Gui;

/// <summary>The pages of a tab side by side. Pages are used again, and one of them always comes to rest in the middle.</summary>
public sealed partial class ShopItemsScroll : Component
{
    [Authored] private ShopItemsGrid shopGridTemplate;
    [Authored] private PagesHandler pagesHandler;
    [Authored] private RowLayout gridsLayout;

    /// <summary>As large as a page.</summary>
    [Authored] private CanvasRect gridRect;

    [Authored] private CanvasRect tabRect;
    [Authored] private ScrollView scrollRect;
    [Authored] private ScrollRectHandler scrollRectHandler;

    /// <summary>Takes all touches while something is shown to the player.</summary>
    [Authored] private Transform touchBlocker;

    [Authored] private int nextItemOffset = 10;

    private readonly List<ShopItemsGrid> activeGrids = [];
    private readonly Stack<ShopItemsGrid> gridsPool = [];

    public void Init(IReadOnlyList<ShopItem> items)
    {
        foreach (var grid in activeGrids)
        {
            grid.Owner.IsActive = false;
            grid.Transform.SetParent(null, keepWorldPlace: false);
            gridsPool.Push(grid);
        }
        activeGrids.Clear();
        for (int first = 0; first < items.Count; first += activeGrids[0].ItemsPerPage)
        {
            var grid = TakePage();
            activeGrids.Add(grid);
            for (int i = 0; i < grid.ItemsPerPage && first + i < items.Count; i++)
                grid.AvailableItems[i].UpdateInfo(items[first + i] is { IsUnknown: false } item ? item : null);
        }
        StopSnapping();
        UpdateLayout();
        scrollRect.Position = 0;
        pagesHandler.Init(activeGrids.Count, 0);
        scrollRect.IsEnabled = activeGrids.Count > 1;
        PlayShowAnimation(null);
    }

    public void UpdateLayout()
    {
        foreach (var grid in activeGrids)
            grid.UpdateLayout(gridRect.Size);
        if (activeGrids is not [var first, ..])
            return;
        gridsLayout.Spacing = (tabRect.Width + first.ContentSize.X) / 2 - first.Size.X + nextItemOffset;
        gridsLayout.FitsContent = true;
        gridsLayout.Rebuild();
    }

    public void PlayShowAnimation(Action? onComplete)
    {
        if (activeGrids.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }
        scrollRect.IsInteractable = false;
        activeGrids[pagesHandler.CurrentPage]
            .PlayShowAnimation(() =>
            {
                scrollRect.IsInteractable = true;
                onComplete?.Invoke();
            });
    }

    /// <summary>Brings a card before the player's eyes.</summary>
    /// <returns>Its card, at once; what is not on any card yet takes the first that is free. Nothing where there is none.</returns>
    public ShopItemView? ShowItem(ShopItem item, bool isTabChanged, Action? onComplete)
    {
        int page = activeGrids.FindIndex(grid => FindCard(grid, item) is not null);
        if (page < 0)
        {
            onComplete?.Invoke();
            return null;
        }
        var card = FindCard(activeGrids[page], item)!;
        touchBlocker.Owner.IsActive = true;
        pagesHandler.CurrentPage = page;
        if (isTabChanged)
        {
            scrollRect.Position = PlaceOf(page);
            PlayShowAnimation(Highlight);
        }
        else
        {
            bool isThere = Math.Abs(scrollRect.Position - PlaceOf(page)) <= PageStep * NearEnough;
            SnapScroll(PlaceOf(page), isThere ? 0 : showItemScrollDuration, Highlight);
        }
        return card;

        void Highlight() =>
            card.PlayHighlightAnimation(() =>
            {
                touchBlocker.Owner.IsActive = false;
                onComplete?.Invoke();
            });
    }

    protected override void Destroyed()
    {
        StopSnapping();
        foreach (var grid in gridsPool)
            grid.OrNone()?.Owner.Destroy();
    }

    private static ShopItemView? FindCard(ShopItemsGrid grid, ShopItem item) =>
        grid.AvailableItems.FirstOrDefault(card => card.Item is null || card.Item.InventoryItem.Equals(item.InventoryItem));

    private ShopItemsGrid TakePage()
    {
        if (!gridsPool.TryPop(out var grid))
            grid = shopGridTemplate.Copy(gridsLayout.Transform);
        grid.Transform.SetParent(gridsLayout.Transform, keepWorldPlace: false);
        grid.Owner.IsActive = true;
        grid.ResetItems();
        return grid;
    }
}
