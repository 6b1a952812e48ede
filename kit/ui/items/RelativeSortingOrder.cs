namespace Modules.UiKit;

/// <summary>Keeps something that is drawn by its own order at a distance from the item on which it stands.</summary>
public sealed class RelativeSortingOrder : Component
{
    /// <summary>Also when it joins an item that is open already.</summary>
    [Authored] private bool isDynamic;

    [Authored] private int order;

    public void Apply(string layerName, int rootOrder)
    {
        if ((Get<Renderer>() ?? Get<Canvas>()) is not { } drawn)
            return;
        (drawn.SortingOrder, drawn.SortingLayerName) = (rootOrder + order, layerName);
    }

    protected override void Enabled()
    {
        if (!isDynamic)
            return;
        if (GetAbove<UiScreen>(evenInactive: true) is { } screen)
            Apply(screen.SortingLayerName, screen.SortingOrder);
        else if (GetAbove<UiPopup>(evenInactive: true) is { } popup)
            Apply(popup.SortingLayerName, popup.SortingOrder);
    }
}
