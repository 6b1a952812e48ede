namespace Kvor.Services;

/// <summary>The shop fills its shelves.</summary>
public sealed class ShopSoundsController : Component
{
    private static GalleryEvents Events => ServicesHub.Instance.GameEventService.GalleryEvents;

    protected override void Enabled() => Events.GridItemsShowBegan += PlayItems;

    protected override void Disabled() => Events.GridItemsShowBegan -= PlayItems;

    private void PlayItems() => ServicesHub.Instance.Sounds.Play("shop_object_respawn");
}
