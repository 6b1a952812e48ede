namespace Modules.UiKit;

/// <summary>One look of the room: who moves it, where the prizes hang, and what bursts.</summary>
public sealed class PowerMeterInfo : Component
{
    [field: Authored] public Animator Animator { get; }

    /// <summary>One for each strike. The same holds for the effects.</summary>
    [field: Authored] public List<PowerMeterSlotSettings> SlotSettings { get; } = [];

    [field: Authored] public List<ParticlesSettings> RewardParticles { get; } = [];
}

/// <param name="setupObject">Stands in the room only with its look.</param>
public sealed record PowerMeterSetup(PowerMeterType type, PowerMeterInfo powerMeterInfo, SceneObject setupObject);

/// <summary>Where a prize is shown.</summary>
/// <param name="textFrame">For amounts of money.</param>
/// <param name="imageTransform">Scaled until the picture has its size.</param>
public sealed record PowerMeterSlotSettings(SpriteRenderer spriteRenderer, Label text, SceneObject textFrame, Transform imageTransform);

/// <summary>What moves with a strike.</summary>
public sealed record AnimationSettings(string triggerName, float animationDelay);

/// <summary>Stands on the states that are a strike: when one is left, the strike is over.</summary>
public sealed class PowerMeterBehaviour : StateBehaviour
{
    static PowerMeterBehaviour() => Runtime.AlsoReset(static () => OnAnimationEnded = null);

    public static event Action? OnAnimationEnded;

    protected override void Left(Animator animator) => OnAnimationEnded.Raise();
}
