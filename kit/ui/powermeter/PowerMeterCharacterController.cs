using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>Moves whoever strikes, with what glitters and bursts about him.</summary>
public class PowerMeterCharacterController : Component
{
    private static readonly int hitLight = Animator.Parameter("HitLight");
    private static readonly int hitMedium = Animator.Parameter("HitMedium");
    private static readonly int hitHeavy = Animator.Parameter("HitHeavy");

    [Authored] private PowerMeterCharacterEffects effects;

    private SceneObject? hitEffectTemplate;
    private SceneObject? hitEffect;
    private ISubscriptionToken? onHitStartToken;
    private ISubscriptionToken? onHitToken;

    /// <summary>Of the one who stands there now.</summary>
    public Animator? Animator { get; set; }

    protected override void Enabled()
    {
        effects.StopAll();
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        onHitToken = EventDispatcher.Subscribe<PowerMeterOnHit>(_ => Discharge());
    }

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        EventDispatcher.Unsubscribe(onHitToken);
        effects.StopAll();
    }

    /// <summary>He winds up.</summary>
    protected virtual void PowerMeter_OnHitStart(int hits)
    {
        SetHitEffect(hits);
        Charging();
        switch (hits)
        {
            case 1:
                PlayHit();
                break;
            case 2:
                PlaySuperHit();
                break;
            case 3:
                PlayMegaHit();
                break;
        }
    }

    protected virtual void Charging() => effects.Charging.Play();

    protected virtual void PlayHit() => Animator?.SetTrigger(hitLight);

    protected virtual void PlaySuperHit()
    {
        Animator?.SetTrigger(hitMedium);
        effects.GodRays.Play();
    }

    protected virtual void PlayMegaHit() => Animator?.SetTrigger(hitHeavy);

    /// <summary>The blow has landed.</summary>
    protected virtual void Discharge() => PlayHitEffect();

    protected virtual void SetHitEffect(int hits)
    {
        hitEffectTemplate = effects.States[hits - 1].hitEffectTemplate;
        hitEffect.OrNone()?.Destroy();
    }

    protected virtual void PlayHitEffect()
    {
        if (hitEffectTemplate is null)
            return;
        hitEffect = hitEffectTemplate.Copy(effects.HitEffectRoot);
        hitEffect.SetLayerBelow(Owner.Layer);
        GetAbove<UiScreen>()?.LiftNewParts();
    }
}

public class PowerMeterCharacterEffects : Component
{
    /// <summary>Strength gathers.</summary>
    [field: Authored] public ParticleEffect Charging { get; }

    [field: Authored] public Transform HitEffectRoot { get; }
    [field: Authored] public ParticleEffect GodRays { get; }

    /// <summary>One for each strike.</summary>
    [field: Authored] public PowerMeterCharacterEffectState[] States { get; } = [];

    public virtual void StopAll()
    {
        foreach (var effect in (ParticleEffect[])[Charging, GodRays])
        {
            effect.Stop();
            effect.Clear();
        }
    }
}

/// <param name="hitEffectTemplate">Bursts where the strike lands.</param>
public sealed record PowerMeterCharacterEffectState(SceneObject hitEffectTemplate);
