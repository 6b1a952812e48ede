using Modules.General;
using Modules.UiKit;

namespace Kvor.Services;

/// <summary>A skin as the rewards pool and the gallery know it.</summary>
public sealed class CustomContentItem : IContentItem
{
    // Pictures and models are known before any service is.
    private static readonly ShopAssetService shop = new();

    [Authored] private string name = "";

    [field: Authored] public string Id { get; } = "";
    [field: Authored] public InventoryItemType ItemType { get; }

    /// <summary>The skin's name in the enumeration of its kind. Players never see it.</summary>
    [field: Authored] public string SkinName { get; } = "";

    [field: Authored] public SkinSource Source { get; }

    /// <summary>Found, and never for sale in the gallery.</summary>
    [field: Authored] public bool IsPremium { get; }

    /// <summary>Only where it is not the picture that the shop has of the skin. The same holds for the next two.</summary>
    [field: Authored] public AssetLink? Icon { get; }

    [field: Authored] public AssetLink? InactiveIcon { get; }
    [field: Authored] public AssetLink? PreviewObject { get; }

    /// <summary>What players call it.</summary>
    public string DisplayName => name;

    public string SkinTypeName => SkinName;

    public InventoryItemType GetItemType => ItemType;

    public bool IsReceived => KitServices.GetRequiredService<IRewardsPool>().IsReceived(Id);

    /// <exception cref="ArgumentException">There is no such skin.</exception>
    public InventoryItem CreateInventoryItem() => new(ItemType, (Enum)Enum.Parse(InventoryItem.ItemTypeToEnum[ItemType], SkinName), isTaken: false);

    public Sprite? GetIcon() => Icon is null ? shop.LoadSkin(ItemType, SkinName) : Icon.GetSprite();

    public Sprite? GetInactiveIcon() => InactiveIcon is null ? shop.LoadUnknownSkin(ItemType, SkinName) : InactiveIcon.GetSprite();

    public SceneObject? GetPreviewObject() =>
        PreviewObject is null ? shop.LoadTemplate(Paths.Skins.Get(ItemType, SkinName)) : PreviewObject.GetAsset() as SceneObject;
}
