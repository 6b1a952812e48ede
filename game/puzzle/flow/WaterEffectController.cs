using Kvor.Services;
using Modules.General;
using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>
/// Decides which liquid stands where after each change of the network, and when this is seen, heard and judged.
/// The liquids of all connectors are set at once; fills, pours and verdicts follow as the liquid gets there.
/// </summary>
public sealed partial class WaterEffectController : Component
{
    [Service] private IPlayground playground;
    [Service] private IAssetServices assets;
    [Service] private ISoundsService sounds;

    private PipesController? pipesController;
    private List<Pipe> pipes = [];
    private Dictionary<BaseConnector, List<LiquidType>> finalConnectors = [];
    private bool isPlumberFailEnabled;
    private bool isAllConnectorsRequire;
    private bool werePipesInitializedWithLiquids;

    /// <summary>Units per second.</summary>
    private float waterSpeed = 2;

    /// <summary>Liquid has come to the end of its way, at this outlet.</summary>
    public event Action<BaseConnector>? OnFinalPipeConnected;

    /// <summary>It runs through the last pipe before this outlet. No liquid: it comes no more.</summary>
    public event Action<BaseConnector, LiquidType>? OnFinalComing;

    /// <summary>In a moment it pours out there.</summary>
    public event Action<BaseConnector, LiquidType>? OnFinalNear;

    /// <summary>Where the liquid of the segment comes from. Funnels change it.</summary>
    public BaseConnector? InitialConnector { get; set; }

    /// <summary>Called once by the segment, before the controller's own.</summary>
    public void Initialize(
        PipesController? controller,
        BaseConnector? startConnector,
        Dictionary<BaseConnector, List<LiquidType>> finalConnectors,
        bool isAllRequire,
        bool isRoomlessLevel
    )
    {
        if (controller is not null)
        {
            pipesController = controller;
            controller.OnWaterRouteUpdated += OnWaterRouteUpdated_UpdateWaterEffect;
        }
        if (startConnector is not null)
            InitialConnector = startConnector;
        (this.finalConnectors, isAllConnectorsRequire) = (finalConnectors, isAllRequire);
        isPlumberFailEnabled = Assets.Load<LevelsData>("Data/Levels/Data_Levels") is not { IsPlumberFailEnabled: false };
        waterSpeed = DataHub.Instance.PipesData.WaterSpeed;
    }

    /// <summary>The network has changed.</summary>
    /// <param name="hose">The connector that joined or left.</param>
    /// <param name="pipes">The segment's pipes; none where they are known already.</param>
    /// <param name="disconnectedConnector">The one that lost its partner.</param>
    public void OnWaterRouteUpdated_UpdateWaterEffect(BaseConnector? hose, List<Pipe>? pipes, BaseConnector? disconnectedConnector)
    {
        if (pipes is not null)
            this.pipes = pipes;
        cachedConnectors.Clear();
        // A pin that parts a joint at the very beginning speaks before anybody has told what pipes there are.
        if (!InitialConnector.Exists() || this.pipes.Count == 0)
            return;
        TellPipesWhatTheyAccept();
        Fill();
        isBeginning = false;

        // The side that liquid does not reach any more runs dry.
        if (disconnectedConnector is not null)
        {
            if (IsCutOff(disconnectedConnector))
                Drain(disconnectedConnector);
            else if (hose is not null && !cachedConnectors.Contains(hose) && disconnectedConnector.Liquid != LiquidType.None)
                Drain(hose);
        }
        if (hose is { IsConnected: true, IsPouring: true })
            StopPouring(hose);
        TryStartLiquidSound();

        bool IsCutOff(BaseConnector connector) => !cachedConnectors.Contains(connector) && connector.Liquid != LiquidType.None;
    }

    /// <summary>The source has nothing left, and what it fed runs dry.</summary>
    public void TurnInitLiquidOff()
    {
        if (InitialConnector is { } source)
            Drain(source);
    }

    /// <summary>Ends all that pours, sounds or is still to come. A restart calls it before the pipes are emptied, so that nothing of the old run reaches the new one.</summary>
    public void Reset()
    {
        Tweens.Kill(this);
        pipeTweens.Clear();
        arrivals.Clear();
        foreach (var pipe in pipes)
            foreach (var connector in pipe.Connectors)
                StopPouring(connector);
        TryStopLiquidSound();
        EndFlow();
        (front, isBeginning) = (default, true);
        // Else the second try would be silent.
        isFinalPipeCompleted = false;
    }

    protected override void Disabled()
    {
        Tweens.Kill(this);
        TryStopLiquidSound();
        EndFlow();
        if (pipesController is not null)
            pipesController.OnWaterRouteUpdated -= OnWaterRouteUpdated_UpdateWaterEffect;
    }

    /// <summary>Calls something when the liquid has come so far. It ends with this component.</summary>
    private Tween After(float seconds, Action action) => Tween.After(seconds, action).For(this).EndsWith(this);

    private Pipe? GetPipeByConnector(BaseConnector connector)
    {
        foreach (var pipe in pipes)
            if (pipe.Connectors.Contains(connector))
                return pipe;
        CustomDebug.LogError("Pipe not found!");
        return null;
    }
}
