/*
 * Plays a turning sound once, shortly after the start, and an opening sound at each ChestOpenBegan
 * while enabled.
 */
namespace Kvor.Services;

/// <summary>The one chest between two levels.</summary>
public sealed class SingleChestSoundController : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;

    private const float TurningDelay = 0.3f;

    protected override void Enabled() => events.ChestEvents.ChestOpenBegan += PlayOpening;

    /// <summary>
    /// Tag and EndsWith tie the waiting sound to this component, so it is not left to run alone.
    /// </summary>
    protected override void Started() =>
        Tween.After(TurningDelay, () => sounds.Play("chest_respawn_rotate")).Tag(this).EndsWith(this);

    protected override void Disabled() => events.ChestEvents.ChestOpenBegan -= PlayOpening;

    private void PlayOpening() => sounds.Play("chest_big_open");
}
