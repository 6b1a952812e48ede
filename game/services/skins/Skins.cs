using Modules.UiKit;

namespace Kvor.Services;

/// <summary>What the player wears now. Every question reads the preferences: ask when something is built, not in every frame.</summary>
public sealed class Skins(IPrefsService prefsService)
{
    public const PlumberSkinType StartingPlumberSkin = PlumberSkinType.Plumber;
    public const ConnectorType StartingConnector = ConnectorType.Default;
    public const PetType StartingPet = PetType.None;

    /// <summary>Everybody owns them from the start.</summary>
    public static IReadOnlyList<InventoryItem> StartingInventoryItems =>
    [
        new(InventoryItemType.Plumber, StartingPlumberSkin, isTaken: true),
        new(InventoryItemType.Connector, StartingConnector, isTaken: true),
        new(InventoryItemType.Pet, StartingPet, isTaken: true),
    ];

    public PlumberSkinType PlumberSkin
    {
        get => Read<PlumberSkinType>(PrefsKeys.Upgrade.PlumberSkin) ?? Default(StartingPlumberSkin, "AllPlumbers", "plumber_plumber");
        set => Wear(new InventoryItem(InventoryItemType.Plumber, value, isTaken: false));
    }

    public ConnectorType Connector
    {
        get => Read<ConnectorType>(PrefsKeys.Upgrade.ConnectorSkin) ?? Default(StartingConnector, "AllConnectors", "connector_default");
        set => Wear(new InventoryItem(InventoryItemType.Connector, value, isTaken: false));
    }

    public PetType Pet
    {
        get => Read<PetType>(PrefsKeys.Upgrade.PetSkin) ?? StartingPet;
        set => Wear(new InventoryItem(InventoryItemType.Pet, value, isTaken: false));
    }

    /// <summary>What somebody really puts on who is told to wear a skin. One of a later version is stored as it is, but nobody has it here.</summary>
    public static PlumberSkinType Known(PlumberSkinType skin) => Enum.IsDefined(skin) ? skin : StartingPlumberSkin;

    /// <inheritdoc cref="Known(PlumberSkinType)"/>
    public static ConnectorType Known(ConnectorType skin) => Enum.IsDefined(skin) ? skin : StartingConnector;

    /// <summary>The voices of the characters follow it.</summary>
    public bool IsCurrentSkinFemale() => PlumberSkin is PlumberSkinType.PlumberGirl or PlumberSkinType.Harley;

    public bool IsWorn(InventoryItem skin) =>
        skin.ItemType switch
        {
            InventoryItemType.Plumber => PlumberSkin == skin.AsPlumberSkin(),
            InventoryItemType.Connector => Connector == skin.AsConnectorSkin(),
            InventoryItemType.Pet => Pet == skin.AsPetSkin(),
            _ => false,
        };

    /// <summary>Puts a skin on; the gallery shows it as the chosen one.</summary>
    public void Wear(InventoryItem skin)
    {
        string? key = skin.ItemType switch
        {
            InventoryItemType.Plumber => PrefsKeys.Upgrade.PlumberSkin,
            InventoryItemType.Connector => PrefsKeys.Upgrade.ConnectorSkin,
            InventoryItemType.Pet => PrefsKeys.Upgrade.PetSkin,
            _ => null,
        };
        if (key is null)
            return;
        prefsService.SetString(key, skin.AsEnum().ToString());
        if (KitServices.GetService<IContentDatabase>() is CustomContentDatabase skins)
            Select($"All{skin.ItemType}s", skins.Find(skin)?.Id ?? "");
    }

    public void SetStartSkins(InventoryItemType itemType)
    {
        foreach (var skin in StartingInventoryItems)
            if (skin.ItemType == itemType)
                Wear(skin);
    }

    /// <summary>Puts on what a reward of the rewards pool stands for. Where it stands for nothing, all stays as it is.</summary>
    public void SetSkinByRewardId(string id)
    {
        if (KitServices.GetService<IContentDatabase>()?.Get(id) is { } found)
            Wear(((CustomContentItem)found).CreateInventoryItem());
        else
            Log.Error($"The reward '{id}' cannot be worn: the content database does not know it.");
    }

    private static void Select(string list, string rewardId)
    {
        // Each change is stored, and a new player is asked what he wears for every hose.
        if (KitServices.GetService<IRewardsPool>() is { } pool && pool.GetSelectedItem(list) != rewardId)
            pool.SetSelectedItem(list, rewardId);
    }

    /// <summary>"None" is as good as nothing.</summary>
    private T? Read<T>(string key)
        where T : struct, Enum => Enum.TryParse(prefsService.GetString(key, null), out T skin) && !skin.Equals(default(T)) ? skin : null;

    /// <summary>The gallery is told what is worn, although the player never chose it.</summary>
    private static T Default<T>(T skin, string list, string rewardId)
    {
        Select(list, rewardId);
        return skin;
    }
}
