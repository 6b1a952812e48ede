using Kvor.Services;
using Modules.UiKit;

namespace Kvor.Gui;

/// <summary>What is bought flies to the plumber, who puts it on at once. The seller knows which card is looked at.</summary>
public sealed class MyThreeItemsShopScreen : ThreeItemShopScreenBase
{
    private const float ToyFlight = 0.36f;
    private const float LeavesAfter = 0.5f;

    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;

    /// <summary>Over the plumber's head: there what he has bought becomes what he wears.</summary>
    [Authored] private Transform wearer;
    [Authored] private NoThanksButton noThanksButton;

    /// <summary>On that button. Whoever has taken something declines nothing any more.</summary>
    [Authored] private Label leavingWord;
    [Authored] private string wordAfterwards;

    private string refusal = "";
    private ThreeItemShopRewardSlot? lookedAt;

    public override void Initialize(IScreenSettings? settings, IScreenStateEvents? stateEvents)
    {
        base.Initialize(settings, stateEvents);
        leavingWord.Text = refusal;
    }

    protected override void Created()
    {
        base.Created();
        refusal = leavingWord.Text;
    }

    protected override void Enabled()
    {
        base.Enabled();
        noThanksButton.AddListener(ButtonClose_OnClick);
        noThanksButton.SetVisible(true);
    }

    protected override void Disabled()
    {
        noThanksButton.RemoveListener(ButtonClose_OnClick);
        noThanksButton.SetVisible(false);
        base.Disabled();
    }

    protected override void Update()
    {
        int at = IsInteractable ? Slots.FindIndex(static slot => slot is { IsOpened: false, IsUnderPointer: true }) : -1;
        var card = at < 0 ? null : Slots[at];
        if (card == lookedAt)
            return;
        lookedAt?.ShowLookedAt(false);
        card?.ShowLookedAt(true);
        lookedAt = card;
        if (card is not null)
            ((CustomThreeItemShopView)ShopView!).PointAt(at);
    }

    protected override void RewardSlot_OnOpen(ThreeItemShopRewardInfo info)
    {
        base.RewardSlot_OnOpen(info);
        leavingWord.Text = wordAfterwards;
        sounds.Play("unlocked_new_item");
        vibration.PlayVibration(HapticType.MediumImpact);
        FindSlot(info).FlyTo(wearer.Position, ToyFlight);
        At(ToyFlight, ShopView!.PlayBuyingAnimation);
    }

    /// <summary>He has put it on already. When nothing is left, the stall closes by itself.</summary>
    protected override void ReactOnUnlock()
    {
        if (!IsSoldOut)
            return;
        IsInteractable = false;
        At(LeavesAfter, ButtonClose_OnClick);
    }

    protected override void HideScreen() => CustomFade.Cover(CustomFade.FadeType.WaveFade, base.HideScreen);

    protected override void CreatePopupUnlock(IPopupUnlockSettings popupSettings) =>
        CustomFade.Cover(CustomFade.FadeType.DefaultFade, () => base.CreatePopupUnlock(popupSettings));
}
