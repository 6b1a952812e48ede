using Kvor.Services;
using Modules.Corvex.Ioc;
using Modules.General;

/// <summary>Whoever had their personal data deleted has no saved game any more: the game stands still and is silent until it ends.</summary>
public sealed class GameStopperOnPersonalDataDeleting : Component
{
    [Service] private ITimeService time;
    [Service] private ISoundsService sounds;

    private ISubscriptionToken? eventSubscriptionToken;

    protected override void Enabled() => eventSubscriptionToken = EventDispatcher.Subscribe<PrivacyPersonalDataDeletingDetected>(_ => Stop());

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(eventSubscriptionToken);
        eventSubscriptionToken = null;
    }

    private void Stop()
    {
        time.TimeScale = 0;
        sounds.MuteAll(nameof(GameStopperOnPersonalDataDeleting));
    }
}
