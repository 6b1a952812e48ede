using Kvor.Services;

namespace Kvor.Gui;

/// <summary>A page of the older shop.</summary>
public sealed class ShopItemsGrid : Component
{
    [Authored] private GridLayout gridLayout;
    [Authored] private int columnsNum = 3;
    [Authored] private int rowsNum = 3;

    /// <summary>In the order of the layout.</summary>
    [Authored] private List<ShopItemView> availableItems;

    [Authored] private Curve scaleCurve;
    [Authored] private float scaleDuration = 0.3f;
    [Authored] private float delayBetweenItems = 0.1f;

    [Service] private IGameEventService events;

    public int ItemsPerPage => Math.Min(columnsNum * rowsNum, availableItems.Count);

    public Vector2 Size => Rect.Size;

    public Vector2 ContentSize => Size - new Vector2(gridLayout.Padding.Left + gridLayout.Padding.Right, gridLayout.Padding.Top + gridLayout.Padding.Bottom);

    public IReadOnlyList<ShopItemView> AvailableItems => availableItems;

    private CanvasRect Rect => (CanvasRect)Transform;

    /// <summary>The cards stand in the middle of the page.</summary>
    public void UpdateLayout(Vector2 size)
    {
        Rect.Size = size;
        var count = new Vector2(columnsNum, rowsNum);
        var free = (size - gridLayout.CellSize * count - gridLayout.Spacing * (count - Vector2.One)) / 2;
        gridLayout.Padding = new Padding((int)free.X, (int)free.X, (int)free.Y, (int)free.Y);
        gridLayout.Columns = columnsNum;
    }

    public void ResetItems()
    {
        Tweens.Complete(this);
        foreach (var item in availableItems)
        {
            item.ShowUnknownItem();
            item.Transform.LocalScale = Vector3.One;
        }
    }

    public void PlayShowAnimation(Action? onComplete)
    {
        Tweens.Complete(this);
        Tween appearance = new Sequence();
        foreach (var item in availableItems.Where(static item => item.Owner.IsActiveInHierarchy))
        {
            item.Transform.LocalScale = Vector3.Zero;
            appearance = appearance.With(item.Transform.ScaleTo(1, scaleDuration, scaleCurve).Delayed(delayBetweenItems));
        }
        appearance.Unscaled().For(this).EndsWith(this).OnComplete(onComplete);
        events.GalleryEvents.BeginGridItemsShow();
    }
}
