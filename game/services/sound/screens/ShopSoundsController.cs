namespace Kvor.Services;

/// <summary>The shop fills its shelves.</summary>
public sealed class ShopSoundsController : Component
{
    [Service] private ISoundsService sounds;

    private static GalleryEvents Events => ServicesHub.Instance.GameEventService.GalleryEvents;

    protected override void Enabled() => Events.GridItemsShowBegan += PlayItems;

    protected override void Disabled() => Events.GridItemsShowBegan -= PlayItems;

    private void PlayItems() => sounds.Play("shop_object_respawn");
}
