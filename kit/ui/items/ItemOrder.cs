namespace Modules.UiKit;

/// <summary>Models, effects and canvases of their own that stand on an item are drawn by their own orders: they are lifted together with it.</summary>
internal sealed class ItemOrder(Canvas canvas)
{
    /// <summary>What the order was when the parts were last set. Parts that come later are authored above 0 and join at the next time.</summary>
    private readonly Dictionary<Renderer, int> lifted = [];
    private readonly List<Renderer> parts = [];

    public void Set(int order)
    {
        canvas.GetBelow(parts, evenInactive: true);
        foreach (var part in parts)
        {
            if (part == canvas || part is Graphic { Transform: CanvasRect } || part is Canvas { OverridesSorting: false } || part.Get<RelativeSortingOrder>() is not null)
                continue;
            part.SortingOrder += order - lifted.GetValueOrDefault(part);
            lifted[part] = order;
        }
        parts.Clear();
        // A screen stays for its next time, and all that was ever shown on it would stay with it.
        foreach (var part in lifted.Keys)
            if (!part.Exists())
                lifted.Remove(part);
        canvas.SortingOrder = order;
    }
}
