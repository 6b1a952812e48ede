/*
 * Plays one sound whenever the gallery begins to show its grid items, listening only between
 * Enabled and Disabled, which must name the same handler.
 */
namespace Kvor.Services;

/// <summary>The shop fills its shelves.</summary>
public sealed class ShopSoundsController : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;

    protected override void Enabled() => events.GalleryEvents.GridItemsShowBegan += PlayItems;

    protected override void Disabled() => events.GalleryEvents.GridItemsShowBegan -= PlayItems;

    private void PlayItems() => sounds.Play("shop_object_respawn");
}
