using Kvor.Services;
using Quellan.Level;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>The usual segment: lead a liquid through pipes and hoses to an outlet that wants it.</summary>
public sealed partial class LevelSegment : LevelSegmentBase, IPipeSegment
{
    [Service] private IAssetServices assets;
    [Service] private ILevelService levels;
    [Service] private IPlayerDataService player;
    [Service] private ISoundsService sounds;
    [Service] private IGameEventService events;
    [Service] private ICurrencyService currency;

    [Authored] private bool isAllConnectorsRequire;
    [Authored] private Transform? tutorialStartPoint;

    /// <summary>The outlets with what each accepts. "None" stands for the one over the plumber.</summary>
    [Authored] private Dictionary<BaseConnector, List<LiquidType>> finalConnectorsList = [];

    [Authored] private bool shouldPreZoomFinalObject;

    private PipesController pipesController = null!;
    private WaterEffectController waterEffectController = null!;
    private LevelMudHandler? mudHandler;
    private LevelCollectiblesHandler? collectiblesHandler;
    private SceneObject? liquidContainer;

    /// <summary>What arrived at the outlet that decided.</summary>
    public LiquidType FinalLiquid { get; private set; }

    public override bool CanApplyPlumberZoom => IsPlumberFail || isRoomless;

    public override Vector3? LiquidFront => waterEffectController.Front;

    public Dictionary<BaseConnector, List<LiquidType>> FinalConnectorsList => finalConnectorsList;

    public bool ShouldPreZoomFinalObject => shouldPreZoomFinalObject;

    public BaseConnector? InitConnector
    {
        get => firstConnector;
        set
        {
            firstConnector = value;
            Get<WaterEffectController>()?.InitialConnector = value;
        }
    }

    public Transform LiquidContainer
    {
        get
        {
            if (!liquidContainer.Exists())
                liquidContainer =
                    assets.VFXService.LoadVFXLiquidContainer()?.Copy(Transform) ?? new SceneObject("Liquid", Transform);
            return liquidContainer.Transform;
        }
    }

    public bool IsOutlet(BaseConnector connector) => finalConnectorsList.ContainsKey(connector);

    public override void Initialize()
    {
        base.Initialize();
        pipesController = Owner.Add<PipesController>();
        waterEffectController = Get<WaterEffectController>() ?? Owner.Add<WaterEffectController>();
        waterEffectController.OnFinalPipeConnected += OnFinalPipeConnected;
        waterEffectController.OnFinalComing += Foresee;
        waterEffectController.OnFinalNear += Brace;
        waterEffectController.Initialize(pipesController, firstConnector, finalConnectorsList, isAllConnectorsRequire, isRoomless);
        pipesController.Initialize();
        BeginScene();
        mudHandler = new LevelMudHandler(Transform);
        collectiblesHandler = new LevelCollectiblesHandler(Owner, events, sounds, currency);
        CallPet(collectiblesHandler);
        AwaitFirstCut();
        MindDrips();
    }

    public override void ResetSegment()
    {
        LevelResultsController?.Dispose();
        base.ResetSegment();
        (WasSegmentCompletedSuccessfully, IsPlumberFail, isDecided, isMainServed, served) = (false, false, false, false, 0);
        BeginScene();

        var breakables = new List<LevelObjectDestructionHandler>();
        GetBelow(breakables, evenInactive: true);
        foreach (var breakable in breakables)
            breakable.Reset();
        mudHandler?.Reset();
        if (!IsClean)
            EndHoseHint();
        collectiblesHandler?.ResetCollectibles();
        pipesController.ResetPipes();
        var ponds = new List<LiquidPool>();
        GetBelow(ponds);
        foreach (var pond in ponds)
            pond.Reset();
    }

    public override void DisposeSegment()
    {
        EndHoseHint();
        petController?.Dispose();
        LevelResultsController?.Dispose();
        // The last drops may have met a coin while everybody cheered.
        if (WasSegmentCompletedSuccessfully)
            collectiblesHandler?.Stash();
        collectiblesHandler?.Dispose();
        (LevelResultsController, mudHandler, collectiblesHandler) = (null, null, null);
        base.DisposeSegment();
    }

    /// <summary>The people come in. Where the kind of level has no story of its own they meet as in the bathroom.</summary>
    private void BeginScene()
    {
        LevelResultsController =
            isRoomless ? new RoomlessLevelController(Stage)
            : CurrentCacheInfo.levelSpecialType switch
            {
                LevelContentType.Fire => new FireLevelController(Stage),
                LevelContentType.BBQ => new BbqLevelController(Stage),
                LevelContentType.Gas => new GasLevelController(Stage),
                LevelContentType.Pig => new PigLevelController(Stage, thirdSpawnPoint),
                LevelContentType.Lab => new LaboratoryLevelController(Stage),
                LevelContentType.Thief => new ThiefLevelController(Stage),
                _ => new PlumberLevelController(Stage),
            };
        LevelResultsController.CreateCharacters(plumberSpawnPoint, girlSpawnPoint);
        LevelResultsController.StartLevel();
    }
}
