using Kvor.Services;
using Quellan.Game;

namespace Quellan.Level;

/// <summary>Something that lies in a segment for whoever passes by. It stands in a holder of its own, about which it sways.</summary>
public abstract partial class LevelCollectible : Component
{
    [Service] private IVibrationService vibration;
    [Service] private ILevelService levels;

    [Authored] private ParticleEffect? vfxTemplate;
    [Authored] private ParticleEffect? revealVfxTemplate;
    [Authored] private float scaleOnShow = 1.3f;
    [Authored] private bool hidden;

    private ParticleEffect? vfx;
    private ParticleEffect? revealVfx;
    private Vector3 originalPosition;
    private Vector3 originalScale;
    private bool isCollected = true;

    /// <summary>Any item was picked up.</summary>
    public static event Action<LevelCollectible>? OnCollect;

    static LevelCollectible() => Runtime.AlsoReset(static () => OnCollect = null);

    public enum CollectibleType
    {
        None = 0,
        Coin = 1,
        Key = 2,
    }

    public abstract CollectibleType ItemType { get; }

    /// <summary>It is not seen before somebody reveals it.</summary>
    public bool Hidden
    {
        get => hidden;
        set
        {
            hidden = value;
            if (hidden)
                return;
            ResetState(0);
            revealVfx?.Play();
        }
    }

    protected bool IsCollected => isCollected;

    protected IInGameScreen? GameScreen => levels.InGameScreen;

    /// <summary>Where it flies to, if anybody counts.</summary>
    protected abstract IFlyCounter? Counter { get; }

    protected override void Created()
    {
        (originalPosition, originalScale) = (Transform.Position, Transform.LocalScale);
        vfx = AddEffect(vfxTemplate, 0.6f);
        revealVfx = AddEffect(revealVfxTemplate, 0.85f);
        ResetState(1);
        Owner.IsActive = !hidden;
    }

    protected override void Started() => UpdateTheme();

    protected override void Disabled() => Tweens.Kill(this);

    public void UpdateTheme()
    {
        if (levels.ActiveLevel is not { } level)
            return;
        var themed = new List<ThemeInfluencedObject>();
        GetBelow(themed);
        foreach (var one in themed)
            one.UpdateTheme(level.GetCurrentLevelThemeType());
    }

    /// <summary>Back to its place.</summary>
    /// <param name="delay">Seconds before it can be picked up.</param>
    public virtual void ResetState(float delay)
    {
        Tweens.Kill(Transform);
        Tweens.Kill(this);
        Owner.IsActive = true;
        (Transform.Position, Transform.LocalScale, isCollected) = (originalPosition, originalScale, true);
        FindShadow();
        if (GetBelow<FlatCollider>() is { } shape)
            shape.IsEnabled = true;
        this.StopRoutines();
        this.Run(WakeUp(delay));
        StartIdleAnimation();
    }

    protected virtual void StartIdleAnimation()
    {
        this.LocalMoveYTo(0.15f, 2, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack).EndsWith(this);
        Transform.LocalAngles = new Vector3(0, -20, 0);
        this.TurnInWorldBy(new Vector3(0, 20, 0), 1.2f, Ease.InOutSine).Loops(kind: LoopKind.ThereAndBack).EndsWith(this);
    }

    private ParticleEffect? AddEffect(ParticleEffect? template, float size)
    {
        if (template is null)
            return null;
        var effect = template.Copy(Transform);
        effect.Transform.LocalScale = new Vector3(size);
        effect.Stop();
        return effect;
    }

    private IEnumerator<Wait> WakeUp(float delay)
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(delay);
        isCollected = false;
    }
}
