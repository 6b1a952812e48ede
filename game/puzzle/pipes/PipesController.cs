namespace Quellan.Pipes;

/// <summary>The owner of a segment's pipe network: whatever changes in it becomes one event, upon which the liquid finds its way anew.</summary>
public sealed class PipesController : Component
{
    private readonly List<Pipe> pipesOnLevel = [];

    /// <summary>
    /// The route must be worked out anew: the connector that joined or left, the pipes of the segment, and the connector that lost its partner.
    /// Each may be none.
    /// </summary>
    public event Action<BaseConnector?, List<Pipe>?, BaseConnector?>? OnWaterRouteUpdated;

    /// <summary>The player plugged a hose in.</summary>
    public event Action? OnHoseConnected;

    /// <summary>Every pipe of the segment, hoses, tanks and funnels included, in the order of the hierarchy.</summary>
    public List<Pipe> ConnectedPipes => pipesOnLevel;

    /// <summary>Puts the network together. Called once, after the solver's own.</summary>
    public void Initialize() { }

    /// <summary>The segment starts again.</summary>
    public void ResetPipes() { }

    public void UpdateRoute() => OnWaterRouteUpdated?.Invoke(null, null, null);

    /// <summary>Draws a hose in front of the others.</summary>
    public void ProcceedHoseConnection(CorrugatedHose hose) => OnHoseConnected?.Invoke();
}
