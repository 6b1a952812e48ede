using Kvor.Services;
using Modules.General;

namespace Kvor.Gui;

/// <summary>A gift that every level brings nearer: somebody whom the plumber can be.</summary>
public sealed class GiftProgressResultController : Component
{
    private const string VideoPlacement = "result_skin";
    private const float FillSeconds = 0.8f;
    private const float PauseSeconds = 0.2f;
    private const float FrameSeconds = 0.25f;

    [Authored] private Transform unlockRoot;
    [Authored] private SceneObject newItemContainer;
    [Authored] private SceneObject previewItemContainer;

    /// <summary>Its parent is the frame.</summary>
    [Authored] private Image previewItemImage;

    [Authored] private List<ParticleEffect> vfx;
    [Authored] private SceneObject giftProgressRoot;
    [Authored] private Image giftProgressIconImage;
    [Authored] private Image giftProgressBarImage;
    [Authored] private Label progressText;
    [Authored] private SceneObject adsButtonsRoot;
    [Authored] private CancellableRewardVideoButton rewardedVideoButton;

    [Service] private IShopService giveGiftService;

    private IRewardItem? gift;
    private Tween? progressSequence;

    /// <summary>The full gift has been shown during this result.</summary>
    private bool itemGot;

    public event Action? OnGiftSkip;

    public bool IsGiftAvailable => gift is not null;

    private RewardItemsController Rotation => giveGiftService.RewardItemsController;

    private SceneObject PreviewFrame => previewItemImage.Transform.Parent!.Owner;

    public void Initialize() => rewardedVideoButton.Initialize(VideoPlacement);

    /// <param name="onProgressFilled">Also where there is no gift, and then before the answer.</param>
    /// <returns>Whether there is one.</returns>
    public bool TryShowAndFillGiftProgress(bool isSkipAnimateProgress, Action? onProgressFilled)
    {
        progressSequence.Kill();
        gift = Rotation.GetSpecialRewardItem(InventoryItemType.Plumber);
        giftProgressRoot.IsActive = newItemContainer.IsActive = IsGiftAvailable;
        if (gift is null)
        {
            onProgressFilled?.Invoke();
            return false;
        }
        giftProgressIconImage.Sprite = ((PlumberSkinRewardItemAsset)gift).GetIconUnknown();
        float target = Rotation.GetCalculatedMaxGiftProgress;
        Fill(Rotation.PrevGiftProgress / target);
        progressSequence = Tween
            .Value(Rotation.PrevGiftProgress / target, itemGot ? 0 : Rotation.CurrentGiftProgress / target, FillSeconds, Fill, Ease.Linear)
            .Wait(PauseSeconds)
            .Unscaled()
            .EndsWith(this)
            .OnComplete(() => Finish(onProgressFilled));
        if (isSkipAnimateProgress)
            progressSequence.Complete();
        return true;
    }

    public void SetVisibleElements(ResultScreen.ResultStateType state)
    {
        bool isGift = state == ResultScreen.ResultStateType.Gift;
        adsButtonsRoot.IsActive = isGift;
        if (isGift)
            return;
        giftProgressRoot.IsActive = IsGiftAvailable;
        ClearPreview();
    }

    /// <param name="callback">When the player has seen what he got.</param>
    public void ClaimGift(Action? callback, RewardedVideoShowingAdsState adsState)
    {
        if (gift?.CreateInventoryItem() is not { } skin)
            return;
        Rotation.ClaimGiftProgress(gift, adsState, isAutoSelect: true);
        var panel = NewItemUnlockPanelOld.Create(skin.AsEnum());
        panel.PrepareClose += _ => callback?.Invoke();
        panel.Present(skin);
    }

    public void SkipGift(Action? callback)
    {
        Rotation.SkipGiftProgress();
        callback?.Invoke();
    }

    public void CreateGiftPreview(IRewardItem gift)
    {
        (previewItemContainer.IsActive, newItemContainer.IsActive) = (true, false);
        previewItemImage.Sprite = gift.GetIcon();
        if (itemGot)
            return;
        PreviewFrame.IsActive = true;
        vfx.ForEach(static effect => effect.Play());
    }

    public void ClearPreview()
    {
        vfx.ForEach(static effect => effect.Stop());
        previewItemContainer.IsActive = false;
        var frame = PreviewFrame;
        frame
            .ScaleTo(0, FrameSeconds)
            .Unscaled()
            .For(this)
            .EndsWith(this)
            .OnComplete(() =>
            {
                frame.IsActive = false;
                frame.Transform.LocalScale = Vector3.One;
            });
    }

    protected override void Enabled()
    {
        rewardedVideoButton.OnSkipButtonClick += Skip;
        rewardedVideoButton.OnRewardedVideoButtonShow += OnVideoShown;
    }

    /// <summary>The result is over: the level counts.</summary>
    protected override void Disabled()
    {
        rewardedVideoButton.OnSkipButtonClick -= Skip;
        rewardedVideoButton.OnRewardedVideoButtonShow -= OnVideoShown;
        Tweens.Complete(this);
        progressSequence.Kill();
        Rotation.ClaimProgress();
        itemGot = false;
    }

    private void Fill(float part)
    {
        part = Math.Clamp(part, 0, 1);
        giftProgressBarImage.FillAmount = part;
        progressText.Text = $"{(int)(part * 100)}%";
    }

    private void Finish(Action? onProgressFilled)
    {
        progressSequence = null;
        if (Rotation.IsAllGiftProgressReceived && gift is not null)
        {
            unlockRoot.LocalScale = Vector3.One;
            CreateGiftPreview(gift);
            itemGot = true;
            giftProgressRoot.IsActive = false;
        }
        onProgressFilled?.Invoke();
    }

    private void Skip() => OnGiftSkip.Raise();

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result != AdActionResultType.Success)
            return;
        ClearPreview();
        ClaimGift(() => GetAbove<ResultScreen>(evenInactive: true)?.SetResultState(ResultScreen.ResultStateType.ShowCoinsReward), RewardedVideoShowingAdsState.Rewarded);
        adsButtonsRoot.IsActive = false;
    }
}
