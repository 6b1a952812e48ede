namespace Modules.Builder;

/// <summary>A place of the town: what is built there, and what stands there from the moment when it opens.</summary>
public sealed class LocationController : Component
{
    private const string InitialRootEnding = "_initial";

    /// <summary>Things drop in one after another.</summary>
    private const float DropPause = 0.1f;
    private const float DropHeight = 20;

    [field: Authored(Choices = nameof(GetAllLocationIds))] public string LocationId { get; } = "";

    /// <summary>From here the whole place is seen.</summary>
    [field: Authored] public Transform CameraAnchor { get; }

    [Authored] private Transform? decorRoot;

    private readonly List<ItemGroup> itemGroups = [];
    private readonly List<Transform> initialRoots = [];
    private readonly Dictionary<Transform, (Vector3 Position, Vector3 Scale)> savedInitialChildrenLocalParams = [];

    private static IBuilderService Builder => BuilderService.Service!;

    public string[] GetAllLocationIds() => BuilderData.Instance.LocationIds;

    // ---- how it stands

    /// <summary>Shows it shut or open, without a movement.</summary>
    public void InitializeLockedState(bool isLocked)
    {
        GetLockVisual()?.SetLockedImmediately(isLocked);
        foreach (var root in initialRoots)
            root.Owner.IsActive = !isLocked;
    }

    public LocationLockVisual? GetLockVisual() => Get<LocationLockVisual>();

    /// <param name="unlockedVariantProvider">Answers which look of a thing stands; none while it is not built.</param>
    public void ShowUnlockedItemsImmediately(Func<string, string?> unlockedVariantProvider)
    {
        foreach (var group in itemGroups)
            group.ShowBuilt(unlockedVariantProvider(group.ItemId));
    }

    public ItemGroup? FindItemGroup(string itemId) => itemGroups.Find(group => group.ItemId == itemId);

    public IReadOnlyList<string> GetItemGroupIds() => itemGroups.ConvertAll(static group => group.ItemId);

    // ---- how it opens

    /// <summary>All that stands there from the beginning drops in.</summary>
    public Sequence CreateInitialRootsShowSequence()
    {
        Tweens.Kill(initialRoots);
        var sequence = new Sequence().Tag(initialRoots).EndsWith(this);
        foreach (var root in initialRoots)
        {
            root.Owner.IsActive = true;
            int dropped = 0;
            foreach (var child in root.Children)
                if (child.Owner.IsActive && savedInitialChildrenLocalParams.TryGetValue(child, out var saved))
                    Drop(sequence, child, saved.Position, saved.Scale, DropPause * dropped++);
        }
        return sequence;
    }

    protected override void Created()
    {
        GetBelow(itemGroups, evenInactive: true);
        var all = new List<Transform>();
        GetBelow(all, evenInactive: true);
        initialRoots.AddRange(all.Where(static place => place.Name.EndsWith(InitialRootEnding, StringComparison.OrdinalIgnoreCase)));
        foreach (var child in initialRoots.SelectMany(static root => root.Children).Where(static child => child.Owner.IsActive))
            savedInitialChildrenLocalParams[child] = (child.LocalPosition, child.LocalScale);
    }

    protected override void Enabled()
    {
        Builder.Events.LocationVisualUnlockStarted += Open;
        if (decorRoot is null)
            return;
        var decor = new List<DecorObject>();
        decorRoot.GetBelow(decor, evenInactive: true);
        foreach (var one in decor)
            one.Initialize(LocationId);
        if (decor.Count > 0)
            Builder.DecorService.SetObjects(decor);
    }

    protected override void Disabled()
    {
        Builder.Events.LocationVisualUnlockStarted -= Open;
        Tweens.Kill(initialRoots);
        foreach (var (child, saved) in savedInitialChildrenLocalParams)
            (child.LocalPosition, child.LocalScale) = saved;
    }

    private static void Drop(Sequence sequence, Transform child, Vector3 position, Vector3 scale, float at)
    {
        (child.LocalPosition, child.LocalScale) = (position + Vector3.UnitY * DropHeight, scale);
        sequence.At(at, child.LocalMoveYTo(position.Y, 0.3f));
        sequence.At(at + 0.2f, child.PunchScale(new Vector3(0, -0.4f * scale.Y, 0), 0.3f));
    }

    private void Open(string unlockedLocationId)
    {
        if (unlockedLocationId != LocationId)
            return;
        if (initialRoots.Count > 0)
            CreateInitialRootsShowSequence().Then(Finish);
        else if (Builder.Settings.LocationUnlockDelay is > 0 and var delay)
            new Sequence().Wait(delay).Then(Finish).EndsWith(this);
        else
            Finish();
    }

    private void Finish() => Builder.Events.FinishUnlockLocationVisual(LocationId);
}
