using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

/// <summary>The usual segment: lead a liquid through pipes and hoses to an outlet that wants it.</summary>
public sealed class LevelSegment : LevelSegmentBase
{
    [Authored]
    private bool isAllConnectorsRequire;

    [Authored]
    private Transform? tutorialStartPoint;

    /// <summary>The outlets with what each accepts. "None" stands for the one over the plumber.</summary>
    [Authored]
    private Dictionary<BaseConnector, List<LiquidType>> finalConnectorsList = [];

    [Authored]
    private bool shouldPreZoomFinalObject;

    private SceneObject? liquidContainer;

    /// <summary>What arrived at the outlet that decided.</summary>
    public LiquidType FinalLiquid { get; private set; }

    public override bool CanApplyPlumberZoom => IsPlumberFail || isRoomless;

    public Dictionary<BaseConnector, List<LiquidType>> FinalConnectorsList => finalConnectorsList;

    public bool ShouldPreZoomFinalObject => shouldPreZoomFinalObject;

    /// <summary>Where the liquid begins its way. Funnels change it.</summary>
    public BaseConnector? InitConnector
    {
        get => firstConnector;
        set => firstConnector = value;
    }

    /// <summary>Parent of the segment's loose liquid.</summary>
    public Transform LiquidContainer => (liquidContainer ??= new SceneObject("Liquid", Transform)).Transform;

    /// <summary>What the camera shows before the segment begins, or nothing.</summary>
    public Vector3? ZoomTargetPosition(out float? orthoSize)
    {
        orthoSize = null;
        return shouldPreZoomFinalObject ? Transform.Position : null;
    }
}
