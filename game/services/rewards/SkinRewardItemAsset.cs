namespace Kvor.Services;

/// <summary>A skin to win.</summary>
public abstract class SkinRewardItemAsset<TSkin>(InventoryItemType kind) : Asset, IRewardItem
    where TSkin : struct, Enum
{
    [Authored]
    private TSkin skinType;

    public TSkin GetSkinType => skinType;

    public int RewardAmount => 1;

    public Sprite? GetIcon() => ServicesHub.Instance.AssetServices.Shop.LoadSkin(kind, skinType.ToString());

    /// <summary>How it looks before the player owns it.</summary>
    public Sprite? GetIconUnknown() => ServicesHub.Instance.AssetServices.Shop.LoadUnknownSkin(kind, skinType.ToString());

    public InventoryItem CreateInventoryItem() => new(kind, skinType, isTaken: false);

    public string GetRewardName() => RewardedVideoRewards.GetWithInventoryItem(CreateInventoryItem());

    /// <summary>The player gets it and wears it. False when there is nothing to unlock.</summary>
    public bool TryGive() => ServicesHub.Instance.ShopService.TryUnlockItem(CreateInventoryItem(), select: true) is not null;
}

public sealed class PlumberSkinRewardItemAsset() : SkinRewardItemAsset<PlumberSkinType>(InventoryItemType.Plumber);

public sealed class ConnectorRewardItemAsset() : SkinRewardItemAsset<ConnectorType>(InventoryItemType.Connector);

public sealed class PetRewardItemAsset() : SkinRewardItemAsset<PetType>(InventoryItemType.Pet);
