using Modules.Builder;
using Modules.General;

namespace Modules.UiKit;

/// <summary>The flow of a small game with everything that the kit has. Games begin with a copy of it, and make it their own.</summary>
public static class FlowKitBuilder
{
    private const int KeysForChestRoom = 3;
    private const int StarsOfALevel = 2;
    private const int WheelSlots = 8;

    public static void BuildQuellan(ISequencer sequencer)
    {
        var values = Services.AbTestService?.TestsData.Values.OfType<IRouletteAbTestData>().FirstOrDefault() ?? new QuellanAbTestData();
        var loader = sequencer.CreateState<LoaderState>(State.Loader, "LoaderScreen", null);
        var runs = sequencer.CreateState<RunsCounterState>("rc", "$runs", null);
        runs.data = DataStateService.Instance;
        var main = sequencer.CreateState(State.Main, UiScreenType.Main, Menu(sequencer));
        var gameplay = sequencer.CreateState(State.Game, UiScreenType.Ingame, null);
        var win = sequencer.CreateState(State.ResultWin, UiScreenType.ResultUnlock, new ResultUnlockSettings { StarsReward = StarsOfALevel });
        var singleChest = sequencer.CreateState(State.SingleChest, UiScreenType.SingleChest, null);
        var nineChest = sequencer.CreateState(State.NineChest, UiScreenType.ChestRoom, null);
        var roulette = sequencer.CreateState(State.Roulette, UiScreenType.Roulette, Wheel(values));
        var powerMeter = sequencer.CreateState(State.PowerMeter, UiScreenType.PowerMeter, Strength(values));
        var collection = sequencer.CreateState(State.Collection, UiScreenType.Gallery, new GallerySettings());
        var freeLook = sequencer.CreateState<BuilderFreeLookState>(State.BuilderFreeLook, null, Town());
        var unlock = sequencer.CreateState<BuilderUnlockState>(State.BuilderUnlock, null, Town());
        var store = sequencer.CreateState(State.ItemStore, UiScreenType.ThreeItemShop, new ThreeItemShopScreenSettings { GetRewardForSlot = slot => Coins(values, slot) });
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

    private static RouletteSettings Wheel(IRouletteAbTestData values) =>
        new()
        {
            RouletteRewardContainers = [.. Enumerable.Range(0, WheelSlots).Select(static _ => new RouletteRewardContainer(weight: 1))],
            RouletteUpdateInterval = TimeSpan.FromSeconds(values.RouletteRefreshInterval),
            GetRewardForSlot = slot => Coins(values, slot),
        };

    private static PowerMeterSettings Strength(IRouletteAbTestData values) => new() { CurrencyReward = Coins(values, 0), GetRewardForSlot = slot => Coins(values, slot) };

    private static Reward Coins(IRouletteAbTestData values, int slot) =>
        Reward.CreateCurrencyReward(values.RouletteCurrencyRewards[slot % values.RouletteCurrencyRewards.Count], null);
}
