namespace Kvor.Services;

/// <summary>The one chest between two levels.</summary>
public sealed class SingleChestSoundController : Component
{
    [Service] private ISoundsService sounds;

    private const float TurningDelay = 0.3f;

    private static ChestEvents Events => ServicesHub.Instance.GameEventService.ChestEvents;

    protected override void Enabled() => Events.ChestOpenBegan += PlayOpening;

    protected override void Started() =>
        Tween.After(TurningDelay, static () => ServicesHub.Instance.Sounds.Play("chest_respawn_rotate")).Tag(this).EndsWith(this);

    protected override void Disabled() => Events.ChestOpenBegan -= PlayOpening;

    private void PlayOpening() => sounds.Play("chest_big_open");
}
