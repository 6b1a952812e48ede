using Modules.Corvex.Ioc;
using Modules.General;
using Modules.UiKit;

namespace Kvor.Services;

/// <summary>What is received here is unlocked in the shop, and the other way round: whoever gives a skin gives it in both.</summary>
public sealed partial class CustomRewardsPool : IInitializableService
{
    private IShopService? shop;
    private ShopEvents? events;

    /// <summary>Before the pool starts.</summary>
    public CustomRewardsPool JoinTo(IShopService shop, ShopEvents events)
    {
        (this.shop, this.events) = (shop, events);
        return this;
    }

    /// <summary>The two were stored apart, and may differ: the player keeps what stands in either.</summary>
    public void InitializeService(IServiceContainer container, Action onComplete, Action<IInitializableService, InitializationStatus> onError)
    {
        ReceiveInitiallyOpened();
        foreach (string id in SavedData.Received)
            Unlock(id);
        foreach (var item in (shop?.AllItems ?? []).Where(static item => item.IsUnlocked))
            Receive(item);
        events?.ItemUnlocked += Receive;
        onComplete();
    }

    public override void MarkAsReceived(string id)
    {
        if (IsReceived(id))
            UnreserveReward(id);
        else
            base.MarkAsReceived(id);
        Unlock(id);
    }

    public override void MarkAsNotReceived(string id)
    {
        // A save may note one twice.
        while (IsReceived(id))
            base.MarkAsNotReceived(id);
        Lock(id);
    }

    public override void MarkAllAsNotReceived()
    {
        string[] received = [.. SavedData.Received];
        base.MarkAllAsNotReceived();
        Array.ForEach(received, Lock);
    }

    private void Receive(ShopItem item)
    {
        if (skins?.Find(item.InventoryItem) is { } skin && !IsReceived(skin.Id))
            MarkAsReceived(skin.Id);
    }

    private void Unlock(string id)
    {
        if (skins?.FindSkin(id) is { } skin)
            shop?.TryUnlockItem(skin, select: false);
    }

    private void Lock(string id)
    {
        if (skins?.FindSkin(id) is { } skin)
            shop?.TryLockItem(skin);
    }

    /// <summary>The gift that the player sees coming nearer.</summary>
    private bool IsGift(RewardInfo reward) => shop is not null && skins?.FindSkin(reward.Id) is { } skin && shop.RewardItemsController.IsGift(skin);
}
