using Kvor.Gui;
using Kvor.Services;
using Kvor.Town;
using Modules.UiKit;

namespace Scenes;

/// <summary>Every screen and popup of the game by its key, with what it needs to be shown: for those who want to see them all.</summary>
public static class Showings
{
    public static IEnumerable<string> Keys
    {
        get
        {
            var manager = Assets.Load<UiManager>("Prefabs/Gui/UiManager")!;
            return [.. manager.ScreenManager.ItemsTemplates.Keys, .. manager.PopupManager.ItemsTemplates.Keys];
        }
    }

    /// <summary>Runs the game in its first level, with no screen over it, and nobody reacts to one that closes.</summary>
    /// <param name="waitUntil">Runs frames.</param>
    public static void Begin(Action<Func<bool>> waitUntil)
    {
        Preferences.Set("was_privacy_popups_shown", 1);
        Assets.Load<SceneObject>("Scenes/Game")!.Copy();
        waitUntil(static () => ServicesHub.Instance.LevelService.ActiveLevel?.ActiveSegment is not null);
        var flow = GameManager.Instance!.Sequencer!;
        flow.SetState(flow.CreateState("rests", null, null), suspendCurrent: false, StateExitType.Exit);
        var manager = UiManager.Instance!;
        manager.ScreenManager.HideCurrent(null, null);
        waitUntil(() => manager.ScreenManager.CurrentlyAnimatingItems.Count == 0 && manager.PopupManager.ActiveItems.Count == 0);
    }

    public static void Show(string key) => UiManager.Instance!.Show(key, SettingsOf(key), null);

    /// <summary>What the game itself would hand to it.</summary>
    public static IScreenSettings? SettingsOf(string key)
    {
        var hub = ServicesHub.Instance;
        var flow = GameManager.Instance!.Sequencer!;
        return key switch
        {
            UiScreenType.Collections or UiScreenType.Skins => new CustomGallerySettings(flow, hub.ShopService, hub.CurrencyService),
            UiScreenType.SingleChest =>
                new CustomSingleChestSettings(hub.Chests.SingleChest.GetRewardItem()!, hub.ShopService, hub.PlayerDataService, hub.GameEventService.ChestEvents),
            UiScreenType.ChestRoom => new CustomChestRoomSettings(hub.Chests.NineChests, hub.ShopService, hub.CurrencyService, hub.PlayerDataService),
            UiScreenType.ResultWin or UiScreenType.ResultLose =>
                new ResultUnlockSettings { StarsReward = 3, CoinsReward = 120, CoinsRewardMultiplier = 3, GetCurrency = hub.CurrencyService.GetMoney },
            UiScreenType.Builder => new CustomBuilderSettings(GameManager.Instance.GameRoot, hub.CurrencyService),
            UiScreenType.PowerMeter3D =>
                new PowerMeter3DSettings { PowerMeterRoot = GameManager.Instance.GameRoot, CurrencyReward = Coins(100), GetRewardForSlot = static slot => Coins(100 * slot) },
            UiPopupType.Message => new PopupMessageSettings { Message = "Cannot receive Terms and Policy URL" },
            UiPopupType.Unlock or UiPopupType.NewItemUnlock => new PopupUnlockSettings { RewardAmount = 500 },
            _ => StateOf(key) is { } state ? flow.GetState(state)!.Settings : null,
        };
    }

    private static Reward Coins(int amount) => Reward.CreateCurrencyReward(amount, icon: null);

    /// <summary>Of a screen whose state keeps its settings.</summary>
    private static string? StateOf(string key) =>
        key switch
        {
            UiScreenType.Main => State.Main,
            UiScreenType.Ingame => State.Game,
            UiScreenType.Roulette => State.Roulette,
            UiScreenType.PowerMeter => State.PowerMeter,
            UiScreenType.ThreeItemShop => State.ItemStore,
            UiPopupType.Settings => State.Settings,
            _ => null,
        };
}
