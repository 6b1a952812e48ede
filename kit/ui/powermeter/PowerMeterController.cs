using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>The machine: a strike makes the water rise by one step, lamps light up beside it, and the prize at that height is reached.</summary>
public sealed class PowerMeterController : Component
{
    private const float FillSeconds = 0.5f;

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

    private PowerMeterAnimationState State => animations.States[service.Hits - 1];

    public void Initialize(IPowerMeterSettings settings, PowerMeterService service)
    {
        this.service = service;
        Rewards = PowerMeterRewards.Draw(settings);
        for (int i = 0; i < Slots.Count; i++)
            Slots[i].Initialize(Rewards[i]);
        PutOutLamps();
        animator.Rebind();
        fillProgress.PoseAt(0);
        Effects.StopAll();
        Effects.IdleFrame.Play();
        Effects.IdleSign.Play();
    }

    protected override void Enabled() => onHitStartToken = EventDispatcher.Subscribe<PowerMeterOnHitStart>(_ => Strike());

    protected override void Disabled()
    {
        EventDispatcher.Unsubscribe(onHitStartToken);
        Tweens.Kill(this);
        Effects.StopAll();
    }

    private void Strike()
    {
        Effects.IdleFrame.Stop();
        At(State.delay, () =>
        {
            animator.SetTrigger(State.hit);
            State.sound?.Play();
            EventDispatcher.Dispatch(new PowerMeterOnHit(service.Hits));
        });
    }

    /// <summary>Called by the clip of the strike.</summary>
    private void OnButtonHit()
    {
        foreach (var group in State.lamps)
            At(group.enableDelay, () => lamps.AddRange(group.lights.Select(light => Put(animations.LampLightEffectTemplate, light))));
        Tween.Value(service.Hits - 1f, service.Hits, FillSeconds, fillProgress.PoseAt, Ease.Linear).Unscaled().For(this).EndsWith(this).OnComplete(OnProgressFillEnd);
    }

    private void OnProgressFillEnd()
    {
        animator.SetTrigger(State.slot);
        if (service.CanHit)
            return;
        Effects.IdleSign.Stop();
        Effects.WiresSign.Play();
        foreach (var lamp in lamps)
            Put(animations.LampExplodeEffectTemplate, lamp.Transform.Parent!);
        PutOutLamps();
    }

    /// <summary>Called by the clip of the prize.</summary>
    private void SlotAnimation_Complete() => EventDispatcher.Dispatch(new PowerMeterOnHitFinish(service.Hits));

    private SceneObject Put(SceneObject effect, Transform place)
    {
        var copy = effect.Copy(place);
        copy.SetLayerBelow(Owner.Layer);
        GetAbove<UiScreen>()?.LiftNewParts();
        return copy;
    }

    private void PutOutLamps()
    {
        lamps.ForEach(static lamp => lamp.Destroy());
        lamps.Clear();
    }

    private void At(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);
}
