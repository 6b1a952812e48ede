using Kvor.Gui;
using Kvor.Services;
using Kvor.Town;
using Modules.General;
using Modules.UiKit;

/// <summary>The player's whole way: which screen follows which, under which conditions, and with which music.</summary>
public sealed class CustomFlowKitBuilder(GameManager game, ServicesHub hub)
{
    public const string RunsCounter = "rc";
    public const string ResultBonus = "ResultBonus";

    private const int KeysForChestRoom = 3;

    public void BuildSkarnel(ISequencer sequencer)
    {
        var runs = sequencer.CreateState<RunsCounterState>(RunsCounter, "$runs", null);
        runs.data = DataStateService.Instance;
        var main = sequencer.CreateState<MenuSequencerState>(State.Main, "Main", new CustomMainMenuSettings(sequencer, hub.CurrencyService));
        var gameplay = sequencer.CreateState(State.Game, "Ingame", new IngameScreenSettings(sequencer));
        var win = sequencer.CreateState(State.ResultWin, "ResultWin", new CustomResultUnlockSettings(sequencer, hub.CurrencyService));
        var resultBonus = sequencer.CreateState(ResultBonus, "ResultLose", new CustomResultUnlockSettings(sequencer, hub.CurrencyService));
        var singleChest = sequencer.CreateState<SingleChestSequencerState>(State.SingleChest, UiScreenType.SingleChest, null);
        var nineChest = sequencer.CreateState<ChestsRoomSequencerState>(State.NineChest, UiScreenType.ChestRoom, null);
        var collection = sequencer.CreateState<GalleryScreenSequencerState>(State.Collection, "Collections", null);
        var roulette = sequencer.CreateState<RouletteSequencerState>(
            State.Roulette,
            UiScreenType.Roulette,
            new CustomRouletteSettings(hub.ShopService, hub.CurrencyService, hub.PlayerDataService)
        );
        // No way of this game leads there.
        var powerMeter = sequencer.CreateState<PowerMeterSequencerState>(State.PowerMeter, UiScreenType.PowerMeter, new MyPowerMeterSettings(hub.ShopService, hub.CurrencyService));
        var store = sequencer.CreateState<ThreeItemShopSequencerState>(
            State.ItemStore,
            UiScreenType.ThreeItemShop,
            new MyThreeItemsShopScreenSettings(hub.ShopService, hub.CurrencyService, hub.PlayerDataService)
        );
        var freeLook = sequencer.CreateState<CustomBuilderFreeLookState>(State.BuilderFreeLook, null, new CustomBuilderSettings(game.GameRoot, hub.CurrencyService));
        var unlock = sequencer.CreateState<CustomBuilderUnlockState>(State.BuilderUnlock, null, new CustomBuilderSettings(game.GameRoot, hub.CurrencyService));
        var settings = sequencer.CreateState(State.Settings, "Settings", new PopupSettingsSettings());
        settings.IsExclusiveUI = false;
        main.hub = singleChest.hub = nineChest.hub = collection.hub = roulette.hub = hub;
        unlock.currency = hub.CurrencyService;

        AdvertisingLockReasons.SetLockedForScreens(true);
        gameplay.OnEnterEvent += () =>
        {
            AdvertisingLockReasons.SetLockedForScreens(false);
            hub.LevelService.StartLevel();
            game.SetMusic(MusicState.None);
            hub.Input.ChangeInputState(true);
        };
        gameplay.OnExitEvent += () =>
        {
            AdvertisingLockReasons.SetLockedForScreens(true);
            game.SetMusic(MusicState.Lobby);
            hub.Input.ChangeInputState(false);
        };
        Plays(MusicState.Result, win, resultBonus, powerMeter);
        Plays(MusicState.Meta, singleChest, nineChest, roulette, store);
        Plays(MusicState.Builder, freeLook, unlock);

        runs.GoesTo(roulette, IsWheelFree).GoesTo(main, () => runs.Runs > 1).GoesTo(gameplay);
        main.GoesTo(gameplay, Transition.ToGameplay)
            .GoesTo(freeLook, Transition.ToBuilder, StateExitType.Rollback)
            .GoesTo(roulette, Transition.ToRoulette, StateExitType.Rollback)
            .GoesTo(collection, Transition.ToShop, StateExitType.Rollback);
        main.MakeTransition(settings).SetAlias(Transition.ToSettings).SetExitType(StateExitType.Rollback).SetShouldSuspendState(true);
        collection.GoesTo(main, Transition.ToMain);
        // A level that could not begin has no result: it leads home.
        gameplay
            .GoesTo(resultBonus, ResultBonus, OnlyByName)
            .GoesTo(win, Transition.ToResult, OnlyByName)
            .GoesTo(main, Transition.ToMain)
            .GoesTo(gameplay, Transition.ToGameplay);
        foreach (var result in new[] { win, resultBonus })
        {
            result.OnEnterEvent += () =>
            {
                if (HasTown())
                    unlock.BringStars();
            };
            result.GoesTo(unlock, Transition.ToBuilderUnlock, HasTown);
            GoesToChests(result);
        }
        GoesToChests(unlock);
        GoesToShop(singleChest);
        GoesToShop(nineChest);
        GoesOn(store);
        roulette.GoesTo(main);

        void GoesToChests(SequencerState state)
        {
            state.GoesTo(singleChest, () => Keys < KeysForChestRoom && HasMeta).GoesTo(nineChest, () => Keys >= KeysForChestRoom && HasMeta);
            GoesToShop(state);
        }

        void GoesToShop(SequencerState state)
        {
            state.GoesTo(store, () => HasMeta);
            GoesOn(state);
        }

        void GoesOn(SequencerState state) => state.GoesTo(roulette, () => IsWheelFree() && HasMeta).GoesTo(main);

        bool HasTown() => game.AbTestData.isBuilderTurnedOn;

        bool IsWheelFree() => RouletteService.IsRouletteAvailable(roulette.Settings);

        static bool OnlyByName() => false;
    }

    private static int Keys => KitServices.StatisticsManager?.CurrentKeysCount ?? 0;

    private bool HasMeta => hub.UaService.Misc.ShouldShowMetaFeatures;

    private void Plays(MusicState music, params SequencerState[] states)
    {
        foreach (var state in states)
        {
            state.OnEnterEvent += () => game.SetMusic(music);
            state.OnExitEvent += () => game.SetMusic(MusicState.Lobby);
        }
    }
}
