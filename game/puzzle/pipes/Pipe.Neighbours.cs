namespace Quellan.Pipes;

/// <summary>Who is joined to a pipe.</summary>
public partial class Pipe
{
    private readonly Dictionary<Pipe, BaseConnector> connectorsInfo = [];

    /// <summary>The hose end that joined (none for a rigid joint), and the connector on the other side.</summary>
    public event Action<HoseConnector?, BaseConnector>? OnConnectedToAnotherPipeEvent;

    /// <summary>The connector that left, and the one on the other side.</summary>
    public event Action<BaseConnector, BaseConnector>? OnDisconnectedFromAnotherPipeEvent;

    /// <summary>Whoever is joined to this pipe, in the order of joining.</summary>
    public List<Pipe> NearPipes { get; } = [];

    /// <summary>The neighbour's connector that touches this pipe.</summary>
    public BaseConnector GetNearConnector(Pipe pipe) => connectorsInfo[pipe];

    protected virtual void OnConnectedToAnotherPipe(HoseConnector? hose, BaseConnector connector)
    {
        if (connector.GetAbove<Pipe>() is { } pipe && !NearPipes.Contains(pipe))
        {
            NearPipes.Add(pipe);
            connectorsInfo[pipe] = connector;
        }
        // Of the two sides of a plugged hose only the hose speaks.
        if (hose is null || this is CorrugatedHose)
            OnConnectedToAnotherPipeEvent.Raise(hose, connector);
    }

    protected virtual void OnDisconnectedFromAnotherPipe(BaseConnector hose, BaseConnector connector)
    {
        if (connector.GetAbove<Pipe>(evenInactive: true) is { } pipe)
        {
            NearPipes.Remove(pipe);
            connectorsInfo.Remove(pipe);
        }
        OnDisconnectedFromAnotherPipeEvent.Raise(hose, connector);
    }
}
