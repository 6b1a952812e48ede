using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Decides which liquid stands where after each change of the network, and when this is seen, heard and judged.</summary>
public sealed class WaterEffectController : Component
{
    private Dictionary<BaseConnector, List<LiquidType>> finalConnectors = [];

    /// <summary>Liquid has come to the end of its way, at this outlet.</summary>
    public event Action<BaseConnector>? OnFinalPipeConnected;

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
        InitialConnector = startConnector;
        this.finalConnectors = finalConnectors;
    }

    public void OnWaterRouteUpdated_UpdateWaterEffect(BaseConnector? hose, List<Pipe>? pipes, BaseConnector? disconnectedConnector) { }

    public void TurnInitLiquidOff() { }

    /// <summary>Ends all that pours, sounds and is still to come. A restart calls it before the pipes are reset.</summary>
    public void Reset() { }

    public void TryStopLiquidSound() { }

    /// <summary>Stops the pouring at a connector, now or some seconds later.</summary>
    public void TryRemoveWaterEffect(BaseConnector connector, float delay) => OnFinalPipeConnected?.Invoke(connector);
}
