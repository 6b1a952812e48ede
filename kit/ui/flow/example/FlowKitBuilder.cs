using Modules.Builder;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The flow of a small game with everything that the kit has. Games begin with a copy of it, and make it their own.</summary>
public static class FlowKitBuilder
{
    private const int KeysForChestRoom = 3;
    private const int StarsOfALevel = 2;

    /// <param name="coin">What money looks like where it is a prize.</param>
    public static void BuildQuellan(ISequencer sequencer, Sprite? coin = null)
    {
        var values = Services.AbTestService?.TestsData.Values.OfType<IRouletteAbTestData>().FirstOrDefault() ?? new QuellanAbTestData();
        var prizes = new QuellanPrizes(values, coin);
        var loader = sequencer.CreateState<LoaderState>(State.Loader, "LoaderScreen", null);
        var runs = sequencer.CreateState<RunsCounterState>("rc", "$runs", null);
        runs.data = DataStateService.Instance;
        var main = sequencer.CreateState(State.Main, UiScreenType.Main, Menu(sequencer));
        var gameplay = sequencer.CreateState(State.Game, UiScreenType.Ingame, null);
        var win = sequencer.CreateState(State.ResultWin, UiScreenType.ResultUnlock, new ResultUnlockSettings { StarsReward = StarsOfALevel });
        var singleChest = sequencer.CreateState(State.SingleChest, UiScreenType.SingleChest, prizes.SingleChest());
        var nineChest = sequencer.CreateState(State.NineChest, UiScreenType.ChestRoom, prizes.ChestRoom());
        var roulette = sequencer.CreateState(State.Roulette, UiScreenType.Roulette, prizes.Wheel());
        var powerMeter = sequencer.CreateState(State.PowerMeter, UiScreenType.PowerMeter, prizes.Strength());
        var collection = sequencer.CreateState(State.Collection, UiScreenType.Gallery, new GallerySettings());
        var freeLook = sequencer.CreateState<BuilderFreeLookState>(State.BuilderFreeLook, null, Town());
        var unlock = sequencer.CreateState<BuilderUnlockState>(State.BuilderUnlock, null, Town());
        var store = sequencer.CreateState(State.ItemStore, UiScreenType.ThreeItemShop, prizes.Stall());
        var rateUs = sequencer.CreateState<RateUsState>(State.RateUs, null, null);
        var settings = sequencer.CreateState(State.Settings, UiPopupType.Settings, new PopupSettingsSettings());
        rateUs.IsExclusiveUI = settings.IsExclusiveUI = false;

        loader.GoesTo(runs);
        runs.GoesTo(roulette, IsWheelFree).GoesTo(main, () => runs.Runs > 1).GoesTo(gameplay);
        main.GoesTo(gameplay, Transition.ToGameplay)
            .GoesTo(roulette, Transition.ToRoulette, StateExitType.Rollback)
            .GoesTo(freeLook, Transition.ToBuilder, StateExitType.Rollback)
            .GoesTo(collection, Transition.ToShop, StateExitType.Rollback)
            .GoesTo(settings, Transition.ToSettings, StateExitType.Rollback);
        collection.GoesTo(main);
        gameplay.GoesTo(win, Transition.ToResult);
        win.GoesTo(rateUs, static () => !RateUsSettings.Instance.WasGameRateShown);
        GoesToTown(win);
        GoesToTown(rateUs);
        GoesToChests(unlock);
        GoesToStrength(nineChest);
        GoesToStrength(singleChest);
        GoesToStore(powerMeter);
        GoesHome(store);
        roulette.GoesTo(main);

        void GoesToTown(SequencerState state)
        {
            state.GoesTo(unlock, Transition.ToBuilderUnlock);
            GoesToChests(state);
        }

        void GoesToChests(SequencerState state)
        {
            state.GoesTo(nineChest, static () => Services.StatisticsManager?.CurrentKeysCount >= KeysForChestRoom).GoesTo(singleChest);
            GoesToStrength(state);
        }

        void GoesToStrength(SequencerState state)
        {
            state.GoesTo(powerMeter);
            GoesToStore(state);
        }

        void GoesToStore(SequencerState state)
        {
            state.GoesTo(store);
            GoesHome(state);
        }

        void GoesHome(SequencerState state) => state.GoesTo(roulette, IsWheelFree).GoesTo(main);

        bool IsWheelFree() => RouletteService.IsRouletteAvailable(roulette.Settings);
    }

    private static MainMenuSettings Menu(ISequencer sequencer)
    {
        return new MainMenuSettings
        {
            GetCurrencyAmount = static () => Services.StatisticsManager?.SoftCurrency ?? 0,
            KeysCount = static () => Services.StatisticsManager?.CurrentKeysCount ?? 0,
            OnPlayClicked = Fire(Transition.ToGameplay),
            OnRouletteClicked = Fire(Transition.ToRoulette),
            OnBuilderClicked = Fire(Transition.ToBuilder),
            OnSettingsClicked = Fire(Transition.ToSettings),
            OnShopClicked = Fire(Transition.ToShop),
        };

        Action Fire(string transition) => () => sequencer.ExecuteTransition(transition);
    }

    private static BuilderSettings Town() =>
        new()
        {
            IsEnoughCurrency = static price => Services.StatisticsManager?.SoftCurrency >= price,
            SpendMoney = static price => Services.StatisticsManager?.SoftCurrency -= price,
        };
}
