/*
 * Finds partners in two ways that meet in CheckConnection: Initialize asks physics once what is
 * already there, and afterwards the trigger calls report who comes. Pipe has subscribed by then,
 * so even the first joins reach its lists. Several partners can be held at once, and IsConnected
 * stays true until the last has left.
 */
namespace Quellan.Pipes;

/// <summary>A rigid joint: it joins every other one that its box touches.</summary>
public class PipeConnector : BaseConnector, ITriggerListener
{
    private readonly List<PipeConnector> connectedPipeConnectors = [];

    /// <summary>For the short time of one question.</summary>
    private readonly List<Collider> touched = [];
    private BoxCollider? areaCollider;

    public override void Initialize()
    {
        SetDefaults();
        connectedPipeConnectors.Clear();
        if (areaCollider is not null)
        {
            var (centre, size) = (areaCollider.Centre, areaCollider.Size);
            var middle = Transform.Position + Transform.Up * centre.Y + Transform.Right * centre.X;
            // Half the longer side is the radius: a box of 2 by 1 asks within 1.
            SpacePhysics.Overlap(middle, Math.Max(size.X, size.Y) * 0.5f, touched);
            foreach (var collider in touched)
                CheckConnection(collider);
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
        // Earlier touches are left to the search in Initialize.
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

    private void CheckConnection(Collider collider)
    {
        if (collider.Get<PipeConnector>() is not { } joint || joint == this || connectedPipeConnectors.Contains(joint))
            return;
        // Listed before the event goes out, so a second report of the same joint raises nothing.
        connectedPipeConnectors.Add(joint);
        IsConnected = true;
        RaiseConnected(null, joint);
    }
}
