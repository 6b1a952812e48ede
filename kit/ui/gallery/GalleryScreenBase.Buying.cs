using Modules.General;

namespace Modules.UiKit;

// The next closed thing for money, and money for a film. What is bought is paid and belongs to the player at once; the counter tells when its popup has closed.
public partial class GalleryScreenBase
{
    /// <summary>A new thing is being shown. Meanwhile nothing else can be bought.</summary>
    private bool isPresenting;

    protected virtual bool HasClosedItem(int tabIndex) => galleryData[tabIndex].itemsData.Exists(IsClosed);

    protected bool CanBuyIn(int tabIndex) => settings.GetCurrency() >= galleryData[tabIndex].unlockPrice && HasClosedItem(tabIndex);

    /// <summary>Of the price, from 0 to 1.</summary>
    protected float SavedShare => Math.Clamp(settings.GetCurrency() / (float)Math.Max(1, CurrentTab.unlockPrice), 0, 1);

    protected bool IsSoldOut => !isPresenting && !HasClosedItem(currentTabIndex);

    protected virtual void OnRandomRewardButtonClick()
    {
        if (isPresenting || settings.GetCurrency() < CurrentTab.unlockPrice)
            return;
        int index = CurrentTab.itemsData.FindIndex(IsClosed);
        if (index >= 0)
        {
            var item = CurrentTab.itemsData[index];
            var reward = item.reward!;
            isPresenting = item.isOpened = true;
            settings.AddCurrency(-CurrentTab.unlockPrice);
            RewardsPool.MarkAsReceived(reward.Id);
            CreatePopupUnlock(PopupUnlockSettings.For(reward, () => OnRewardShown(index)));
        }
        CheckButtons();
    }

    protected virtual void CreatePopupUnlock(IScreenSettings settings) => UiManager?.Show(UiPopupType.Unlock, settings, null);

    protected virtual void OnRewardShown(int itemIndex)
    {
        var reward = CurrentTab.itemsData[itemIndex].reward!;
        itemsPool[currentTabIndex][itemIndex].Open();
        isPresenting = false;
        moneyWidget.SetValueWithBounce(settings.GetCurrency());
        if (IsPaged)
            horizontalScroll.SetActiveIndex(itemIndex / PageSize);
        settings.OnItemOpened?.Invoke(CurrentTab.id, reward);
        // The next closed thing is nearly always where it belongs; then the shelf stays as it is.
        if (CurrentTab.itemsData.IsSorted(CompareItemData))
            seen.IsNewItem(reward.Id, save: true);
        else
            OnTabChanged(currentTabIndex, forceRefresh: true);
        if (!IsPaged)
            ScrollTo(CurrentTab.itemsData.FindIndex(item => item.reward == reward));
        CheckButtons();
    }

    /// <summary>The first row lies at the top, the last at the bottom, and each of the others somewhere between.</summary>
    private void ScrollTo(int itemIndex)
    {
        int lastRow = (CurrentTab.itemsData.Count - 1) / gridColumnsCount;
        verticalScroll.Position = 1 - itemIndex / gridColumnsCount / MathF.Max(1, lastRow);
    }

    protected virtual void OnRewardedVideoButtonShow(AdActionResultType type)
    {
        if (type != AdActionResultType.Success)
            return;
        settings.AddCurrency(settings.Reward);
        moneyWidget.SetValueWithBounce(settings.GetCurrency());
        moneyWidget.CreateVisualMoney(rewardedVideoAdvertisingButton.Transform, 0);
        CheckButtons();
        settings.AdvertisingRewardCallback?.Invoke(Placement, settings.Reward);
    }

    protected virtual void CheckButtons()
    {
        bool canBuy = !isPresenting && CanBuyIn(currentTabIndex);
        randomRewardButton.IsInteractable = canBuy;
        randomRewardButtonInactiveIndicator.IsActive = !canBuy;
        PlayRewardedButtonDisabled();
    }

    /// <summary>The film calls for the player only while he can't buy anything.</summary>
    protected virtual void PlayRewardedButtonDisabled()
    {
        if (rewardedVideoAdvertisingButton.Get<Button>() is not { Animator: { } animator } button)
            return;
        button.DrivesAnimator = !randomRewardButton.IsInteractable;
        animator.SetTrigger(randomRewardButton.IsInteractable ? button.DisabledTrigger : button.NormalTrigger);
    }

    protected override void Disabled()
    {
        isPresenting = false;
        base.Disabled();
    }

    private static bool IsClosed(GalleryItemData item) => item is { isOpened: false, isTemporal: false };
}
