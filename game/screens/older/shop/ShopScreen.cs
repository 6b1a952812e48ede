using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The older collection: nine cards to a page, and a price for the next surprise. The gallery has taken its place in the game.</summary>
public sealed class ShopScreen : UiScreen
{
    private const string VideoPlacement = "GalleryReward";

    [Authored] private Button closeButton;
    [Authored] private ShopTabsHandler tabsHandler;
    [Authored] private CancellableRewardVideoButton adsButton;
    [Authored] private Label adsButtonTicketsLabel;
    [Authored] private AvailableButton openNewButton;
    [Authored] private Label disabledButtonText;
    [Authored] private MoneyWidget moneyWidget;

    [Service] private IShopService shopService;
    [Service] private IGameEventService gameEventService;
    [Service] private IAssetServices assets;

    private readonly ShopData shopData = DataHub.Instance.Shop;
    private CustomGallerySettings screenSettings = null!;
    private ItemUnlockObjectFactory objectFactory = null!;
    private bool wasInitialized;

    private InventoryItemType OpenType => tabsHandler.CurrentTab?.itemType ?? InventoryItemType.None;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        screenSettings = (CustomGallerySettings)settings!;
        moneyWidget.Initialize(screenSettings.GetCurrency());
    }

    protected override void Created()
    {
        base.Created();
        objectFactory = new ItemUnlockObjectFactory(assets);
        Owner.Add<ShopSoundsController>();
    }

    protected override void Enabled()
    {
        base.Enabled();
        adsButton.OnRewardedVideoButtonShow += OnVideoShown;
        openNewButton.OnClick += UnlockForCoins;
        closeButton.Clicked += Close;
        tabsHandler.OnTabChanged += OnTabChanged;
        adsButton.Initialize(VideoPlacement);
        Get<ScreenAnimations>()?.Show(null);
        if (wasInitialized && tabsHandler.FindTab(InventoryItemType.Plumber) is { } plumbers)
            tabsHandler.ChangeTab(plumbers);
    }

    protected override void Started()
    {
        adsButtonTicketsLabel.Text = $"{shopData.AdReward}";
        wasInitialized = true;
        var news = shopService.GetItemsToHighlight();
        var affordable = shopService.GetItemTypesUnlockWithMoneyAvailable();
        tabsHandler.Init(news.Count > 0 ? news[0] : null, affordable.Count > 0 ? affordable[0] : InventoryItemType.None);
        UpdateButtons();
    }

    protected override void Disabled()
    {
        adsButton.OnRewardedVideoButtonShow -= OnVideoShown;
        openNewButton.OnClick -= UnlockForCoins;
        closeButton.Clicked -= Close;
        tabsHandler.OnTabChanged -= OnTabChanged;
        base.Disabled();
    }

    private void UpdateButtons()
    {
        bool canBuy = shopService.IsUnlockWithMoneyAvailable(OpenType);
        openNewButton.Owner.IsActive = shopService.CanUnlockWithMoney(OpenType);
        openNewButton.Available = canBuy;
        openNewButton.Text = disabledButtonText.Text = $"{shopData.ShopPremiumReward}";
        // The film calls for the player only while he can't buy anything.
        adsButton.GetBelow<Animator>(evenInactive: true)?.IsEnabled = !canBuy;
    }

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        screenSettings.AddCurrency(shopData.AdReward);
        moneyWidget.SetValueWithBounce(screenSettings.GetCurrency());
        moneyWidget.CreateVisualMoney(adsButton.Transform, 0);
        UpdateButtons();
        gameEventService.GalleryEvents.ShowAdTickets();
    }

    private void UnlockForCoins()
    {
        screenSettings.AddCurrency(-shopData.ShopPremiumReward);
        if (shopService.TryUnlockRandomItem(OpenType, select: true) is { } item)
        {
            tabsHandler.ShowItem(item, null)?.UpdateInfo(item);
            var model = objectFactory.SpawnByEnumType(item.InventoryItem.AsEnum());
            UiManager?.PopupManager.Show<UiPopupUnlock>(UiPopupType.NewItemUnlock, new PopupUnlockSettings { RewardObject = model }, new ScreenStateEvents());
            // The popup has made a copy of its own.
            if (model is { IsTemplate: false })
                model.Destroy();
        }
        else
        {
            // Nobody pays for nothing.
            screenSettings.AddCurrency(shopData.ShopPremiumReward);
        }
        moneyWidget.SetValueWithBounce(screenSettings.GetCurrency());
        UpdateButtons();
    }

    private void OnTabChanged(ShopTabsHandler.ShopTabSettings? before, ShopTabsHandler.ShopTabSettings now)
    {
        if (before is not null && before != now)
            gameEventService.ShopEvents.SwitchTab();
        UpdateButtons();
    }

    private void Close()
    {
        adsButton.StopRewardRequest();
        screenSettings.CloseButtonOnCLick?.Invoke();
    }
}
