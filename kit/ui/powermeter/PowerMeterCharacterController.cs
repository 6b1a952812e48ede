using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>Moves whoever strikes, with what glitters and bursts about him.</summary>
public sealed class PowerMeterCharacterController : Component
{
    private static readonly int[] triggers = [Animator.Parameter("HitLight"), Animator.Parameter("HitMedium"), Animator.Parameter("HitHeavy")];

    [Authored] private PowerMeterCharacterEffects effects;

    private SceneObject? hitEffect;
    private ISubscriptionToken? onHitStartToken;
    private ISubscriptionToken? onHitToken;

    /// <summary>Of the one who stands there now.</summary>
    public Animator? Animator { get; set; }

    protected override void Enabled()
    {
        effects.StopAll();
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        onHitToken = EventDispatcher.Subscribe<PowerMeterOnHit>(hit => Discharge(hit.hitCount));
    }

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        EventDispatcher.Unsubscribe(onHitToken);
        effects.StopAll();
    }

    private void PowerMeter_OnHitStart(int hits)
    {
        Animator?.SetTrigger(triggers[hits - 1]);
        effects.Charging.Play();
        if (hits == 2)
            effects.GodRays.Play();
    }

    /// <summary>The blow bursts where it lands.</summary>
    private void Discharge(int hits)
    {
        hitEffect.OrNone()?.Destroy();
        hitEffect = effects.HitEffects[hits - 1].Copy(effects.HitEffectRoot);
        hitEffect.SetLayerBelow(Owner.Layer);
        GetAbove<UiScreen>()?.LiftNewParts();
    }
}

public sealed class PowerMeterCharacterEffects : Component
{
    /// <summary>Strength gathers.</summary>
    [field: Authored] public ParticleEffect Charging { get; }

    [field: Authored] public Transform HitEffectRoot { get; }
    [field: Authored] public ParticleEffect GodRays { get; }

    /// <summary>One for each strike.</summary>
    [field: Authored] public SceneObject[] HitEffects { get; } = [];

    public void StopAll()
    {
        foreach (var effect in (ParticleEffect[])[Charging, GodRays])
        {
            effect.Stop();
            effect.Clear();
        }
    }
}
