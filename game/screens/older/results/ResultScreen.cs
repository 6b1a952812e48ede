using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

namespace Kvor.Gui;

/// <summary>The older result of a level: its coins, and a gift that comes nearer. A level of money has a look of its own, and no gift.</summary>
public sealed class ResultScreen : UiScreen
{
    public enum ResultStateType
    {
        None = 0,
        ShowCoinsReward = 1,
        HideCoinsReward = 2,
        Gift = 3,
    }

    [Authored] private SceneObject normaRoot;
    [Authored] private SceneObject bonusRoot;
    [Authored] private CoinsReward normalReward;
    [Authored] private CoinsReward bonusReward;
    [Authored] private SceneObject getGiftRewardButton;
    [Authored] private GiftProgressResultController giftProgressResultController;

    [Service] private IShopService shopService;

    private CoinsReward reward = null!;
    private ResultStateType resultStateType;
    private LevelService.LevelCacheInfo lastLevelInfo;

    /// <summary>For the next time it is shown.</summary>
    public void SetLastLevelInfo(LevelService.LevelCacheInfo info) => lastLevelInfo = info;

    /// <exception cref="ArgumentOutOfRangeException">It is no state to be in.</exception>
    public void SetResultState(ResultStateType stateType)
    {
        resultStateType = stateType;
        giftProgressResultController.SetVisibleElements(stateType);
        switch (stateType)
        {
            case ResultStateType.ShowCoinsReward:
                giftProgressResultController.TryShowAndFillGiftProgress(isSkipAnimateProgress: true, null);
                getGiftRewardButton.IsActive = false;
                reward.Show();
                break;
            case ResultStateType.HideCoinsReward:
                reward.Pay(() =>
                {
                    getGiftRewardButton.IsActive = false;
                    TryShowInterstitialAfterResult(static _ => GameManager.InstanceIfExist?.Sequencer?.CloseCurrentState());
                });
                break;
            case ResultStateType.Gift:
                getGiftRewardButton.IsActive = true;
                normalReward.SetVisible(false);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(stateType), stateType, "A result shows coins, pays them, or offers a gift.");
        }
    }

    public void TryShowInterstitialAfterResult(Action<AdActionResultType> callback) =>
        KitServices.AdvertisingManager?.TryShowAdByModule(AdModule.Interstitial, AdPlacementType.AfterResult, callback);

    protected override void OnShow()
    {
        base.OnShow();
        var money = DataHub.Instance.Levels.SettingsMoney;
        bool isBonus = lastLevelInfo.isBonus;
        (bonusRoot.IsActive, normaRoot.IsActive) = (isBonus, !isBonus);
        reward = isBonus ? bonusReward : normalReward;
        reward.Begin(isBonus ? money.bonusMoneyReward : money.maxMoneyReward, isBonus ? money.bonusMoneyMultiplier : money.moneyMultiplier);
        reward.Button.OnSkipButtonClick += Buttons_OnContinue;
        reward.Button.OnRewardedVideoButtonShow += OnVideoShown;
        giftProgressResultController.Initialize();
        giftProgressResultController.OnGiftSkip += Buttons_OnContinue;
        if (isBonus)
            SetResultState(ResultStateType.ShowCoinsReward);
        else
            ShowGift();
    }

    protected override void Disabled()
    {
        if (reward.Exists())
        {
            reward.Button.OnSkipButtonClick -= Buttons_OnContinue;
            reward.Button.OnRewardedVideoButtonShow -= OnVideoShown;
        }
        giftProgressResultController.OnGiftSkip -= Buttons_OnContinue;
        base.Disabled();
    }

    /// <summary>The gift first; what follows depends on whether it is there.</summary>
    private void ShowGift()
    {
        bool isGiftReady = shopService.RewardItemsController.IsAllGiftProgressReceived;
        normalReward.SetVisible(!isGiftReady);
        bool hasGift = giftProgressResultController.TryShowAndFillGiftProgress(
            isSkipAnimateProgress: false,
            () =>
            {
                if (giftProgressResultController.IsGiftAvailable)
                    SetResultState(isGiftReady ? ResultStateType.Gift : ResultStateType.ShowCoinsReward);
            }
        );
        if (!hasGift)
            SetResultState(ResultStateType.ShowCoinsReward);
    }

    private void Buttons_OnContinue()
    {
        if (resultStateType == ResultStateType.Gift)
            giftProgressResultController.SkipGift(() => SetResultState(ResultStateType.ShowCoinsReward));
        else if (resultStateType != ResultStateType.HideCoinsReward)
            SetResultState(ResultStateType.HideCoinsReward);
    }

    private void OnVideoShown(CancellableRewardVideoButton button, AdActionResultType result)
    {
        if (result == AdActionResultType.Success && resultStateType == ResultStateType.ShowCoinsReward)
            reward.AddExtra(() => SetResultState(ResultStateType.HideCoinsReward));
    }
}
