using Kvor.Services;
using Modules.Builder;
using Modules.UiKit;

/// <summary>The lobby with the menu over it. A remote test may leave it out between levels.</summary>
public sealed class MenuSequencerState : SequencerState
{
    /// <summary>Whoever comes from here wants to see the menu.</summary>
    private static readonly string[] aliases = [State.Game, State.Settings, State.BuilderFreeLook, State.Collection, CustomFlowKitBuilder.RunsCounter];

    public ServicesHub hub = null!;

    public override void OnEnter()
    {
        var game = GameManager.Instance!;
        if (KitServices.StatisticsManager is { } statistics && statistics.CurrentLevelNumber != hub.PlayerDataService.CurrentLevel)
            statistics.CurrentLevelNumber = hub.PlayerDataService.CurrentLevel;
        // One that could not begin would be seen behind the menu.
        hub.LevelService.DisposeActiveLevel();
        hub.LevelService.CreateLobby();
        game.SetDefaultValues();
        hub.RateUs.TryShowRateUs();
        if (game.AbTestData.shouldSkipLobby && IsOnTheWay(game))
            CloseState();
        else
            base.OnEnter();
        // Later: the menu is there, whatever is wrong with the town.
        Tween.After(0, static () => (BuilderService.Service as BuilderService)?.Prepare());
    }

    private static bool IsOnTheWay(GameManager game)
    {
        string? from = game.SequencerListener?.LastState?.StateAlias;
        return !aliases.Contains(from) && (from != State.Roulette || game.WasGameStarted);
    }
}
