using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;

/// <summary>Starts all services, and then the game.</summary>
public sealed class GameStart : Component
{
    [Authored] private ExternalPluginsServicesInitialization servicesInitialization;

    private readonly StartClock clock = new();
    private NotificationsController? notificationsController;

    private static GameManager Game => GameManager.Instance!;

    protected override void Started() => servicesInitialization.Initialize(BeginOrTell);

    private void BeginOrTell()
    {
        try
        {
            Begin();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            NothingToPlay.Tell();
        }
    }

    /// <summary>All services have started.</summary>
    private void Begin()
    {
        var hub = ServicesHub.Instance;
        TakeTestedValues();
        notificationsController = new NotificationsController();
        notificationsController.Initialize();
        clock.Mark("settings");
        hub.LevelService.Initialize();
        clock.Mark("levels");
        if (KitServices.StatisticsManager is { } statistics)
            statistics.CurrentLevelNumber = hub.PlayerDataService.CurrentLevel;
        TitleScreen.Instance?.OnLoaderHide += Announce;
        TitleScreen.Instance?.Hide();
        KitServices.AdvertisingManager?.CreateInactivityTimer();
        StartGame(hub);
        hub.OwedRewards.PayAll();
        clock.Mark("music");
        var sequencer = new FlowSequencer();
        Game.Sequencer = sequencer;
        new CustomFlowKitBuilder(Game, hub).BuildSkarnel(sequencer);
        Game.SequencerListener = new SequencerListener(sequencer);
        sequencer.SetState(CustomFlowKitBuilder.RunsCounter, suspendCurrent: false, StateExitType.Exit);
        clock.Mark("first screen");
        clock.Tell();
    }

    /// <summary>The first level has begun behind the title, where nobody would have seen what it is about.</summary>
    private static void Announce()
    {
        if (ServicesHub.Instance.LevelService.ActiveLevel is { ActiveSegment: not null } level)
            level.RepeatPopup();
    }

    private void StartGame(ServicesHub hub)
    {
        var music = Game.Music = new GameMusic(hub.Sounds);
        music.Start();
        hub.GameEventService.LevelEvents.SubLevelFinished += result =>
        {
            // Whoever begins anew or goes on hears no fanfare.
            if (result is CommonEvents.LevelResult.Complete or CommonEvents.LevelResult.Fail)
                music.StepBack();
        };
        Game.SetMusic(MusicState.Lobby);
        var player = hub.PlayerDataService;
        if (player.IsFirstVisit)
        {
            hub.CurrencyService.EarnMoney(DataHub.Instance.Shop.InitCoinsCount);
            // The first run goes straight into a level, with its own music.
            Game.SetMusic(MusicState.None);
        }
        player.IsFirstVisit = false;
    }

    /// <summary>What a remote test has sent holds over the settings. One that cannot be read leaves them as they are.</summary>
    private void TakeTestedValues()
    {
        try
        {
            Game.AbTestData = KitServices.AbTestService.GetAbTestData();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
        }
        DataHub.Instance.HoseData.UpdateAbTestValues(Game.AbTestData);
        DataHub.Instance.Shop.UpdateAbTestValues(Game.AbTestData);
        DataHub.Instance.Levels.UpdateAbTestValues(Game.AbTestData);
    }
}
