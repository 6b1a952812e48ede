namespace Kvor.Services;

/// <summary>What the gallery of items shows.</summary>
public sealed class GalleryEvents
{
    public event Action? AdTicketsShown;
    public event Action? GridItemsShowBegan;

    public void ShowAdTickets() => AdTicketsShown.Raise();

    public void BeginGridItemsShow() => GridItemsShowBegan.Raise();
}
