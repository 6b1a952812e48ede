namespace Quellan.Pipes;

/// <summary>A rigid joint: it joins every other one that its box touches.</summary>
public class PipeConnector : BaseConnector, ITriggerListener
{
    // Shared by all, for the short time of one question.
    private static readonly List<Collider> touched = [];

    private readonly List<PipeConnector> connectedPipeConnectors = [];
    private BoxCollider? areaCollider;

    public override void Initialize()
    {
        SetDefaults();
        connectedPipeConnectors.Clear();
        if (areaCollider is not null)
        {
            var (centre, size) = (areaCollider.Centre, areaCollider.Size);
            var middle = Transform.Position + Transform.Up * centre.Y + Transform.Right * centre.X;
            SpacePhysics.Overlap(middle, Math.Max(size.X, size.Y) * 0.5f, touched);
            CheckConnection(touched);
        }
        IsInitialized = true;
    }

    public virtual void SetDefaults()
    {
        areaCollider = Get<BoxCollider>();
        ConnectorType = ConnectorEffectType.Pipe;
    }

    public void TriggerEntered(Collider other)
    {
        if (IsInitialized)
            CheckConnection(other);
    }

    public void TriggerLeft(Collider other)
    {
        if (other.Get<PipeConnector>() is not { } joint)
            return;
        connectedPipeConnectors.Remove(joint);
        if (connectedPipeConnectors.Count == 0)
            IsConnected = false;
        RaiseDisconnected(joint);
    }

    private void CheckConnection(List<Collider> colliders)
    {
        // A listener may start another search with the same list.
        foreach (var collider in colliders.ToArray())
            CheckConnection(collider);
    }

    private void CheckConnection(Collider collider)
    {
        if (collider.Get<PipeConnector>() is not { } joint || joint == this || connectedPipeConnectors.Contains(joint))
            return;
        connectedPipeConnectors.Add(joint);
        IsConnected = true;
        RaiseConnected(null, joint);
    }
}
