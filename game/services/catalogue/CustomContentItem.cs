using Modules.UiKit;

namespace Kvor.Services;

/// <summary>A skin as the rewards pool and the gallery know it.</summary>
public sealed class CustomContentItem : IContentItem
{
    [field: Authored]
    public string Id { get; } = "";

    [field: Authored]
    public InventoryItemType ItemType { get; }

    /// <summary>The skin's name in the enumeration of its kind.</summary>
    [field: Authored]
    public string SkinName { get; } = "";

    [field: Authored]
    public bool IsPremium { get; }

    public string DisplayName => SkinName;

    public string SkinTypeName => SkinName;

    public InventoryItemType GetItemType => ItemType;

    public Sprite? GetIcon() => null;

    public Sprite? GetInactiveIcon() => null;

    public SceneObject? GetPreviewObject() => null;
}
