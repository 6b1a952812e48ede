namespace Kvor.Services;

/// <summary>Which skins can be won: none that everybody has from the start, and none of an event.</summary>
public static class RewardItemTypesPicker
{
    public static readonly IReadOnlyList<string> Exclusions = ["bonus", "kitchen", "pirates", "isles", "none"];

    public static List<PlumberSkinType> GetPlumberSkinTypes() => GetSkinTypes<PlumberSkinType>(InventoryItemType.Plumber);

    public static List<ConnectorType> GetConnectorSkinTypes() => GetSkinTypes<ConnectorType>(InventoryItemType.Connector);

    public static List<PetType> GetPetSkinTypes() => GetSkinTypes<PetType>(InventoryItemType.Pet);

    internal static IEnumerable<InventoryItem> GetAll() =>
    [
        .. GetPlumberSkinTypes().Select(static skin => new InventoryItem(InventoryItemType.Plumber, skin, isTaken: false)),
        .. GetConnectorSkinTypes().Select(static skin => new InventoryItem(InventoryItemType.Connector, skin, isTaken: false)),
        .. GetPetSkinTypes().Select(static skin => new InventoryItem(InventoryItemType.Pet, skin, isTaken: false)),
    ];

    private static List<TSkin> GetSkinTypes<TSkin>(InventoryItemType kind)
        where TSkin : struct, Enum =>
        [
            .. Enum.GetValues<TSkin>()
                .Where(static skin => !Exclusions.Any(word => $"{skin}".Contains(word, StringComparison.OrdinalIgnoreCase)))
                .Where(skin => !Skins.StartingInventoryItems.Contains(new InventoryItem(kind, skin, isTaken: false))),
        ];
}
