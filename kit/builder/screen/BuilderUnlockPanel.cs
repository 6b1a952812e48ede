using Modules.General;

namespace Modules.Builder;

/// <summary>The looks from which a new building is chosen. Every look costs the building's price.</summary>
public class BuilderUnlockPanel : Component
{
    public const string RewardedVideoPlacement = "BuilderUnlock";

    private const float FadeSeconds = 0.3f;

    [Authored] private CanvasGroup canvasGroup;
    [Authored] private GridLayout variantCellsRoot;

    /// <summary>Where more than two looks share the width.</summary>
    [Authored] private Vector2 narrowCells;

    [Authored] private Vector2 narrowSpacing;
    [Authored] private BuilderVariantCell hammerVariantCells;
    [Authored] private BuilderVariantCell rewardedVariantCells;

    private readonly List<BuilderVariantCell> variantCells = [];
    private BuilderVariantCell? selectedCell;
    private ItemData item = new();
    private (Vector2 Cells, Vector2 Spacing) wide;
    private float height;

    /// <summary>It is built.</summary>
    public event Action<BuilderUnlockPanel>? Finished;

    private static IBuilderService Builder => BuilderService.Service!;

    private CanvasRect Place => (CanvasRect)canvasGroup.Transform;

    public void Show()
    {
        EndMoves();
        canvasGroup.IsInteractable = true;
        canvasGroup.Owner.IsActive = true;
        canvasGroup.Alpha = 0;
        canvasGroup.FadeTo(1, FadeSeconds, Ease.OutExpo).EndsWith(this);
        PutAt(height - Place.Height);
        Place.SlideYTo(height, FadeSeconds, Ease.OutBack).EndsWith(this);
    }

    public void Hide(bool isAnimated)
    {
        EndMoves();
        canvasGroup.IsInteractable = false;
        if (!isAnimated)
        {
            canvasGroup.Owner.IsActive = false;
            return;
        }
        // It sinks; a town that shines through its looks is hard to look at.
        Place.SlideYTo(height - Place.Height, FadeSeconds, Ease.InCubic).EndsWith(this);
        canvasGroup.FadeTo(0, FadeSeconds, Ease.InExpo).EndsWith(this).OnComplete(() => canvasGroup.Owner.IsActive = false);
    }

    /// <summary>None of the looks is chosen yet.</summary>
    public void SetItemId(string itemId)
    {
        DisposeVariantCells();
        item = BuilderData.Instance.GetItemData(itemId);
        (variantCellsRoot.CellSize, variantCellsRoot.Spacing) = item.Variants.Length > 2 ? (narrowCells, narrowSpacing) : wide;
        foreach (var variant in item.Variants)
        {
            var cell = (variant.UnlockType == ItemUnlockType.Hammers ? hammerVariantCells : rewardedVariantCells).Copy(variantCellsRoot.Transform);
            cell.Initialize(itemId, variant, RewardedVideoPlacement, UnlockSelectedVariant, UnlockForAdsButton_OnRewardedVideoButtonShow);
            cell.SelectClick += SelectCell;
            variantCells.Add(cell);
        }
    }

    protected override void Created()
    {
        wide = (variantCellsRoot.CellSize, variantCellsRoot.Spacing);
        height = Place.AnchoredPosition.Y;
    }

    protected override void Destroyed() => DisposeVariantCells();

    protected virtual void SelectCell(BuilderVariantCell cell)
    {
        if (cell == selectedCell)
            return;
        if (selectedCell.Exists())
            selectedCell.ResetVideo();
        selectedCell = cell;
        foreach (var one in variantCells)
            one.SetSelected(one == cell);
        Builder.Events.PreviewItemVariant(new(item.Id, cell.Variant.VariantId));
        Services.SoundManager?.Play(Builder.Settings.BuildingPreviewSoundKey);
    }

    protected virtual void UnlockSelectedVariant()
    {
        Builder.Settings.SpendMoney(item.Price);
        Builder.UnlockService.UnlockItem(item.Id, selectedCell!.Variant.VariantId);
        Finished.Raise(this);
    }

    protected virtual void DisposeVariantCells()
    {
        foreach (var cell in variantCells)
        {
            cell.SelectClick -= SelectCell;
            cell.Dispose();
            cell.Owner.DestroyNow();
        }
        variantCells.Clear();
    }

    private void EndMoves()
    {
        Tweens.Kill(canvasGroup);
        Tweens.Kill(Place);
    }

    private void PutAt(float y) => Place.AnchoredPosition = Place.AnchoredPosition with { Y = y };

    private void UnlockForAdsButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        string rewardName = RewardedVideoRewards.GetWithBuilderItemVariant(item.Id, selectedCell!.Variant.VariantId);
        Builder.Events.UnlockItemForRewardedVideo(new(RewardedVideoPlacement, rewardName));
        UnlockSelectedVariant();
    }
}
