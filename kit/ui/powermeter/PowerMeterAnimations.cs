namespace Modules.UiKit;

/// <summary>How the machine answers, strike by strike.</summary>
public class PowerMeterAnimations
{
    [field: Authored] public List<PowerMeterAnimationState> States { get; } = [];
    [field: Authored] public SceneObject LampLightEffectTemplate { get; }

    /// <summary>Takes the place of each burning lamp after the last strike.</summary>
    [field: Authored] public SceneObject LampExplodeEffectTemplate { get; }

    /// <summary>Where the prize of a strike is reached; the first strike is 0.</summary>
    public virtual Vector3 FindRewardElementWorldPosition(int index, Transform machine) => (States[index].rewardBone ?? machine).Position;
}

/// <param name="hit">Triggers the strike. Its clip calls "PowerMeterAnimation_Event".</param>
/// <param name="slot">Triggers what the prize does when it is reached. Its clip calls "SlotAnimation_Complete".</param>
/// <param name="rewardBone">Where the prize hangs.</param>
/// <param name="delay">Seconds from the press until the strike lands.</param>
/// <param name="rewardReachEffect">Bursts on the prize.</param>
public sealed record PowerMeterAnimationState(
    string hit,
    string slot,
    Transform? rewardBone,
    float delay,
    SoundSettings? sound,
    PowerMeterLampsAnimationState[] lamps,
    SceneObject? rewardReachEffect
);

/// <param name="lightBones">They burn from then on.</param>
/// <param name="enableDelay">Seconds after the water has begun to rise.</param>
public sealed record PowerMeterLampsAnimationState(Transform[] lightBones, float enableDelay);

/// <summary>What glitters at the machine while nobody strikes, and at the end.</summary>
public class PowerMeterEffects : Component
{
    [field: Authored] public ParticleEffect IdleFrame { get; }
    [field: Authored] public ParticleEffect IdleSign { get; }
    [field: Authored] public ParticleEffect WiresSign { get; }

    public virtual void StopAll()
    {
        foreach (var effect in (ParticleEffect[])[IdleFrame, IdleSign, WiresSign])
        {
            effect.Stop();
            effect.Clear();
        }
    }
}

/// <summary>A prize at the machine.</summary>
public class PowerMeterRewardSlot : Component
{
    [Authored] private Image image;
    [Authored] private Label rewardText;

    public virtual void Initialize(Reward reward)
    {
        image.Sprite = reward.Icon;
        rewardText.Text = $"{reward.Amount}";
        SetAttachmentEnabled(reward.Type == RewardType.Currency);
    }

    /// <summary>Amounts hang below the picture; things have none.</summary>
    protected virtual void SetAttachmentEnabled(bool isEnabled) => rewardText.Owner.IsActive = isEnabled;
}
