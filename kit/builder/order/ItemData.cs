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

    public int Price { get; init; }

    public ItemVariant[] Variants { get; init; } = [];
}

/// <summary>One look of a thing to build.</summary>
public sealed class ItemVariant
{
    public string VariantId { get; init; } = "";

    public ItemUnlockType UnlockType { get; init; }

    public Sprite? Sprite { get; init; }
}
