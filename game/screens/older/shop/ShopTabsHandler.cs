using Kvor.Services;

namespace Kvor.Gui;

/// <summary>The tabs of the older shop: a kind of things behind each.</summary>
public sealed class ShopTabsHandler : Component
{
    public sealed record ShopTabSettings(InventoryItemType itemType, ShopTabButtonHandler buttonHandler);

    [Authored] private ShopItemsScroll itemsScroll;
    [Authored] private InventoryItemType initialTabType;
    [Authored] private List<ShopTabSettings> tabsSettings = [];

    [Service] private IShopService shop;

    /// <summary>Which was open, if any, and which is.</summary>
    public event Action<ShopTabSettings?, ShopTabSettings>? OnTabChanged;

    public ShopTabSettings? CurrentTab { get; private set; }

    /// <summary>Once.</summary>
    /// <param name="itemToHighlight">Opens its tab.</param>
    /// <param name="tabToOpen">"None": the first.</param>
    public void Init(ShopItem? itemToHighlight, InventoryItemType tabToOpen)
    {
        foreach (var tab in tabsSettings)
        {
            tab.buttonHandler.State = ShopTabButtonState.Inactive;
            tab.buttonHandler.IsInitialized = true;
            tab.buttonHandler.Button.Clicked += () =>
            {
                if (tab != CurrentTab)
                    ChangeTab(tab);
            };
        }
        if (CurrentTab is null && itemToHighlight is not null)
            ShowItem(itemToHighlight, null);
        else if (CurrentTab is null && FindTab(tabToOpen == InventoryItemType.None ? initialTabType : tabToOpen) is { } tab)
            ChangeTab(tab);
        UpdateTabsButtons();
    }

    public ShopTabSettings? FindTab(InventoryItemType itemType) => tabsSettings.Find(tab => tab.itemType == itemType);

    public void ChangeTab(ShopTabSettings tabSettings)
    {
        var previous = CurrentTab;
        previous?.buttonHandler.State = ShopTabButtonState.Inactive;
        CurrentTab = tabSettings;
        tabSettings.buttonHandler.State = ShopTabButtonState.Active;
        OnTabChanged.Raise(previous, tabSettings);
        itemsScroll.Init(shop.GetItems(tabSettings.itemType));
        UpdateTabsButtons();
    }

    /// <inheritdoc cref="ShopItemsScroll.ShowItem"/>
    public ShopItemView? ShowItem(ShopItem item, Action? onComplete)
    {
        bool isElsewhere = CurrentTab?.itemType != item.InventoryItem.ItemType;
        if (isElsewhere && FindTab(item.InventoryItem.ItemType) is { } tab)
            ChangeTab(tab);
        else
            UpdateTabsButtons();
        return itemsScroll.ShowItem(item, isElsewhere, onComplete);
    }

    public void UpdateTabsButtons()
    {
        foreach (var tab in tabsSettings)
            tab.buttonHandler.UpdateContent(shop.HasNewItems(tab.itemType));
    }
}
