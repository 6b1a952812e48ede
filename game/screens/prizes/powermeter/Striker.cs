using Modules.Corvex.Ioc;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Whoever plays stands at the machine himself, and puts on what he has won.</summary>
public sealed class Striker : Component
{
    private ISubscriptionToken? onHitFinishToken;

    protected override void Enabled()
    {
        onHitFinishToken = EventDispatcher.Subscribe<PowerMeterOnHitFinish>(_ => Dress());
        Dress();
    }

    protected override void Disabled() => EventDispatcher.Unsubscribe(onHitFinishToken);

    private void Dress()
    {
        var character = Get<MetaCharactersController>()!;
        character.SpawnCharacter();
        Get<PowerMeterCharacterController>()!.Animator = character.CurrentAnimator;
    }
}
