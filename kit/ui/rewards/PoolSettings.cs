namespace Modules.UiKit;

/// <summary>How the gallery shows a list of the rewards pool, and what may be done there.</summary>
public sealed class PoolSettings
{
    /// <summary>Place of its tab.</summary>
    [field: Authored] public int Order { get; }

    [field: Authored] public Sprite? Icon { get; }

    /// <summary>In the game's own currency, for one item.</summary>
    [field: Authored] public int UnlockPrice { get; }

    [field: Authored] public bool IsVisibleInGallery { get; }
    [field: Authored] public bool IsPurchasableInGallery { get; }

    /// <summary>An owned item can be worn.</summary>
    [field: Authored] public bool IsItemsSelectable { get; }
}
