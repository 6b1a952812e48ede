namespace Kvor.Services;

/// <summary>What happens around chests.</summary>
public sealed class ChestEvents
{
    public event Action<ChestItemClaimInfo>? ChestItemClaimed;
    public event Action? ChestOpenBegan;
    public event Action? UnlockItemPanelPreparingClose;
    public event Action<string>? NineChestsAdKeysReceived;
    public event Action<int>? NineChestsKeyShowed;
    public event Action? NineChestsSkipClicked;

    public void ClaimChestItem(ChestItemClaimInfo info) => ChestItemClaimed.Raise(info);

    public void BeginChestOpen() => ChestOpenBegan.Raise();

    public void PrepareUnlockItemPanelClose() => UnlockItemPanelPreparingClose.Raise();

    public void NineChestsAdReceiveKeys(string adPlacement) => NineChestsAdKeysReceived.Raise(adPlacement);

    public void NineChestsShowKey(int keyIndex) => NineChestsKeyShowed.Raise(keyIndex);

    public void NineChestsClickSkip() => NineChestsSkipClicked.Raise();

    /// <summary>What a chest gave.</summary>
    public sealed record ChestItemClaimInfo(string AdPlacement, string RewardName, bool IsInventoryItem);
}
