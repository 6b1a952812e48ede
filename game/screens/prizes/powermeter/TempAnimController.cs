using Modules.Corvex.Ioc;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Lets anything at the strength tester answer a strike.</summary>
public class TempAnimController : Component
{
    private static readonly int[] triggers = [Animator.Parameter("HitWeak"), Animator.Parameter("HitNormal"), Animator.Parameter("HitHard")];

    [Authored] private Animator animator;

    private ISubscriptionToken? onHitStartToken;

    protected override void Enabled() => onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));

    protected override void Disabled() => EventDispatcher.Unsubscribe(onHitStartToken);

    /// <param name="hit">The first is 1.</param>
    protected virtual void PowerMeter_OnHitStart(int hit)
    {
        if (hit > 0 && hit <= triggers.Length)
            animator.SetTrigger(triggers[hit - 1]);
    }
}
