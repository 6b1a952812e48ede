using Modules.General;

namespace Modules.Builder;

public enum DecorObjectStatus
{
    None = 0,

    /// <summary>There is a piece to get.</summary>
    Incomplete = 1,

    Complete = 2,

    /// <summary>Its place is not open yet.</summary>
    Locked = 3,
}

/// <summary>A kind of decoration in a place of the town. Its pieces come one after another.</summary>
public sealed class DecorObject : Component
{
    /// <summary>Shown in the strip of decorations.</summary>
    [field: Authored] public Sprite Icon { get; }

    private DecorItem[]? decorItems;

    public DecorObjectStatus Status { get; private set; }

    public string LocationId { get; private set; } = "";

    public int ItemCount => DecorItems.Length;

    public int ItemCompletedCount => DecorItems.Count(IsCompleted);

    public BuilderFreeLookTarget? Target => Get<BuilderFreeLookTarget>();

    /// <summary>In the order in which they come.</summary>
    public DecorItem[] DecorItems => decorItems ??= FindItems();

    private static IBuilderService Service => BuilderService.Service!;

    private DecorItem? NextItem => DecorItems.FirstOrDefault(item => !IsCompleted(item));

    public void Initialize(string locationId)
    {
        LocationId = locationId;
        UpdateStatus();
        UpdateDecorItems();
    }

    public void UpdateStatus() =>
        Status = !Service.UnlockService.IsLocationUnlocked(LocationId) ? DecorObjectStatus.Locked
            : IsObjectCompleted() ? DecorObjectStatus.Complete
            : DecorObjectStatus.Incomplete;

    public void UpdateDecorItems()
    {
        foreach (var item in DecorItems)
            item.SetActive(IsCompleted(item));
    }

    public bool IsObjectCompleted() => DecorItems.All(IsCompleted);

    /// <summary>Gives the player the next piece.</summary>
    /// <param name="placement">Of the film that paid it; none where it was free.</param>
    public void OpenItem(string? placement)
    {
        if (NextItem is not { } item)
            return;
        Services.SoundManager?.Play(Service.Settings.DecorUnlockSoundKey);
        Service.DecorService.UnlockItem(LocationId, item);
        UpdateStatus();
        if (BuilderAbTest.IsDecorPreviewAvailable)
        {
            item.OpenVFXPlay();
        }
        else
        {
            Service.DecorEvents.OpenItem(this);
            item.OpenPreview();
        }
        Service.DecorEvents.SucceedRewardedVideo(new(placement, item.GetName));
    }

    public void PreviewItem()
    {
        if (NextItem is not { } item)
            return;
        item.OpenPreview();
        Service.DecorEvents.OpenItem(this);
    }

    public void ClosePreviewItem() => NextItem?.ClosePreview();

    private bool IsCompleted(DecorItem item) => Service.DecorService.IsItemCompleted(LocationId, item);

    private DecorItem[] FindItems()
    {
        var found = new List<DecorItem>();
        Owner.GetBelow(found, evenInactive: true);
        return [.. found];
    }
}
