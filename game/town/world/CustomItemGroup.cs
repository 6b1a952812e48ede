using Kvor.Services;
using Modules.Builder;

namespace Kvor.Town;

/// <summary>A plot of the town. What is chosen drops out of the sky, lands flat and shows what it can do.</summary>
public sealed class CustomItemGroup : ItemGroup
{
    private const float LandsAfter = 0.4f;
    private const float TrickAfter = 0.5f;

    private static readonly int comes = Animator.Parameter("Comes");

    [Service] private IVibrationService vibration;

    /// <summary>Lets all looks fall.</summary>
    [Authored] private Animator looks;

    /// <summary>Knocks while this is the next to be built.</summary>
    [Authored] private SceneObject? hammer;

    /// <summary>Holds all looks.</summary>
    public Transform Looks => looks.Transform;

    /// <summary>Bare ground until something stands there.</summary>
    public bool IsSmall => hammer is null;

    public bool IsNext
    {
        set => hammer?.IsActive = value;
    }

    protected override void Enabled()
    {
        base.Enabled();
        Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;
    }

    protected override void Disabled()
    {
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
        base.Disabled();
    }

    protected override void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info)
    {
        if (info.itemId != ItemId)
            return;
        IsNext = false;      // the hammer would stick out of its walls
        Grow(ShowOnly(info.variantId), 0.5f, 0.75f, Ease.OutElastic);
    }

    private void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info)
    {
        if (info.itemId != ItemId)
            return;
        vibration.PlayVibration(HapticType.MediumImpact);
        var built = ShowOnly(info.variantId);
        built.Transform.LocalScale = new Vector3(1, 0, 1);
        built.ScaleYTo(1, 0.7f, Ease.OutBounce);
        looks.SetTrigger(comes);
        Tween.After(LandsAfter, () => vibration.PlayVibration(HapticType.MediumImpact)).Unscaled(false).EndsWith(this);
        Tween.After(TrickAfter, () => built.GetBelow<TownToy>()?.Touch()).Unscaled(false).EndsWith(this);
    }
}
