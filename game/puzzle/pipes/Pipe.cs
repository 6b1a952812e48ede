using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>One piece of the network that liquid runs through. It knows its neighbours; what flows when is the solver's business.</summary>
public partial class Pipe : Component
{
    [Service] private IAssetServices assets;
    [Service] private IPlayerDataService player;

    /// <summary>0: from the pipe's way.</summary>
    [Authored] private float pipeLength = 1;

    /// <summary>What this piece emits, whatever comes in. With none it passes on what it gets.</summary>
    [Authored] private LiquidType liquidConverter;

    /// <summary>
    /// Each active slot holds one connector, on it or below it. The first one tells what liquid is in the pipe.
    /// Where none are written, the children with a connector for this pipe are its slots.
    /// </summary>
    [Authored] private Transform[] conections = [];

    private bool hasActiveWaterFlow;

    /// <summary>Liquid takes its time for it.</summary>
    public virtual float Length => pipeLength;

    public virtual bool HasActiveWaterFlow
    {
        get => hasActiveWaterFlow;
        set => hasActiveWaterFlow = value;
    }

    public LiquidType LiquidConverter
    {
        get => liquidConverter;
        set => liquidConverter = value;
    }

    public LiquidType LiquidInPipe => Connectors[0].Liquid;

    /// <summary>What this piece accepts as an outlet of its segment.</summary>
    public List<LiquidType>? FinalLiquids { get; private set; }

    public BaseFlowViewHandler? PipeView { get; private set; }

    /// <summary>In the order of their slots.</summary>
    public List<BaseConnector> Connectors { get; } = [];

    public List<HoseConnector> HoseConnectors { get; } = [];

    /// <summary>The slot of each connector: what pours there hangs on it.</summary>
    public Dictionary<BaseConnector, Transform> ConnectorsTransform { get; } = [];

    public void InitializeWithFinalLiquids(List<LiquidType> liquids) => FinalLiquids = liquids;

    /// <summary>For a pipe that is put together by code, while its object is still switched off.</summary>
    internal void Lay(float length, LiquidType liquid, Transform[] slots) => (pipeLength, liquidConverter, conections) = (length, liquid, slots);

    /// <summary>Dry and quiet again.</summary>
    public virtual void Reset()
    {
        foreach (var connector in Connectors)
            connector.Liquid = LiquidType.None;
        PipeView?.CustomReset();
        HasActiveWaterFlow = false;
    }

    protected sealed override void Created() => OnCreated();

    protected virtual void OnCreated()
    {
        if (conections.Length == 0)
            conections = [.. Transform.Children.Where(HoldsConnector)];
        if (pipeLength <= 0 && Get<PipeWay>() is { } way)
            pipeLength = way.PipeLength;
        SpawnHoseConnectors(lockedCheck: false);
        foreach (var slot in conections)
        {
            if (!slot.Owner.IsActive)
                continue;
            if (slot.GetBelow<BaseConnector>() is { } connector)
                Take(connector, slot);
            if (slot.GetBelow<HoseConnector>() is { } hose)
                HoseConnectors.Add(hose);
        }
        PipeView = GetBelow<BaseFlowViewHandler>();
        PipeView?.Initialize();
    }

    /// <summary>A tank or a flask that stands on this pipe has connectors of its own.</summary>
    private bool HoldsConnector(Transform child) => child.GetBelow<BaseConnector>(evenInactive: true)?.GetAbove<Pipe>(evenInactive: true) == this;

    private void Take(BaseConnector connector, Transform slot)
    {
        Connectors.Add(connector);
        ConnectorsTransform[connector] = slot;
        connector.OnConnectedToAnotherPipeUpdate += OnConnectedToAnotherPipe;
        connector.OnDisconnectedFromAnotherPipeUpdate += OnDisconnectedFromAnotherPipe;
    }
}
