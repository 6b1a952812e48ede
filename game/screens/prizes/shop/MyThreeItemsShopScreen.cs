using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>Three cards before a market stall. What is bought the plumber puts on at once.</summary>
public sealed class MyThreeItemsShopScreen : PrizeScreen
{
    private const float ToyFlight = 0.36f;
    private const float AMomentForHim = 1.3f;
    private const float LeavesAfter = 0.5f;

    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    /// <summary>It has a camera of its own.</summary>
    [Authored] private CustomThreeItemShopView shopViewTemplate;
    [Authored] private List<ThreeItemShopRewardSlot> slots = [];

    /// <summary>Over the plumber's head: there what he has bought becomes what he wears.</summary>
    [Authored] private Transform wearer;
    [Authored] private MoneyWidget moneyWidget;
    [Authored] private Button buttonClose;
    [Authored] private NoThanksButton noThanksButton;

    private IThreeItemShopScreenSettings stall = null!;
    private CustomThreeItemShopView? shopView;
    private ThreeItemShopRewardSlot? lookedAt;

    protected override Button? BackButton => buttonClose;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        stall = (IThreeItemShopScreenSettings)settings!;
        moneyWidget.Initialize(stall.GetMoney());
        var offers = stall.DrawOffers();
        for (int i = 0; i < slots.Count; i++)
            slots[i].Initialize(offers[i], stall);
        shopView = shopView.OrNone() ?? shopViewTemplate.Copy(stall.Root);
        shopView.Owner.IsActive = true;
    }

    protected override void Enabled()
    {
        base.Enabled();
        buttonClose.Clicked += Leave;
        noThanksButton.AddListener(Leave);
        noThanksButton.SetVisible(true);
        slots.ForEach(slot => slot.Opened += Take);
    }

    protected override void Disabled()
    {
        buttonClose.Clicked -= Leave;
        noThanksButton.RemoveListener(Leave);
        noThanksButton.SetVisible(false);
        slots.ForEach(slot => slot.Opened -= Take);
        if (shopView.Exists())
            shopView.Owner.IsActive = false;
        base.Disabled();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        stall.OnClose?.Invoke();
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));

    protected override void Destroyed()
    {
        shopView.OrNone()?.Owner.Destroy();
        base.Destroyed();
    }

    /// <summary>The seller knows which card is looked at.</summary>
    protected override void Update()
    {
        var card = IsInteractable ? slots.Find(static slot => slot is { IsOpened: false, IsUnderPointer: true }) : null;
        if (card == lookedAt)
            return;
        lookedAt?.ShowLookedAt(false);
        card?.ShowLookedAt(true);
        lookedAt = card;
        if (card is not null)
            shopView!.PointAt(slots.IndexOf(card));
    }

    /// <summary>It is his as soon as it is paid; the rest only shows it.</summary>
    private void Take(ThreeItemShopRewardSlot slot, Reward reward)
    {
        stall.OnOpen?.Invoke(reward);
        sounds.Play("unlocked_new_item");
        vibration.PlayVibration(HapticType.MediumImpact);
        slots.ForEach(static one => one.RefreshLabels());
        if (reward.Type == RewardType.Currency)
            moneyWidget.CreateVisualMoney(slot.Transform, 0);
        moneyWidget.SetValueWithBounce(stall.GetMoney());
        slot.FlyTo(wearer.Position, ToyFlight);
        At(ToyFlight, shopView!.PlayBuyingAnimation);
        At(ToyFlight + AMomentForHim, () => Present(reward, GoOn));
    }

    private void GoOn()
    {
        if (!slots.TrueForAll(static slot => slot.IsOpened || !slot.CanBeOpened))
            return;
        IsInteractable = false;
        At(LeavesAfter, Leave);
    }
}
