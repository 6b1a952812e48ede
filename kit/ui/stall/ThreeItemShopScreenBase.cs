namespace Modules.UiKit;

/// <summary>Three cards before a market stall, each for money or for a film.</summary>
public class ThreeItemShopScreenBase : PrizeScreen
{
    private const float FadeSeconds = 0.3f;

    /// <summary>It has a camera of its own.</summary>
    [Authored] private ThreeItemShopView shopViewTemplate;
    [Authored] private List<ThreeItemShopRewardSlot> slots = [];
    [Authored] private CanvasGroup slotsCanvasGroup;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private Button buttonClose;

    /// <summary>Comes when nothing is left to buy. Games that then close by themselves have none.</summary>
    [Authored] private Button? continueButton;
    [Authored] private CanvasGroup? continueCanvasGroup;

    private IThreeItemShopScreenSettings? settings;

    protected List<ThreeItemShopRewardSlot> Slots => slots;

    protected ThreeItemShopView? ShopView { get; private set; }

    protected override Button? BackButton => buttonClose;

    /// <summary>All that he could pay is his.</summary>
    protected bool IsSoldOut => slots.TrueForAll(static slot => slot.IsOpened || !slot.CanBeOpened);

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        this.settings = (IThreeItemShopScreenSettings?)settings;
        if (this.settings is not { } stall)
            return;
        moneyWidget.Initialize(stall.GetMoney());
        var offers = stall.DrawOffers();
        for (int i = 0; i < slots.Count; i++)
            slots[i].Initialize(offers[i], RewardSlot_OnOpen, stall.GetMoney, stall.SpendMoney, stall.CanUseAdsButtonAgainstInactive, stall.Placement);
        ShopView = ShopView.OrNone() ?? shopViewTemplate.Copy(stall.Root);
        Show(slotsCanvasGroup, isThere: true);
        Show(continueCanvasGroup, isThere: false);
    }

    protected override void Enabled()
    {
        base.Enabled();
        buttonClose.Clicked += ButtonClose_OnClick;
        continueButton?.Clicked += ButtonClose_OnClick;
        if (ShopView.Exists())
            ShopView.Owner.IsActive = true;
    }

    protected override void Disabled()
    {
        buttonClose.Clicked -= ButtonClose_OnClick;
        continueButton?.Clicked -= ButtonClose_OnClick;
        if (ShopView.Exists())
            ShopView.Owner.IsActive = false;
        base.Disabled();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        settings?.OnClose?.Invoke();
    }

    protected override void Destroyed()
    {
        ShopView.OrNone()?.Owner.Destroy();
        base.Destroyed();
    }

    /// <summary>It is his as soon as it is paid; the rest only shows it.</summary>
    protected virtual void RewardSlot_OnOpen(ThreeItemShopRewardInfo info)
    {
        var reward = info.Reward;
        settings!.OnOpen?.Invoke(reward);
        reward.MarkAsReceived();
        slots.ForEach(static slot => slot.RefreshLabels());
        int money = settings.GetMoney();
        if (reward.Type == RewardType.Currency)
            moneyWidget.SetValueAfterFlight(money, FindSlot(info).Transform);
        else
            moneyWidget.SetValueWithBounce(money);
        Present(reward, OnNewItemUnlockPanelClose);
    }

    protected ThreeItemShopRewardSlot FindSlot(ThreeItemShopRewardInfo info) => slots.Find(slot => ReferenceEquals(slot.RewardInfo, info))!;

    /// <summary>He has seen in the popup what he has bought.</summary>
    protected virtual void OnNewItemUnlockPanelClose() => ReactOnUnlock();

    protected virtual void ReactOnUnlock()
    {
        ShopView!.PlayBuyingAnimation();
        if (!IsSoldOut)
            return;
        slotsCanvasGroup.IsInteractable = false;
        slotsCanvasGroup.FadeTo(0, FadeSeconds).Unscaled().For(this).EndsWith(this).OnComplete(() =>
        {
            Show(slotsCanvasGroup, isThere: false);
            Show(continueCanvasGroup, isThere: true);
            continueCanvasGroup?.Alpha = 0;
            continueCanvasGroup?.FadeTo(1, FadeSeconds).Unscaled().For(this).EndsWith(this);
        });
    }

    protected virtual void ButtonClose_OnClick() => Leave();

    private static void Show(CanvasGroup? group, bool isThere)
    {
        if (group is null)
            return;
        group.Owner.IsActive = group.IsInteractable = isThere;
        group.Alpha = isThere ? 1 : 0;
    }
}
