using Modules.General;

namespace Modules.UiKit;

/// <summary>The shelf with everything that can be worn: a tab for each list of the rewards pool that may be seen.</summary>
public partial class GalleryScreenBase : UiScreen
{
    private const string Placement = "GalleryReward";

    [Authored] private Button closeButton;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private Label titleText;
    [Authored] private string title = "";

    /// <summary>A cell comes so much later than the one before.</summary>
    [Authored] private float delayBetweenItems = 0.2f;
    [Authored] private float itemScaleAnimationTime = 0.3f;

    /// <summary>For places that stay empty.</summary>
    [Authored] private Sprite? temporalItemSprite;

    [Authored] private Toggle[] tabsToggles = [];
    [Authored] private Image[] tabsInactiveIcons = [];
    [Authored] private Image[] tabsActiveIcons = [];

    /// <summary>What shows that a tab is the chosen one.</summary>
    [Authored] private SceneObject[] tabsMarks = [];
    [Authored] private SceneObject[] tabsNewIndicators = [];

    /// <summary>One for each tab, or the last for all.</summary>
    [Authored] private GalleryItem[] galleryItems = [];

    [Authored] private SceneObject buttonsContainer;
    [Authored] private RewardedVideoAdvertisingButton rewardedVideoAdvertisingButton;
    [Authored] private Label rewardedVideoPrice;
    [Authored] private Button randomRewardButton;
    [Authored] private Label randomRewardPrice;
    [Authored] private SceneObject randomRewardButtonInactiveIndicator;

    [Authored] private int gridColumnsCount = 3;
    [Authored] private GalleryScrollDirection gridScrollDirection = GalleryScrollDirection.Vertical;
    [Authored] private ScrollView verticalScroll;
    [Authored] private HorizontalScroll horizontalScroll;
    [Authored] private GridLayout gridLayoutGroup;

    /// <summary>Distance of the cells, and their size.</summary>
    [Authored] private Rect cellSize3Columns;
    [Authored] private Rect cellSize4Columns;

    private IGallerySettings settings = new GallerySettings();
    private SeenItems seen = null!;
    private List<GalleryTabData> galleryData = [];

    protected override Button? BackButton => closeButton;

    protected IRewardsPool RewardsPool => Services.GetRequiredService<IRewardsPool>();

    protected IGallerySettings Settings => settings;

    protected Button RandomRewardButton => randomRewardButton;

    /// <summary>The tabs in use.</summary>
    protected ReadOnlySpan<Toggle> Tabs => tabsToggles.AsSpan(0, galleryData.Count);

    private bool IsPaged => gridScrollDirection == GalleryScrollDirection.Horizontal;

    private int PageSize => gridColumnsCount * gridColumnsCount;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = (IGallerySettings)settings!;
        seen = new SeenItems(RewardsPool);
        titleText.Text = string.IsNullOrEmpty(this.settings.Title) ? title : this.settings.Title;
        galleryData = GalleryTabs.Read(RewardsPool);
        this.settings.OnDataPrepared?.Invoke(galleryData);
        galleryData = [.. galleryData.OrderBy(static tab => tab.order)];
        SetLayout();
        ShowTabs();
        Fill();
        SetActiveTab(this.settings.SelectedTab);
        rewardedVideoAdvertisingButton.OnRewardedVideoShown -= OnRewardedVideoButtonShow;
        rewardedVideoAdvertisingButton.OnRewardedVideoShown += OnRewardedVideoButtonShow;
        rewardedVideoAdvertisingButton.Initialize(Placement);
        rewardedVideoPrice.Text = $"+{this.settings.Reward}";
        moneyWidget.Initialize(this.settings.GetCurrency());
    }

    public virtual void SetActiveTab(int index)
    {
        tabsToggles[index].IsOn = true;
        tabsToggles[index].Group?.Choose(tabsToggles[index]);
        OnTabChanged(index, forceRefresh: true);
    }

    protected virtual void Fill()
    {
        foreach (var tab in galleryData)
            GalleryTabs.Fill(tab, IsPaged ? PageSize : gridColumnsCount);
    }

    protected override void OnShow()
    {
        base.OnShow();
        closeButton.Clicked += OnCloseButtonClick;
        Services.GetService<IUiAdsController>()?.TryShowGalleryScreenShowInterstitial(GalleryOpenAd_OnShow);
    }

    protected override void OnHide()
    {
        base.OnHide();
        closeButton.Clicked -= OnCloseButtonClick;
        Services.GetService<IUiAdsController>()?.TryShowGalleryScreenHideInterstitial(GalleryHideAd_OnShow);
    }

    protected virtual void GalleryOpenAd_OnShow(AdActionResultType type) { }

    protected virtual void GalleryHideAd_OnShow(AdActionResultType type) { }

    protected virtual void OnCloseButtonClick() => UiManager?.Hide(ItemType!, null, null);

    private void ShowTabs()
    {
        for (int i = 0; i < tabsToggles.Length; i++)
        {
            int tab = i;
            var toggle = tabsToggles[i];
            toggle.Owner.IsActive = i < galleryData.Count;
            toggle.ClearListeners();
            if (i >= galleryData.Count)
                continue;
            toggle.Changed += isOn =>
            {
                if (isOn)
                    OnTabChanged(tab, forceRefresh: false);
            };
            if (galleryData[i].icon is { } icon)
                tabsInactiveIcons[i].Sprite = tabsActiveIcons[i].Sprite = icon;
            tabsNewIndicators[i].IsActive = galleryData[i].itemsData.Exists(item => item.isOpened && seen.IsNewItem(item.reward!.Id, save: false));
            itemsPool.TryAdd(i, []);
        }
    }

    private void SetLayout()
    {
        if (settings.RowsCount > 0 && settings.RowsCount != gridColumnsCount)
        {
            gridColumnsCount = settings.RowsCount;
            DropCells();
        }
        if (settings.ScrollDirection != GalleryScrollDirection.Default)
            gridScrollDirection = settings.ScrollDirection;
        SetGrid(gridLayoutGroup);
        verticalScroll.Owner.IsActive = !IsPaged;
        horizontalScroll.Owner.IsActive = IsPaged;
    }

    private void SetGrid(GridLayout grid)
    {
        grid.Columns = gridColumnsCount;
        if (gridColumnsCount is 3 or 4)
        {
            var cell = gridColumnsCount == 3 ? cellSize3Columns : cellSize4Columns;
            (grid.Spacing, grid.CellSize) = (cell.Min, cell.Size);
        }
    }
}
