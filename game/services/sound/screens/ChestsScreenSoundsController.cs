/*
 * Turns chest events into sounds while the component is enabled. Disabled must remove the same
 * handlers that Enabled adds, or a sound would play on after switching off, or twice after
 * switching on again.
 */
namespace Kvor.Services;

/// <summary>The room with nine chests.</summary>
public sealed class ChestsScreenSoundsController : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;

    public static IReadOnlyList<string> KeySounds { get; } = ["star_mini_01", "star_mini_02", "star_mini_03"];

    private ChestEvents Events => events.ChestEvents;

    protected override void Enabled()
    {
        Events.ChestOpenBegan += PlayOpening;
        Events.ChestItemClaimed += PlayConfetti;
        Events.NineChestsKeyShowed += PlayKey;
    }

    protected override void Disabled()
    {
        Events.ChestOpenBegan -= PlayOpening;
        Events.ChestItemClaimed -= PlayConfetti;
        Events.NineChestsKeyShowed -= PlayKey;
    }

    private void PlayOpening() => sounds.Play("chest_open");

    private void PlayConfetti(ChestEvents.ChestItemClaimInfo info) => sounds.Play("confetti_drop");

    /// <summary>
    /// Indices outside the list take the nearest end: -1 plays star_mini_01, and 5 plays
    /// star_mini_03.
    /// </summary>
    private void PlayKey(int keyIndex) => sounds.Play(KeySounds[Math.Clamp(keyIndex, 0, KeySounds.Count - 1)]);
}
