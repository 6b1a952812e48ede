namespace Kvor.Services;

/// <summary>Where things stand in the content. Names of enumeration values are part of the paths.</summary>
public static class Paths
{
    public static class Common
    {
        public const string TextureCoin = "Textures/Common/icon_coin";
        public const string TextureTickets = "Textures/Common/Common_Tickets";
    }

    public static class Input
    {
        public const string InputManagerPath = "Prefabs/Input/InputManager";
    }

    public static class Lobby
    {
        public const string LobbyRoom = "Prefabs/Lobby/MenuLobby";
    }

    public static class Tutorial
    {
        public const string TutorialFingerPath = "Prefabs/Gui/Tutorial/TutorFinger";
        public const string TutorialAnnouncerPath = "Prefabs/Gui/Tutorial/TutorAnnouncer";
    }

    public static class Ua
    {
        public const string Cross = "Prefabs/Ua/Ua_cross";
        public const string FPSCounter = "Prefabs/Ua/FPS_Counter";
    }

    public static class Screens
    {
        public const string ScreenTemplatesPrefix = "Prefabs/Gui/Screens/Gui_Screens_";
        public const string FadePanel = "Prefabs/Gui/Common/Gui_Common_FadePanel";
        public const string NewItemUnlockPanel = "Prefabs/Gui/Common/Gui_Common_NewItemUnlockPanel";
        public const string RewardTicketsPanel = "Prefabs/Gui/Common/Gui_Common_RewardTicketsPanel";

        public static readonly string LobbyUnlockedPanel = GetScreenLocalPrefix(ScreenType.Menu) + "LobbyUnlockedPanel";
        public static readonly string LobbyUnlockWelcomePanel = GetScreenLocalPrefix(ScreenType.Menu) + "LobbyUnlockWelcomePanel";

        public static string Get(ScreenType screenType) => ScreenTemplatesPrefix + screenType;

        /// <summary>For the parts that belong to one screen.</summary>
        public static string GetScreenLocalPrefix(ScreenType screenType) => $"Prefabs/Gui/Screens/{screenType}/Gui_Screens_{screenType}_";
    }

    public static class Skins
    {
        public static string GetPlumberSkin(PlumberSkinType type) => Get(InventoryItemType.Plumber, $"{type}");

        public static string GetConnectorSkin(ConnectorType type) => Get(InventoryItemType.Connector, $"{type}");

        public static string GetPetSkin(PetType type) => Get(InventoryItemType.Pet, $"{type}");

        public static string Get(InventoryItemType kind, string skinName) => $"Prefabs/Gui/Rewards/{kind}s/Gui_{kind}_{skinName}";
    }

    public static class Trophies
    {
        public static readonly IReadOnlyDictionary<int, string> TrophyLevels = new Dictionary<int, string>
        {
            [1] = "Bronze",
            [2] = "Silver",
            [3] = "Gold",
        };

        public static string GetObjectPath(TrophyType trophyType, int level) => $"Prefabs/Awards/Awards_{trophyType}_{TrophyLevels[level]}";

        public static int GetMaxLevel() => TrophyLevels.Count;

        public static string GetIconPath(TrophyType trophyType, int level) => $"Textures/Trophy/Trophy_{trophyType}_{TrophyLevels[level]}";
    }

    public static class Vfx
    {
        private const string LobbyItemSpawn = "Prefabs/VFX/Lobby/VFX_Lobby_Item_Spawn";

        /// <param name="itemId">Some items appear in their own way.</param>
        public static string GetLobbyItemSpawn(string? itemId) => string.IsNullOrEmpty(itemId) ? LobbyItemSpawn : $"{LobbyItemSpawn}_{itemId}";
    }
}
