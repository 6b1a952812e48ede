using Modules.UiKit;

namespace Kvor.Services;

/// <summary>What the player wears now. Every question reads the preferences: ask when something is built, not in every frame.</summary>
public sealed class Skins(IPrefsService prefsService)
{
    public const PlumberSkinType StartingPlumberSkin = PlumberSkinType.Plumber;
    public const ConnectorType StartingConnector = ConnectorType.Default;
    public const PetType StartingPet = PetType.None;

    private const string AllPlumbers = "AllPlumbers";
    private const string AllConnectors = "AllConnectors";
    private const string AllPets = "AllPets";

    /// <summary>Everybody owns them from the start.</summary>
    public static IReadOnlyList<InventoryItem> StartingInventoryItems =>
    [
        new(InventoryItemType.Plumber, StartingPlumberSkin, isTaken: true),
        new(InventoryItemType.Connector, StartingConnector, isTaken: true),
        new(InventoryItemType.Pet, StartingPet, isTaken: true),
    ];

    public PlumberSkinType PlumberSkin
    {
        get => Read<PlumberSkinType>(PrefsKeys.Upgrade.PlumberSkin) ?? Default(StartingPlumberSkin, AllPlumbers, "plumber_plumber");
        set => Write(PrefsKeys.Upgrade.PlumberSkin, value);
    }

    public ConnectorType Connector
    {
        get => Read<ConnectorType>(PrefsKeys.Upgrade.ConnectorSkin) ?? Default(StartingConnector, AllConnectors, "connector_default");
        set => Write(PrefsKeys.Upgrade.ConnectorSkin, value);
    }

    public PetType Pet
    {
        get => Read<PetType>(PrefsKeys.Upgrade.PetSkin) ?? StartingPet;
        set => Write(PrefsKeys.Upgrade.PetSkin, value);
    }

    /// <summary>The voices of the characters follow it.</summary>
    public bool IsCurrentSkinFemale() => PlumberSkin is PlumberSkinType.PlumberGirl or PlumberSkinType.Harley;

    public void SetStartSkins(InventoryItemType itemType)
    {
        switch (itemType)
        {
            case InventoryItemType.Plumber:
                PlumberSkin = StartingPlumberSkin;
                break;
            case InventoryItemType.Connector:
                Connector = StartingConnector;
                break;
            case InventoryItemType.Pet:
                Pet = StartingPet;
                break;
        }
    }

    /// <summary>Puts on what a reward of the rewards pool stands for. Where it stands for nothing, all stays as it is.</summary>
    public void SetSkinByRewardId(string id)
    {
        if (KitServices.GetService<IContentDatabase>()?.Get(id) is not { } found)
        {
            Log.Error($"The reward '{id}' cannot be worn: the content database does not know it.");
            return;
        }
        var item = (CustomContentItem)found;
        switch (item.ItemType)
        {
            case InventoryItemType.Plumber:
                var plumber = Enum.Parse<PlumberSkinType>(item.SkinName);
                Select(AllPlumbers, id);
                PlumberSkin = plumber;
                break;
            case InventoryItemType.Connector:
                var connector = Enum.Parse<ConnectorType>(item.SkinName);
                Select(AllConnectors, id);
                Connector = connector;
                break;
            case InventoryItemType.Pet:
                var pet = Enum.Parse<PetType>(item.SkinName);
                Select(AllPets, id);
                Pet = pet;
                break;
        }
    }

    private static void Select(string list, string rewardId) => KitServices.GetService<IRewardsPool>()?.SetSelectedItem(list, rewardId);

    private T? Read<T>(string key)
        where T : struct, Enum => Enum.TryParse(prefsService.GetString(key, null), out T skin) ? skin : null;

    private void Write<T>(string key, T skin)
        where T : struct, Enum => prefsService.SetString(key, skin.ToString());

    /// <summary>The gallery is told what is worn, although the player never chose it.</summary>
    private static T Default<T>(T skin, string list, string rewardId)
    {
        Select(list, rewardId);
        return skin;
    }
}
