namespace Modules.Builder;

/// <summary>Where on a plot effects stand, and which.</summary>
public sealed class ItemGroupVfxAnchor
{
    [field: Authored] public Transform Anchor { get; }

    [field: Authored(Choices = nameof(AllFxList))] public string Shape { get; } = "";

    public string[] AllFxList() => BuilderVfxData.Instance.VfxKeys;
}

/// <summary>Marks a plot while the player chooses what to build, and celebrates it. Stands beside the <see cref="ItemGroup"/>.</summary>
public class ItemGroupVfx : Component
{
    private const float SwitchSeconds = 4;
    private const float GetSeconds = 2;

    [Authored] private ItemGroupVfxAnchor[] anchors = [];

    private readonly List<SceneObject> previewVfxs = [];
    private ItemGroup itemGroup = null!;

    private static BuilderEvents Events => BuilderService.Service!.Events;

    protected override void Created() =>
        itemGroup = Get<ItemGroup>() ?? throw new InvalidOperationException($"{this} marks no plot: it belongs beside an {nameof(ItemGroup)}.");

    protected override void Enabled()
    {
        Events.ItemPreviewStarted += BuilderEvents_OnItemPreviewStarted;
        Events.ItemVariantPreviewed += BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked += BuilderEvents_OnItemUnlocked;
    }

    protected override void Disabled()
    {
        Events.ItemPreviewStarted -= BuilderEvents_OnItemPreviewStarted;
        Events.ItemVariantPreviewed -= BuilderEvents_OnItemVariantPreviewed;
        Events.ItemUnlocked -= BuilderEvents_OnItemUnlocked;
        DisposePreviewVfxs();
    }

    protected virtual void DisposePreviewVfxs()
    {
        foreach (var vfx in previewVfxs)
            vfx.Destroy();
        previewVfxs.Clear();
    }

    protected virtual void BuilderEvents_OnItemPreviewStarted(string itemId)
    {
        DisposePreviewVfxs();
        if (itemId != itemGroup.ItemId)
            return;
        foreach (var anchor in anchors)
            if (BuilderVfxData.Instance.GetInstantiated(anchor, ItemGroupVfxType.Spot) is { } spot)
                previewVfxs.Add(spot);
    }

    protected virtual void BuilderEvents_OnItemVariantPreviewed(BuilderEvents.ItemVariantPreviewInfo info)
    {
        if (info.itemId == itemGroup.ItemId)
            Burst(ItemGroupVfxType.Switch, SwitchSeconds);
    }

    protected virtual void BuilderEvents_OnItemUnlocked(BuilderEvents.ItemUnlockInfo info)
    {
        if (info.itemId != itemGroup.ItemId)
            return;
        Burst(ItemGroupVfxType.Get, GetSeconds);
        DisposePreviewVfxs();
    }

    private void Burst(ItemGroupVfxType type, float seconds)
    {
        foreach (var anchor in anchors)
            BuilderVfxData.Instance.GetInstantiated(anchor, type)?.Destroy(seconds);
    }
}
