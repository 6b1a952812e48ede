using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Game;

/// <summary>Where the game starts from, and where the rest of it finds the scene's roots and cameras, the music and the flow of screens.</summary>
public sealed class GameManager : SingletonComponent<GameManager>
{
    [Authored]
    private Transform gameRoot;

    [Authored]
    private Canvas? guiRoot;

    [Authored]
    private Canvas? lateGuiRoot;

    [Authored]
    private Camera gameCamera;

    [Authored]
    private Camera? guiCamera;

    [Authored]
    private SceneObject? gameLight;

    /// <summary>None in a scene that shows one thing only: then nothing starts by itself.</summary>
    [Authored]
    private ExternalPluginsServicesInitialization? servicesInitialization;

    private GameMusic? music;
    private CameraTweener? cameraTweener;
    private NotificationsController? notificationsController;

    /// <summary>Parent of the level, the lobby and loose effects.</summary>
    public Transform GameRoot => gameRoot;

    public Canvas? GuiRoot => guiRoot;

    /// <summary>Drawn above all else of the interface.</summary>
    public Canvas? LateGuiRoot => lateGuiRoot;

    /// <summary>Shows the world; fingers are translated into the world through it.</summary>
    public Camera GameCamera => gameCamera;

    public Camera? GuiCamera => guiCamera;

    public SceneObject? GameLight => gameLight;

    /// <summary>The values that remote tests may change.</summary>
    public AbTestData AbTestData { get; private set; } = new();

    /// <summary>Decides which screen comes next. None in a scene that shows one thing only.</summary>
    public ISequencer? Sequencer { get; set; }

    public SequencerListener? SequencerListener { get; set; }

    /// <summary>The screen over the running level, where there is one.</summary>
    public IInGameScreen? InGameScreen { get; set; }

    /// <summary>A level has been started in this run.</summary>
    public bool WasGameStarted { get; set; }

    public void SetMusic(MusicState musicState) => music?.Set(musicState);

    /// <summary>The menu sees the scene as it was made.</summary>
    public void SetDefaultValues()
    {
        cameraTweener?.SetBaseValues();
        gameCamera.Owner.IsActive = true;
    }

    protected override void Created()
    {
        base.Created();
        cameraTweener = World.First<CameraTweener>(evenInactive: true);
    }

    protected override void Started() => servicesInitialization?.Initialize(BeginOrTell);

    /// <summary>Behind the title nobody would ever learn why nothing comes.</summary>
    private void BeginOrTell()
    {
        try
        {
            Begin();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
            Dialog.Ask(
                "NOTHING TO PLAY",
                "Files of the game are missing or damaged. Please install it again: your progress is kept.",
                new DialogAnswer("QUIT", Application.Quit, IsMain: true)
            );
        }
    }

    /// <summary>All services have started.</summary>
    private void Begin()
    {
        var hub = ServicesHub.Instance;
        TakeTestedValues();
        notificationsController = new NotificationsController();
        notificationsController.Initialize();
        hub.LevelService.Initialize();
        if (KitServices.StatisticsManager is { } statistics)
            statistics.CurrentLevelNumber = hub.PlayerDataService.CurrentLevel;
        LoaderScreen.Instance?.Hide();
        KitServices.AdvertisingManager?.CreateInactivityTimer();
        StartGame(hub);
        hub.OwedRewards.PayAll();
        var sequencer = new FlowSequencer();
        Sequencer = sequencer;
        new CustomFlowKitBuilder(this, hub).BuildSkarnel(sequencer);
        SequencerListener = new SequencerListener(sequencer);
        sequencer.SetState(CustomFlowKitBuilder.RunsCounter, suspendCurrent: false, StateExitType.Exit);
    }

    private void StartGame(ServicesHub hub)
    {
        music = new GameMusic(hub.Sounds);
        music.Start();
        hub.GameEventService.LevelEvents.SubLevelFinished += _ => music.StepBack();
        SetMusic(MusicState.Lobby);
        var player = hub.PlayerDataService;
        if (player.IsFirstVisit)
        {
            hub.CurrencyService.EarnMoney(DataHub.Instance.Shop.InitCoinsCount);
            // The first run goes straight into a level, with its own music.
            SetMusic(MusicState.None);
        }
        player.IsFirstVisit = false;
    }

    /// <summary>What a remote test has sent holds over the settings. One that cannot be read leaves them as they are.</summary>
    private void TakeTestedValues()
    {
        try
        {
            AbTestData = KitServices.AbTestService.GetAbTestData();
        }
        catch (Exception fault)
        {
            Log.Exception(fault, this);
        }
        DataHub.Instance.HoseData.UpdateAbTestValues(AbTestData);
        DataHub.Instance.Shop.UpdateAbTestValues(AbTestData);
        DataHub.Instance.Levels.UpdateAbTestValues(AbTestData);
    }
}
