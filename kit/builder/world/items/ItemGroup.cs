using Modules.General;

namespace Modules.Builder;

/// <summary>A plot: all looks of what can be built on it, of which one is seen at most, and what stands there until then.</summary>
public class ItemGroup : Component
{
    [field: Authored(Choices = nameof(GetAllItemIds))] public string ItemId { get; } = "";

    /// <summary>From here it is looked at.</summary>
    [field: Authored] public Transform CameraAnchor { get; }

    [Authored] private ItemGroupVariant[] variants = [];

    /// <summary>Seen only together with a look.</summary>
    [Authored] private SceneObject[] availableWhenVisibleRoots = [];

    [Authored] private ItemGroupZeroBuilding? zeroBuilding;

    /// <summary>The look that is seen, if any.</summary>
    public SceneObject? Shown => Array.Find(variants, static variant => variant.VariantObject.IsActive)?.VariantObject;

    public IEnumerable<string> VariantIds => variants.Select(static variant => variant.VariantId);

    protected static BuilderEvents Events => BuilderService.Service!.Events;

    protected IReadOnlyList<ItemGroupVariant> Variants => variants;

    /// <summary>All that can be built anywhere.</summary>
    public virtual string[] GetAllItemIds() => BuilderData.Instance.GetAllItemIds();

    public int GetCount() => variants.Length;

    /// <summary>How this look is paid.</summary>
    public ItemUnlockType GetUnlockType(int index) =>
        Array.Find(BuilderData.Instance.GetItemData(ItemId).Variants, look => look.VariantId == variants[index].VariantId)?.UnlockType ?? ItemUnlockType.None;

    /// <summary>This look stands there or, without one, the empty plot. What was only tried out goes.</summary>
    public void ShowBuilt(string? variantId)
    {
        if (Array.Exists(variants, variant => variant.VariantId == variantId && variant.VariantObject.IsActive))
            return;
        HideLooks();
        SetAvailableWhenVisibleRootsActive(false);
        TryShowVariantImmediately(variantId ?? "");
    }

    /// <summary>How it stands when the player comes back.</summary>
    public void TryShowVariantImmediately(string variantId)
    {
        if (Array.Find(variants, variant => variant.VariantId == variantId) is not { } found)
        {
            zeroBuilding?.SetState(ItemGroupZeroBuilding.State.Visible, null);
            return;
        }
        found.VariantObject.IsActive = true;
        SetAvailableWhenVisibleRootsActive(true);
        zeroBuilding?.SetState(ItemGroupZeroBuilding.State.Invisible, null);
    }

    /// <summary>Clears the plot, and calls back when it is empty.</summary>
    public void PlayZeroBuildingDestroying(Action? onFinish)
    {
        if (zeroBuilding is null)
            onFinish?.Invoke();
        else
            zeroBuilding.PlayDestroying(onFinish);
    }

    protected virtual void SetAvailableWhenVisibleRootsActive(bool isActive)
    {
        foreach (var root in availableWhenVisibleRoots)
            root.IsActive = isActive;
    }

    protected override void Created() => ShowBuilt(null);

    protected override void Enabled() => Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;

    protected override void Disabled() => Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;

    protected override void Destroyed() => Tweens.Kill(variants);

    protected virtual void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info)
    {
        if (info.itemId == ItemId)
            Grow(ShowOnly(info.variantId), 0, 0.5f, Ease.OutBounce);
    }

    /// <summary>This look and no other, in its full size.</summary>
    protected SceneObject ShowOnly(string variantId)
    {
        SetAvailableWhenVisibleRootsActive(true);
        HideLooks();
        var shown = variants.Single(variant => variant.VariantId == variantId).VariantObject;
        shown.IsActive = true;
        return shown;
    }

    /// <summary>Out of the ground, or from some height on.</summary>
    protected void Grow(SceneObject look, float from, float seconds, Ease easing)
    {
        look.Transform.LocalScale = new Vector3(1, from, 1);
        look.ScaleTo(1, seconds, easing).Tag(variants);
    }

    private void HideLooks()
    {
        Tweens.Kill(variants);
        foreach (var variant in variants)
            (variant.VariantObject.Transform.LocalScale, variant.VariantObject.IsActive) = (Vector3.One, false);
    }
}
