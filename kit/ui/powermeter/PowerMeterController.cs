using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>The machine: a strike makes the water rise by one step, lamps light up beside it, and the prize at that height is reached.</summary>
public class PowerMeterController : Component
{
    private const float FillSeconds = 0.5f;

    /// <summary>Until the last star of an effect is gone.</summary>
    private const float EffectSeconds = 4;

    [Authored] private Animator animator;

    /// <summary>Its second k is the machine after k strikes.</summary>
    [Authored] private ClipPlayer fillProgress;
    [Authored] private PowerMeterAnimations animations;

    private readonly List<SceneObject> lamps = [];
    private PowerMeterService service = new();
    private ISubscriptionToken? onHitStartToken;

    [field: Authored] public List<PowerMeterRewardSlot> Slots { get; } = [];

    /// <summary>One for each strike.</summary>
    public IReadOnlyList<Reward> Rewards { get; private set; } = [];

    private PowerMeterEffects Effects => Get<PowerMeterEffects>()!;

    public virtual void Initialize(IPowerMeterSettings settings, PowerMeterService service)
    {
        this.service = service;
        Rewards = PowerMeterRewards.Draw(settings);
        foreach (var (slot, reward) in Slots.Zip(Rewards))
            slot.Initialize(reward);
        PutOutLamps();
        animator.Rebind();
        fillProgress.PoseAt(0);
        Effects.StopAll();
        Effects.IdleFrame.Play();
        Effects.IdleSign.Play();
    }

    protected override void Enabled() => onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(hit => PowerMeter_OnHitStart(hit.hitCount));

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        Tweens.Kill(this);
        Effects.StopAll();
    }

    /// <summary>One of the machine's states, by its trigger.</summary>
    protected virtual void PlayAnimation(string name) => animator.SetTrigger(name);

    protected virtual void PowerMeter_OnHitStart(int hit)
    {
        Effects.IdleFrame.Stop();
        var state = animations.States[hit - 1];
        At(state.delay, () =>
        {
            PlayAnimation(state.hit);
            state.sound?.Play();
            EventDispatcher.Dispatch(new PowerMeterOnHit(hit));
        });
    }

    /// <summary>Called by the clip of the strike, at the moment when it lands.</summary>
    protected virtual void PowerMeterAnimation_Event() => OnButtonHit(service.Hits);

    protected virtual void OnButtonHit(int hits)
    {
        OnProgressStartFill(hits);
        Tween.Value(hits - 1f, hits, FillSeconds, fillProgress.PoseAt, Ease.Linear).Unscaled().For(this).EndsWith(this).OnComplete(OnProgressFillEnd);
    }

    /// <summary>The lamps beside the water go on with it, and stay on.</summary>
    protected virtual void OnProgressStartFill(int hits)
    {
        foreach (var group in animations.States[hits - 1].lamps)
            At(group.enableDelay, () => lamps.AddRange(group.lightBones.Select(light => Put(animations.LampLightEffectTemplate, light))));
    }

    protected virtual void OnProgressFillEnd()
    {
        var state = animations.States[service.Hits - 1];
        PlayAnimation(state.slot);
        if (state.rewardReachEffect is not null)
            Burst(state.rewardReachEffect, Transform).Transform.Position = animations.FindRewardElementWorldPosition(service.Hits - 1, Transform);
        if (service.CanHit)
            return;
        Effects.IdleSign.Stop();
        Effects.WiresSign.Play();
        foreach (var lamp in lamps)
            Burst(animations.LampExplodeEffectTemplate, lamp.Transform.Parent!);
        PutOutLamps();
    }

    /// <summary>Called by the clip of the prize.</summary>
    protected virtual void SlotAnimation_Complete() => EventDispatcher.Dispatch(new PowerMeterOnHitFinish(service.Hits));

    private SceneObject Put(SceneObject effect, Transform place)
    {
        var copy = effect.Copy(place);
        copy.SetLayerBelow(Owner.Layer);
        GetAbove<UiScreen>()?.LiftNewParts();
        return copy;
    }

    private SceneObject Burst(SceneObject effect, Transform place)
    {
        var burst = Put(effect, place);
        burst.Destroy(EffectSeconds);
        return burst;
    }

    private void PutOutLamps()
    {
        lamps.ForEach(static lamp => lamp.Destroy());
        lamps.Clear();
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);
}
