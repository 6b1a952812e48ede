using Modules.General;

namespace Modules.Builder;

/// <summary>The strip with all kinds of decorations: first those of which there is something to get. One at a time is tried out.</summary>
public class BuilderDecorations : Component
{
    private const string Placement = "BuilderDecor";

    [Authored] private DecorCell decorCell;
    [Authored] private SceneObject decorRoot;
    [Authored] private CanvasRect contentRoot;

    private readonly List<DecorObject> decorObjects = [];
    private readonly List<DecorCell> decorCells = [];
    private Vector2? beginning;

    /// <summary>Remote tests may do without decorations.</summary>
    public bool IsAbTestEnabled => Offer != RewardedVideoShowingAdsState.None;

    private static RewardedVideoShowingAdsState Offer =>
        Services.AdvertisingManager?.GetPlacementSettings(Placement).showAdsState ?? RewardedVideoShowingAdsState.None;

    private static IBuilderService Builder => BuilderService.Service!;

    public void SetActive(bool isActive) => decorRoot.IsActive = isActive && decorObjects.Count > 0 && IsAbTestEnabled;

    protected override void Enabled()
    {
        UpdateCells(Builder.DecorService.DecorObjects);
        Builder.DecorEvents.DecorScrollRequest += BuilderDecorEvents_DecorScrollRequest;
        Builder.DecorEvents.PreviewOpened += ClosePreviews;
        Builder.Events.TouchEnded += EventsOnTouchEnded;
    }

    protected override void Disabled()
    {
        Builder.DecorEvents.DecorScrollRequest -= BuilderDecorEvents_DecorScrollRequest;
        Builder.DecorEvents.PreviewOpened -= ClosePreviews;
        Builder.Events.TouchEnded -= EventsOnTouchEnded;
    }

    protected virtual void UpdateCells(DecorObject[] objects)
    {
        contentRoot.AnchoredPosition = beginning ??= contentRoot.AnchoredPosition;
        foreach (var old in FindCells())
            old.Owner.DestroyNow();
        decorObjects.Clear();
        foreach (var one in objects.Distinct())
        {
            decorCell.Copy(contentRoot).Initialize(one, Offer);
            decorObjects.Add(one);
        }
        Sorting();
    }

    protected virtual void Sorting()
    {
        decorCells.Clear();
        decorCells.AddRange(FindCells());
        Sort(decorCells, static cell => PlaceOf(cell.Status));
    }

    /// <summary>One move after the other, in the order of the children: a later one may shift what an earlier one has placed.</summary>
    internal static void Sort<T>(IReadOnlyCollection<T> children, Func<T, int> placeOf)
        where T : IPlaced
    {
        var sorted = children.OrderBy(placeOf).ToList();
        foreach (var child in children)
            child.Transform.Index = sorted.IndexOf(child);
    }

    private static int PlaceOf(DecorObjectStatus status) =>
        status switch
        {
            DecorObjectStatus.Incomplete => 0,
            DecorObjectStatus.Complete => 1,
            _ => 2,
        };

    private List<DecorCell> FindCells()
    {
        var found = new List<DecorCell>();
        contentRoot.GetBelow(found, evenInactive: true);
        return found;
    }

    private void BuilderDecorEvents_DecorScrollRequest() => SetActive(true);

    private void EventsOnTouchEnded() => ClosePreviews(except: null);

    private void ClosePreviews(DecorCell? except)
    {
        foreach (var cell in decorCells)
            if (cell.IsPreviewing && cell != except)
                cell.ClosePreview();
    }
}
