namespace Modules.Builder;

public enum ItemUnlockType
{
    None = 0,

    /// <summary>Paid in the town's currency.</summary>
    Hammers = 1,

    RewardedVideo = 2,
}

/// <summary>Something to build. With one of its looks it stands.</summary>
public sealed class ItemData
{
    public string Id { get; init; } = "";

    /// <summary>What players call it.</summary>
    public string Title { get; init; } = "";

    /// <summary>The kind of trophy that grows by a level with it; most things bring none.</summary>
    public string? Trophy { get; init; }

    public int Price { get; init; }

    public ItemVariant[] Variants { get; init; } = [];
}

/// <summary>One look of a thing to build.</summary>
public sealed class ItemVariant
{
    private const int PicturePixels = 640;

    /// <summary>As the town's own camera sees it.</summary>
    private static readonly Vector3 pictureTurn = new(-23.9f, 50.7f, -26.3f);

    private readonly WeakReference<Photo?> picture = new(null);

    public string VariantId { get; init; } = "";

    public ItemUnlockType UnlockType { get; init; }

    /// <summary>It stands in the town, and its photograph in the panel.</summary>
    public AssetPath<SceneObject> Model { get; init; } = new("");

    /// <summary>
    /// Taken when it is first asked for: nobody reads a whole town to learn what a house costs.
    /// Whoever shows it holds it. A town has dozens, and most are seen once.
    /// </summary>
    public Sprite? Sprite
    {
        get
        {
            if (!picture.TryGetTarget(out var photo))
                picture.SetTarget(photo = new Photo(Model.Load, PicturePixels, pictureTurn));
            return photo;
        }
    }
}
