using Modules.General;

namespace Modules.UiKit;

/// <inheritdoc cref="IContentItem"/>
public class ContentItem : IContentItem
{
    [field: Authored] public string Id { get; } = "";
    [field: Authored] public string DisplayName { get; } = "";
    [field: Authored] public bool IsPremium { get; }
    [field: Authored] public AssetLink? Icon { get; }
    [field: Authored] public AssetLink? InactiveIcon { get; }
    [field: Authored] public AssetLink? PreviewObject { get; }

    public Sprite? GetIcon() => Icon?.GetSprite();

    public Sprite? GetInactiveIcon() => InactiveIcon?.GetSprite();

    public SceneObject? GetPreviewObject() => PreviewObject?.GetAsset() as SceneObject;
}
