using Modules.General;

namespace Modules.UiKit;

/// <summary>A card of the stall. What the player cannot pay may cost him a film instead.</summary>
public sealed class ThreeItemShopRewardSlot : Component
{
    private const float JumpHeight = 160;
    private const float LookedAtSize = 1.16f;

    [Authored] private Image rewardImage;
    [Authored] private SceneObject coinsRoot;
    [Authored] private Label coinsAmount;

    /// <summary>The whole card.</summary>
    [Authored] private Button commonButton;
    [Authored] private Button priceButton;
    [Authored] private Label priceLabel;
    [Authored] private SingleRewardedVideoButton rewardVideoButton;

    /// <summary>Falls on the card when it is taken.</summary>
    [Authored] private SceneObject opened;

    private IThreeItemShopScreenSettings stall = null!;
    private ThreeItemShopRewardInfo? info;
    private bool isAds;

    /// <summary>The player has paid, with coins or with a film.</summary>
    public event Action<ThreeItemShopRewardSlot, Reward>? Opened;

    public bool IsOpened { get; private set; }

    /// <summary>A film can always be seen.</summary>
    public bool CanBeOpened => isAds || stall.GetMoney() >= info!.Price;

    public bool IsUnderPointer => ((CanvasRect)Transform) is var card && card.PointAt(Pointer.Position) is { } point && card.Area.Contains(point);

    /// <summary>Whatever is looked at comes nearer.</summary>
    public void ShowLookedAt(bool isLookedAt)
    {
        foreach (var prize in (ReadOnlySpan<Transform>)[rewardImage.Transform, coinsRoot.Transform])
        {
            Tweens.Kill(prize);
            prize.ScaleTo(isLookedAt ? LookedAtSize : 1, 0.25f, Ease.OutBack).Unscaled().EndsWith(this);
        }
    }

    public void Initialize(ThreeItemShopRewardInfo offer, IThreeItemShopScreenSettings settings)
    {
        (stall, info, isAds, IsOpened) = (settings, offer, offer.IsAds, false);
        opened.IsActive = false;
        bool isMoney = offer.Reward.Type == RewardType.Currency;
        coinsRoot.IsActive = isMoney;
        rewardImage.Owner.IsActive = !isMoney;
        coinsAmount.Text = $"+{offer.Reward.Amount}";
        if (!isMoney)
            rewardImage.Sprite = offer.Reward.Icon;
        priceLabel.Text = $"{offer.Price}";
        rewardVideoButton.Initialize(settings.Placement);
        rewardVideoButton.SetInteractable(true);
        RefreshLabels();
    }

    /// <summary>The player has more coins now, or fewer.</summary>
    public void RefreshLabels()
    {
        isAds |= stall.CanUseAdsButtonAgainstInactive && !CanBeOpened;
        priceButton.Owner.IsActive = !IsOpened && !isAds && CanBeOpened;
        rewardVideoButton.Owner.IsActive = !IsOpened && isAds;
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
        priceButton.Clicked += OpenForMoney;
        commonButton.Clicked += OpenForMoney;
        rewardVideoButton.OnRewardedVideoShown += OpenForFilm;
    }

    protected override void Disabled()
    {
        priceButton.Clicked -= OpenForMoney;
        commonButton.Clicked -= OpenForMoney;
        rewardVideoButton.OnRewardedVideoShown -= OpenForFilm;
    }

    private void OpenForMoney()
    {
        if (IsOpened || isAds || !CanBeOpened)
            return;
        stall.SpendMoney(info!.Price);
        Open();
    }

    private void OpenForFilm(AdActionResultType result)
    {
        if (result == AdActionResultType.Success && !IsOpened)
            Open();
    }

    private void Open()
    {
        IsOpened = true;
        opened.IsActive = true;
        Opened.Raise(this, info!.Reward);
    }
}
