namespace Quellan.Pipes;

/// <summary>A hose: a pipe whose one end sits in a socket while the player drags the other.</summary>
public sealed partial class CorrugatedHose : Pipe
{
    /// <summary>How far from the root its head rests.</summary>
    [Authored] private float minDragDistance = 6;

    [Authored] private float maxDragDistance = 12;
    [Authored] private float minOffsetFromStart = 1.2f;
    [Authored] private ElasticRopeController elasticRopeController;

    /// <summary>Liquid needs longer through a hose that is pulled long.</summary>
    [Authored] private bool isLengthDynamic = true;

    [Authored] private float dynamicLengthMultiplier = 0.5f;

    /// <summary>Its place in the order of drawing until somebody arranges all hoses; 0 is in front.</summary>
    [Authored] private int order;

    private HoseMovementHandler movementHandler = null!;
    private HoseTweener hoseTweener = null!;

    /// <summary>The end that stays in its socket.</summary>
    public HoseConnector? FixedConnector { get; set; }

    /// <summary>The end that the player drags.</summary>
    public HoseConnector? FreeConnector { get; set; }

    public bool IsDragging { get; set; }

    public override float Length => isLengthDynamic ? elasticRopeController.SplineLength * dynamicLengthMultiplier : base.Length;

    public override bool HasActiveWaterFlow
    {
        get => base.HasActiveWaterFlow;
        set
        {
            if (base.HasActiveWaterFlow == value)
                return;
            base.HasActiveWaterFlow = value;
            CheckWaterFlow();
        }
    }

    /// <summary>Dry, unplugged and on its way home.</summary>
    public override void Reset()
    {
        base.Reset();
        movementHandler.Reset();
    }

    /// <summary>After its distances or ends have changed.</summary>
    public void OnMinDistanceChanged()
    {
        FindEnds();
        hoseTweener.StopAllTweens();
        SetUpHead();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FindEnds();
        FreeConnector!.OnReleasedFromBlockingObject += CheckWaterFlow;
        FreeConnector.OnBlockedByBlockingObject += () => hoseTweener.StopAllTweens();
        SetUpHead();
        elasticRopeController.UpdateZPos(order);
        elasticRopeController.FreeConnectorPlacement = FreeConnectorPlacement;
        movementHandler.OnDragAttempt += DragMode;
        (PipeView as HoseFlowViewHandler)?.SetupOnCreate(elasticRopeController);
    }

    protected override void OnConnectedToAnotherPipe(HoseConnector? hose, BaseConnector connector)
    {
        base.OnConnectedToAnotherPipe(hose, connector);
        if (hose is not null && hose == FreeConnector)
            elasticRopeController.Kick(connector.Transform.Up);
        CheckWaterFlow();
    }

    protected override void OnDisconnectedFromAnotherPipe(BaseConnector hose, BaseConnector connector)
    {
        base.OnDisconnectedFromAnotherPipe(hose, connector);
        CheckWaterFlow();
    }

    /// <summary>The first end is the free one if it can be moved, otherwise the second.</summary>
    private void FindEnds()
    {
        if (HoseConnectors is not [var first, var second, ..])
            throw new InvalidOperationException($"{this} needs two ends, each in a slot of its own.");
        (FreeConnector, FixedConnector) = first.IsMovableConnector ? (first, second) : (second, first);
    }

    private void SetUpHead()
    {
        movementHandler = GetBelow<HoseMovementHandler>() ?? throw new InvalidOperationException($"{this} has no {nameof(HoseMovementHandler)}.");
        hoseTweener = new HoseTweener();
        var socket = FixedConnector!.Transform;
        movementHandler.Initialize(
            hoseTweener,
            FreeConnector!,
            minOffsetFromStart,
            minDragDistance,
            maxDragDistance,
            Transform.Position,
            // The hose leaves against the end's upright, so what is "right" to the head is "up" here.
            hoseStartUp: socket.Right,
            hoseStartRight: socket.Up
        );
    }

    /// <summary>Liquid runs through it only where both ends are plugged in.</summary>
    private void CheckWaterFlow() =>
        movementHandler.SetConnectedTweenState(HasActiveWaterFlow && FixedConnector is { IsConnected: true } && FreeConnector is { IsConnected: true });
}
