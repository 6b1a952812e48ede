using System.Globalization;

namespace Kvor.Services;

/// <summary>One skin. Two items are equal when they are the same skin, whether or not the player has looked at it.</summary>
public sealed class InventoryItem : IEquatable<InventoryItem>
{
    private readonly Enum itemEnum;

    /// <param name="itemEnum">The skin: a value of any enumeration, which need not be the one that belongs to the kind.</param>
    public InventoryItem(InventoryItemType itemType, Enum itemEnum, bool isTaken)
    {
        ItemType = itemType;
        ArgumentNullException.ThrowIfNull(itemEnum);
        this.itemEnum = itemEnum;
        IsTaken = isTaken;
    }

    public static IReadOnlyDictionary<InventoryItemType, Type> ItemTypeToEnum { get; } = new Dictionary<InventoryItemType, Type>
    {
        [InventoryItemType.Plumber] = typeof(PlumberSkinType),
        [InventoryItemType.Connector] = typeof(ConnectorType),
        [InventoryItemType.Pet] = typeof(PetType),
    };

    public InventoryItemType ItemType { get; }

    /// <summary>The player has tapped it in the shop: until then an owned item counts as new.</summary>
    public bool IsTaken { get; set; }

    private int Number => Convert.ToInt32(itemEnum, CultureInfo.InvariantCulture);

    /// <summary>Any number will do, also one that names no skin.</summary>
    public static Enum AsEnum(InventoryItemType itemType, int enumInt) => (Enum)Enum.ToObject(ItemTypeToEnum[itemType], enumInt);

    /// <summary>The skin as a value of the enumeration that belongs to its kind.</summary>
    public Enum AsEnum() => AsEnum(ItemType, Number);

    public T AsEnum<T>() => typeof(T).IsEnum ? (T)Enum.ToObject(typeof(T), Number) : (T)(object)itemEnum;

    public PlumberSkinType AsPlumberSkin() => AsEnum<PlumberSkinType>();

    public ConnectorType AsConnectorSkin() => AsEnum<ConnectorType>();

    public PetType AsPetSkin() => AsEnum<PetType>();

    public bool Equals(InventoryItem? other) => other is not null && ItemType == other.ItemType && itemEnum.Equals(other.itemEnum);

    public override bool Equals(object? obj) => Equals(obj as InventoryItem);

    public override int GetHashCode() => (int)ItemType + Number;

    /// <summary>The kind alone: this text names rewards in statistics.</summary>
    public override string ToString() => ItemType.ToString();
}
