using Modules.General;

namespace Modules.UiKit;

/// <summary>A card of the stall. What the player cannot pay may cost him a film instead.</summary>
public class ThreeItemShopRewardSlot : Component
{
    /// <summary>What the card costs.</summary>
    public enum Mode
    {
        Price = 0,
        Ads = 1,
    }

    private const float JumpHeight = 160;
    private const float LookedAtSize = 1.16f;

    [Authored] private Image rewardImage;
    [Authored] private SceneObject ticketsRoot;
    [Authored] private Label textTicketsReward;

    /// <summary>The whole card.</summary>
    [Authored] private Button commonButton;
    [Authored] private Button priceButton;

    /// <summary>In the place of the button while he has too little.</summary>
    [Authored] private SceneObject notEnoughTicketsRoot;

    /// <summary>All of them say the price.</summary>
    [Authored] private Label[] textPriceLabels = [];
    [Authored] private SingleRewardedVideoButton rewardVideoButton;

    /// <summary>Falls on the card when it is taken.</summary>
    [Authored] private SceneObject opened;

    private Mode currentMode;
    private Action<ThreeItemShopRewardInfo> onOpen = null!;
    private Func<int> getMoney = null!;
    private Action<int> spendMoney = null!;
    private bool canUseAdsAgainstInactive;
    private string placement = "";

    public ThreeItemShopRewardInfo RewardInfo { get; private set; } = null!;

    public bool IsOpened { get; private set; }

    /// <summary>A film can always be seen.</summary>
    public bool CanBeOpened => currentMode == Mode.Ads || getMoney() >= RewardInfo.Price;

    public bool IsUnderPointer => ((CanvasRect)Transform) is var card && card.PointAt(Pointer.Position) is { } point && card.Area.Contains(point);

    /// <param name="onOpenSlot">The player has paid, with money or with a film.</param>
    /// <param name="useAdsButtonAgainstInactive">What he cannot pay costs him a film.</param>
    public virtual void Initialize(
        ThreeItemShopRewardInfo slotInfo,
        Action<ThreeItemShopRewardInfo> onOpenSlot,
        Func<int> getMoney,
        Action<int> spendMoney,
        bool useAdsButtonAgainstInactive,
        string placement
    )
    {
        (RewardInfo, IsOpened) = (slotInfo, false);
        (onOpen, this.getMoney, this.spendMoney) = (onOpenSlot, getMoney, spendMoney);
        (canUseAdsAgainstInactive, this.placement) = (useAdsButtonAgainstInactive, placement);
        opened.IsActive = priceButton.Owner.IsActive = rewardVideoButton.Owner.IsActive = notEnoughTicketsRoot.IsActive = false;
        // Nobody pays money for money.
        currentMode = slotInfo.IsAds || slotInfo.Reward.Type == RewardType.Currency ? Mode.Ads : Mode.Price;
        if (currentMode == Mode.Ads)
            InitializeButtonAsRewarded();
        foreach (var label in textPriceLabels)
            label.Text = $"{slotInfo.Price}";
        RefreshLabels();
        UpdateRewardView();
    }

    /// <summary>The player has more money now, or less.</summary>
    public virtual void RefreshLabels()
    {
        if (currentMode == Mode.Price && !IsOpened)
            UpdatePriceLabels();
    }

    /// <summary>Whatever is looked at comes nearer.</summary>
    public void ShowLookedAt(bool isLookedAt)
    {
        foreach (var prize in (ReadOnlySpan<Transform>)[rewardImage.Transform, ticketsRoot.Transform])
        {
            Tweens.Kill(prize);
            prize.ScaleTo(isLookedAt ? LookedAtSize : 1, 0.25f, Ease.OutBack).Unscaled().EndsWith(this);
        }
    }

    /// <summary>The toy leaves its card.</summary>
    public void FlyTo(Vector3 place, float seconds)
    {
        if (!rewardImage.Owner.IsActive)
            return;
        var toy = rewardImage.Owner.Copy(Transform);
        rewardImage.Owner.IsActive = false;
        toy.Get<ClipPlayer>()?.Stop();
        toy.Transform.JumpTo(place, JumpHeight, 1, seconds, Ease.InOutSine).Unscaled();
        toy.Transform.ScaleTo(0.6f, seconds, Ease.InCubic).Unscaled();
        toy.Destroy(seconds);
    }

    protected override void Enabled()
    {
        priceButton.Clicked += PriceButton_OnClick;
        commonButton.Clicked += CommonButton_OnClick;
        rewardVideoButton.OnRewardedVideoShown += RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected override void Disabled()
    {
        priceButton.Clicked -= PriceButton_OnClick;
        commonButton.Clicked -= CommonButton_OnClick;
        rewardVideoButton.OnRewardedVideoShown -= RewardVideoButton_OnRewardedVideoButtonShow;
    }

    protected virtual void UpdateRewardView()
    {
        var reward = RewardInfo.Reward;
        bool isMoney = reward.Type == RewardType.Currency;
        ticketsRoot.IsActive = isMoney;
        rewardImage.Owner.IsActive = !isMoney;
        if (isMoney)
            textTicketsReward.Text = $"+{reward.Amount}";
        else
            rewardImage.Sprite = reward.Icon;
    }

    protected virtual void UpdatePriceLabels()
    {
        bool canPay = CanBeOpened;
        priceButton.Owner.IsActive = canPay;
        if (!canPay && canUseAdsAgainstInactive)
            InitializeButtonAsRewarded();
        else
            notEnoughTicketsRoot.IsActive = !canPay;
    }

    /// <summary>From now on it costs a film, also when he gets more money.</summary>
    protected virtual void InitializeButtonAsRewarded()
    {
        currentMode = Mode.Ads;
        notEnoughTicketsRoot.IsActive = false;
        rewardVideoButton.Owner.IsActive = true;
        rewardVideoButton.Initialize(placement);
        rewardVideoButton.SetInteractable(true);
    }

    protected virtual void PriceButton_OnClick() => OpenForMoney();

    protected virtual void CommonButton_OnClick() => OpenForMoney();

    protected virtual void RewardVideoButton_OnRewardedVideoButtonShow(AdActionResultType result)
    {
        if (result == AdActionResultType.Success && !IsOpened)
            Open();
    }

    protected virtual void OpenForMoney()
    {
        if (IsOpened || currentMode != Mode.Price || !CanBeOpened)
            return;
        spendMoney(RewardInfo.Price);
        Open();
    }

    protected virtual void Open()
    {
        IsOpened = true;
        opened.IsActive = true;
        priceButton.Owner.IsActive = rewardVideoButton.Owner.IsActive = false;
        onOpen(RewardInfo);
    }
}
