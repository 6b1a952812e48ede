namespace Kvor.Services;

/// <summary>A skin to win.</summary>
public abstract class SkinRewardItemAsset<TSkin>(InventoryItemType kind) : Asset, IRewardItem
    where TSkin : struct, Enum
{
    private static readonly ShopAssetService pictures = new();

    [Authored] private TSkin skinType;

    public TSkin GetSkinType => skinType;

    public int RewardAmount => 1;

    public Sprite? GetIcon() => pictures.LoadSkin(kind, skinType.ToString());

    /// <summary>How it looks before the player owns it.</summary>
    public Sprite? GetIconUnknown() => pictures.LoadUnknownSkin(kind, skinType.ToString());

    public InventoryItem CreateInventoryItem() => new(kind, skinType, isTaken: false);

    public string GetRewardName() => RewardedVideoRewards.GetWithInventoryItem(CreateInventoryItem());
}

public sealed class PlumberSkinRewardItemAsset() : SkinRewardItemAsset<PlumberSkinType>(InventoryItemType.Plumber);

public sealed class ConnectorRewardItemAsset() : SkinRewardItemAsset<ConnectorType>(InventoryItemType.Connector);

public sealed class PetRewardItemAsset() : SkinRewardItemAsset<PetType>(InventoryItemType.Pet);
