using Modules.General;

namespace Modules.UiKit;

public static partial class ExtensionMethods
{
    /// <summary>The linked picture, loaded now where it was not yet; nothing where the link leads to none.</summary>
    public static Sprite? GetSprite(this AssetLink link) => AsSprite(link.GetAsset());

    /// <inheritdoc cref="GetSprite"/>
    public static void GetSpriteAsync(this AssetLink link, Action<Sprite?> callback) => link.GetAssetAsync(asset => callback(AsSprite(asset)));

    /// <summary>Its colour stays.</summary>
    public static void SetAlpha(this Image image, float alpha) => image.Alpha = alpha;

    /// <inheritdoc cref="SetAlpha(Image, float)"/>
    public static void SetAlpha(this RawImage image, float alpha) => image.Alpha = alpha;

    /// <summary>No two neighbours are the wrong way round.</summary>
    public static bool IsSorted<T>(this IList<T> list, Comparison<T> comparison)
    {
        for (int i = 1; i < list.Count; i++)
            if (comparison(list[i - 1], list[i]) > 0)
                return false;
        return true;
    }

    private static Sprite? AsSprite(EngineObject? asset) =>
        asset switch
        {
            Sprite sprite => sprite,
            Texture texture => new Sprite(texture),
            _ => null,
        };
}
