using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>The room with the machine: each strike is one movement, and at its end everybody has seen how far it went.</summary>
public class PowerMeter3DController : Component
{
    private const string ResetAnimatorTrigger = "Reset";

    [Authored] private List<PowerMeterSetup> powerMeterSettings = [];

    /// <summary>One for each strike.</summary>
    [Authored] private List<AnimationSettings> animationSettings = [];

    /// <summary>Pixels of a picture that is shown as large as it is.</summary>
    [Authored] private float textureSize = 256;

    /// <summary>One for each prize.</summary>
    [Authored] private List<float> scaleCoefficient = [];

    private PowerMeterService service = new();
    private PowerMeterInfo? look;
    private ISubscriptionToken? onHitStartToken;

    /// <summary>One for each strike.</summary>
    public IReadOnlyList<Reward> Rewards { get; private set; } = [];

    public virtual void Initialize(IPowerMeterSettings settings, PowerMeterService service, PowerMeterType type)
    {
        this.service = service;
        Rewards = PowerMeterRewards.Draw(settings);
        foreach (var setup in powerMeterSettings)
            setup.setupObject.IsActive = setup.type == type;
        look = powerMeterSettings.Find(setup => setup.type == type)!.powerMeterInfo;
        look.Animator.SetTrigger(ResetAnimatorTrigger);
        foreach (var particles in look.RewardParticles)
            particles.effect?.Clear();
        SetRewards(Rewards);
    }

    protected override void Enabled()
    {
        onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));
        PowerMeterBehaviour.OnAnimationEnded += SlotAnimation_Complete;
    }

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        PowerMeterBehaviour.OnAnimationEnded -= SlotAnimation_Complete;
        Tweens.Kill(this);
    }

    protected virtual void SetRewards(IReadOnlyList<Reward> rewards)
    {
        for (int i = 0; i < rewards.Count; i++)
        {
            var slot = look!.SlotSettings[i];
            bool isMoney = rewards[i].Type == RewardType.Currency;
            slot.spriteRenderer.Sprite = rewards[i].Icon;
            (slot.text.Text, slot.text.Owner.IsActive, slot.textFrame.IsActive) = ($"{rewards[i].Amount}", isMoney, isMoney);
        }
        NormalizeIcons();
    }

    /// <summary>Pictures of any size take the same place.</summary>
    protected virtual void NormalizeIcons()
    {
        for (int i = 0; i < look!.SlotSettings.Count; i++)
            if (look.SlotSettings[i] is { spriteRenderer.Sprite: { } picture } slot)
                slot.imageTransform.LocalScale = new Vector3(textureSize / MathF.Max(picture.Texture.Width, picture.Texture.Height) * scaleCoefficient[i]);
    }

    protected virtual void PowerMeter_OnHitStart(int hit)
    {
        var move = animationSettings[hit - 1];
        At(move.animationDelay, () =>
        {
            look!.Animator.SetTrigger(move.triggerName);
            // It has landed: whatever happens now, the prize is the player's.
            EventDispatcher.Dispatch(new PowerMeterOnHit(hit));
        });
        var particles = look!.RewardParticles[hit - 1];
        At(particles.particleDelay, () => particles.effect?.Play());
    }

    /// <summary>A state is also left when the machine is set up.</summary>
    protected virtual void SlotAnimation_Complete()
    {
        if (service.Hits is > 0 and var hits && hits <= service.MaxHits)
            EventDispatcher.Dispatch(new PowerMeterOnHitFinish(hits));
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);
}
