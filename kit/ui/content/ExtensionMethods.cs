using Modules.General;

namespace Modules.UiKit;

public static partial class ExtensionMethods
{
    /// <summary>The linked picture, loaded now where it was not yet; nothing where the link leads to none.</summary>
    public static Sprite? GetSprite(this AssetLink link) => AsSprite(link.GetAsset());

    /// <inheritdoc cref="GetSprite"/>
    public static void GetSpriteAsync(this AssetLink link, Action<Sprite?> callback) => link.GetAssetAsync(asset => callback(AsSprite(asset)));

    private static Sprite? AsSprite(EngineObject? asset) =>
        asset switch
        {
            Sprite sprite => sprite,
            Texture texture => new Sprite(texture),
            _ => null,
        };
}
