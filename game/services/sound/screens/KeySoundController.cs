namespace Kvor.Services;

/// <summary>The key that lies in a level.</summary>
public sealed class KeySoundController : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;

    private KeyEvents Events => events.KeyEvents;

    protected override void Enabled()
    {
        Events.KeyCollected += PlayCollected;
        Events.KeyFlying += PlayFlying;
        Events.KeyBoxDestroyed += PlayBox;
    }

    protected override void Disabled()
    {
        Events.KeyCollected -= PlayCollected;
        Events.KeyFlying -= PlayFlying;
        Events.KeyBoxDestroyed -= PlayBox;
    }

    private void PlayCollected() => sounds.Play("key_get");

    /// <summary>The catalogue writes this key's first letter as the Cyrillic one.</summary>
    private void PlayFlying() => sounds.Play("сoins_&_key_flying_add_collect");

    private void PlayBox() => sounds.Play("key_target_break_final");
}
