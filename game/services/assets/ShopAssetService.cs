namespace Kvor.Services;

/// <summary>Pictures of skins, as shop and results show them.</summary>
public sealed class ShopAssetService : AssetServiceBase
{
    private const string Prefix = "Shop/Shop_Icons_";
    private const string ResultPrefix = "Result/Result_Icons_";

    public Sprite? LoadSkin(InventoryItemType kind, string skinName) => LoadSprite($"{TexturesRoot}{Prefix}{kind}_{skinName}");

    /// <summary>The skin as a riddle: the player does not own it yet.</summary>
    public Sprite? LoadUnknownSkin(InventoryItemType kind, string skinName) => LoadSprite($"{TexturesRoot}{ResultPrefix}{kind}_{skinName}");

    public Sprite? LoadIcon(InventoryItem item) =>
        item.AsEnum() switch
        {
            PlumberSkinType or ConnectorType or PetType => LoadSkin(item.ItemType, item.AsEnum().ToString()),
            var other => throw new InvalidOperationException($"There is no picture for {other}: it is neither a plumber, a hose end nor a pet."),
        };
}
