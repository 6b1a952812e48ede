using Kvor.Services;
using Quellan.Data;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>A cellar full of money: there is nothing to lose, only carts to fill. Each of them is a stage.</summary>
public sealed class LevelSegmentDungeon : LevelSegmentBase, IStagedSegment
{
    [Service] private ILevelService levels;

    /// <summary>From jumping off to diving in.</summary>
    private const float DiveSeconds = 0.62f;

    [Authored] private Transform cartsSpawnRoot;
    [Authored] private Transform cartsEndRoot;

    /// <summary>Where each of them stops.</summary>
    [Authored] private Transform[] cartsTargetPoints = [];

    /// <summary>False: they roll as fast as in all dungeons.</summary>
    [Authored] private bool shouldUseCustomCartSpeed;

    [Authored] private float customSpeed;

    private WaterEffectController waterEffectController = null!;

    /// <summary>The one that was filled last.</summary>
    public int CartIndex { get; private set; } = -1;

    public int CartsCount => cartsTargetPoints.Length;

    public int StagesCount => CartsCount;

    public int StageIndex => Math.Max(CartIndex, 0);

    public override bool CanApplyPlumberZoom { get; set; } = true;

    public override Vector3? LiquidFront => waterEffectController.Front;

    /// <summary>There once the first cart rolls.</summary>
    public CartsController? Carts { get; private set; }

    private DungeonLevelController? Robber => LevelResultsController as DungeonLevelController;

    public override void Initialize()
    {
        base.Initialize();
        var pipesController = Owner.Add<PipesController>();
        waterEffectController = Get<WaterEffectController>() ?? Owner.Add<WaterEffectController>();
        waterEffectController.Initialize(pipesController, firstConnector, [], false, isRoomless);
        pipesController.Initialize();
        BeginScene();
        var carts = MakeCarts();
        carts.OnCartCame += () => Robber?.SeeCart();
        carts.OnCartBegun += () => Robber?.CountCoins();
        carts.OnCartFilled += OnCartFilled;
        carts.OnFinalCartStopped += () => Complete(isSuccessfullyCompleted: true, LiquidType.None);
        carts.StartCartsSpawn();
    }

    /// <summary>Where coins fall into the carts that are there now.</summary>
    public List<Collider> GetActiveCartsColliders() => Carts?.CartsColliders ?? [];

    /// <summary>They wait behind their shed.</summary>
    public CartsController MakeCarts()
    {
        Carts = Owner.Add<CartsController>();
        Carts.Initialize(shouldUseCustomCartSpeed ? customSpeed : DataHub.Instance.DungeonData.DefaultMovementSpeed, cartsSpawnRoot, cartsEndRoot, cartsTargetPoints);
        return Carts;
    }

    public override void Complete(bool isSuccessfullyCompleted, LiquidType liquidType)
    {
        LevelResultsController?.SuccessfulFinish(LiquidType.None, girlSpawnPoint);
        Carts!.StopCartsSpawn();
        Tween.After(DiveSeconds, Carts.ShowDiver).EndsWith(Carts);
        waterEffectController.Reset();
        Carts.CountLeftCartsProgress();
        levels.CustomLevelResultMoneyAmount = Carts.LevelReward;
        base.Complete(isSuccessfullyCompleted, liquidType);
    }

    public override void ResetSegment()
    {
        LevelResultsController?.Dispose();
        base.ResetSegment();
        BeginScene();
    }

    public override void DisposeSegment()
    {
        LevelResultsController?.Dispose();
        base.DisposeSegment();
    }

    private void BeginScene()
    {
        LevelResultsController = new DungeonLevelController(Stage);
        LevelResultsController.CreateCharacters(plumberSpawnPoint, girlSpawnPoint);
        LevelResultsController.StartLevel();
    }

    private void OnCartFilled(int index)
    {
        CartIndex = index;
        levels.ActiveLevel?.SetCurrentStage(index + 1);
        if (index < CartsCount - 1)
            Robber?.HugCart(isFirst: index == 0);
    }
}
