using Modules.General;
using Modules.UiKit;

namespace Kvor.Services;

/// <summary>A skin as the rewards pool and the gallery know it.</summary>
public sealed class CustomContentItem : IContentItem
{
    [Authored]
    private string name = "";

    [field: Authored]
    public string Id { get; } = "";

    [field: Authored]
    public InventoryItemType ItemType { get; }

    /// <summary>The skin's name in the enumeration of its kind. Players never see it.</summary>
    [field: Authored]
    public string SkinName { get; } = "";

    [field: Authored]
    public bool IsPremium { get; }

    [field: Authored]
    public AssetLink? Icon { get; }

    [field: Authored]
    public AssetLink? InactiveIcon { get; }

    [field: Authored]
    public AssetLink? PreviewObject { get; }

    /// <summary>What players call it.</summary>
    public string DisplayName => name;

    public string SkinTypeName => SkinName;

    public InventoryItemType GetItemType => ItemType;

    public bool IsReceived => KitServices.GetRequiredService<IRewardsPool>().IsReceived(Id);

    public Sprite? GetIcon() => Icon?.GetSprite();

    public Sprite? GetInactiveIcon() => InactiveIcon?.GetSprite();

    public SceneObject? GetPreviewObject() => PreviewObject?.GetAsset() as SceneObject;
}
