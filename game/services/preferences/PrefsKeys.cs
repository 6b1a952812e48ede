namespace Kvor.Services;

/// <summary>Under which keys the game remembers what. Players' files hold them: never change one.</summary>
public static class PrefsKeys
{
    public const string CurrentLevel = "current_level";
    public const string MatchesPlayed = "matches_played";
    public const string MoneyAmount = "money_amount";
    public const string StarsAmount = "stars_amount";
    public const string KeysAmount = "keys_amount";
    public const string HammersAmount = "hammers_amount";
    public const string OwedRewards = "owed_rewards";
    public const string ShopGenerationIndex = "shop_generation_index";
    public const string WasFirstSegmentCompletedKey = "was_first_segment_completed";
    public const string WasValveTutorialCompleted = "was_valve_tutorial_completed";
    public const string WasBuilderTutorialCompleted = "was_builder_tutorial_completed";
    public const string WasDecorTutorialCompleted = "was_decor_tutorial_completed";
    public const string WasPinTutorialCompleted = "was_pin_tutorial_completed";
    public const string WasSandTutorialCompleted = "was_sand_tutorial_completed";
    public const string IsFirstVisit = "is_first_game_visit";
    public const string WasChestRoomShowed = "was_chest_room_showed";
    public const string WereNotificationsCreated = "were_notifications_created";
    public const string IsFirstPetAppiaringInLobby = "is_first_pet_appiaring_in_lobby";
    public const string IsFirstPetAppiaringInGame = "is_first_pet_appiaring_in_game";
    public const string WasMenuAnimationShown = "was_menu_animation_shown";
    public const string FirstLaunchTimestamp = "first_launch_timestamp";
    public const string PowerMeterGenerationIndex = "power_meter_generation_index";

    public static class Upgrade
    {
        public const string PlumberSkin = "plumber_skin";
        public const string ConnectorSkin = "connector_skin";
        public const string PetSkin = "pet_skin";
        public const string CurrentUpgrade = "current_upgrade";
        public const string CurrentPlumberSkin = "current_plumber_skin";
    }

    public static class Sounds
    {
        public const string SoundEnabled = "sound_enabled";
        public const string MusicEnabled = "music_enabled";
    }

    public static class Trophy
    {
        public const string BonusKitchen = "bonus_kitchen";
        public const string BonusPirates = "bonus_pirates";
        public const string BossPhone = "boss_phone";
        public const string BossDiamond = "boss_diamond";
        public const string BossSafe = "boss_safe";

        public static string GetKey(TrophyType trophyType) =>
            trophyType switch
            {
                TrophyType.Bonus_Kitchen => BonusKitchen,
                TrophyType.Bonus_Pirates => BonusPirates,
                TrophyType.Boss_Phone => BossPhone,
                TrophyType.Boss_Diamond => BossDiamond,
                TrophyType.Boss_Safe => BossSafe,
                _ => throw new ArgumentOutOfRangeException((string?)null),
            };

        public static string GetTrophyInLobbyKey(TrophyType trophyType) => GetKey(trophyType) + "_in_lobby";
    }

    public static class Inventory
    {
        public const string Items = "inventory_items";
    }

    public static class Chests
    {
        public const string BestPrizeIndex = "best_prize_index";
        public const string SingleChestRewardIndex = "single_chest_reward_index";
        public const string CurrentListIndex = "current_index_list";
    }

    public static class Lobby
    {
        public const string LobbyUnlockWelcomePanelLatestShowLevel = "lobby_unlock_welcome_panel_latest_show_level";
    }

    public static class RateUs
    {
        public const string WasRated = "was_rated";
        public const string WasRateUsShown = "was_rate_us_shown";
    }

    public static class Shop
    {
        public const string ItemTypeIndex = "three_items_shop_type_index";

        public static string GetRewardItemIndexKey(InventoryItemType itemType) => $"reward_{NameOf(itemType)}_index";
    }

    public static class Result
    {
        public const string GetSpecialRewardProgress = "special_reward_progress";
        public const string GetSpecialRewardProgressIndex = "special_reward_progress_index";

        public static string GetSpecialRewardItemIndexKey(InventoryItemType itemType) => $"special_reward_{NameOf(itemType)}_index";
    }

    public static class Roulette
    {
        public const string IsFirstRouletteSpin = "is_first_roulette_show";
        public const string WasRouletteShown = "was_roulette_shown";
        public const string StartTimeKeyPostfix = "start_time_key_postfix";
        public const string FinishTimeKeyPostfix = "finish_time_key_postfix";
        public const string IsRouletteRefreshed = "is_roulette_refreshed";
        public const string LastSpinRouletteReward = "last_spin_roulette_reward";
        public const string RouletteTimer = "roulette_timer";
        public const string WasRefreshedRouletteShowed = "was_refreshed_roulette_showed";
    }

    public static class Themes
    {
        public const string CurrentThemeType = "current_theme_type";
    }

    public static class Builder
    {
        public const string WasBuilderShown = "was_builder_shown";
    }

    private static string NameOf(InventoryItemType itemType) => itemType.ToString().ToLowerInvariant();
}
