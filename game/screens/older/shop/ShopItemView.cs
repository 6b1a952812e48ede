using Kvor.Services;

namespace Kvor.Gui;

/// <summary>A card of the older shop: something to wear, or a riddle.</summary>
public sealed class ShopItemView : Component
{
    private const float BounceScale = 1.15f;
    private const float BounceSeconds = 0.2f;
    private const float SelectedBounceDelay = 0.5f;

    [Authored] private Image background;
    [Authored] private Image unknownItemIcon;
    [Authored] private Image itemIcon;
    [Authored] private SceneObject newIcon;
    [Authored] private SceneObject selectedFrame;
    [Authored] private SceneObject nonSelectedFrame;
    [Authored] private SceneObject nonSelectedBackground;
    [Authored] private Button button;
    [Authored] private Curve highlightItemCurve;
    [Authored] private float highlightTargetScale;

    /// <summary>There and back.</summary>
    [Authored] private float highlightDuration;

    [Service] private IShopService shop;
    [Service] private IAssetServices assets;
    [Service] private IInventoryService inventory;
    [Service] private IGameEventService events;

    /// <summary>Nothing where the player has not got it.</summary>
    public ShopItem? Item { get; private set; }

    public void UpdateInfo(ShopItem? item)
    {
        if (item is null)
        {
            ShowUnknownItem();
            return;
        }
        Item = item;
        itemIcon.Sprite = assets.Shop.LoadIcon(item.InventoryItem);
        ShowSelection();
        newIcon.IsActive = !item.InventoryItem.IsTaken;
        button.IsInteractable = shop.IsItemSelectable(item);
        if (shop.IsItemSelected(item))
            Bounce(SelectedBounceDelay);
    }

    public void ShowUnknownItem()
    {
        Item = null;
        itemIcon.Sprite = null;
        Show(isKnown: false, isSelected: false);
        newIcon.IsActive = false;
        button.IsInteractable = false;
    }

    public void PlayHighlightAnimation(Action? onComplete) =>
        Transform
            .ScaleTo(highlightTargetScale, highlightDuration / 2, highlightItemCurve)
            .Loops(2, LoopKind.ThereAndBack)
            .Unscaled()
            .For(this)
            .OnComplete(onComplete);

    protected override void Enabled()
    {
        button.Clicked += Take;
        events.ShopEvents.ItemSelected += ShowSelection;
    }

    protected override void Disabled()
    {
        button.Clicked -= Take;
        events.ShopEvents.ItemSelected -= ShowSelection;
    }

    protected override void Destroyed() => Tweens.Kill(this);

    /// <summary>One thing of a kind is worn at a time.</summary>
    private void ShowSelection()
    {
        if (Item is not null)
            Show(isKnown: true, shop.IsItemSelected(Item));
    }

    private void Show(bool isKnown, bool isSelected)
    {
        itemIcon.Owner.IsActive = isKnown;
        unknownItemIcon.Owner.IsActive = !isKnown;
        background.Owner.IsActive = isSelected || !isKnown;
        selectedFrame.IsActive = isSelected;
        nonSelectedFrame.IsActive = nonSelectedBackground.IsActive = isKnown && !isSelected;
    }

    /// <summary>The player puts it on. It is no news any more.</summary>
    private void Take()
    {
        if (Item is not { } item)
            return;
        newIcon.IsActive = false;
        // The shop may have a copy of what the player holds.
        item.InventoryItem.IsTaken = true;
        inventory.SetTaken(item.InventoryItem, true);
        inventory.Save();
        shop.TrySelectItem(item);
        Bounce(0);
    }

    private void Bounce(float delay) =>
        Transform.ScaleTo(BounceScale, BounceSeconds).Then(Transform.ScaleTo(1, BounceSeconds)).Delayed(delay).Unscaled().For(this);
}
