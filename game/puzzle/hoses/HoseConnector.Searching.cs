using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>How an end finds the sockets around it.</summary>
public partial class HoseConnector
{
    /// <summary>As near as a plug comes by hanging there, and not by swinging.</summary>
    private const float AtSocket = 2;

    // For the short time of one question.
    private readonly List<Collider> touched = [];
    private readonly List<HoseConnector> around = [];

    private readonly List<HoseConnector> availableConnectors = [];
    private readonly List<HoseConnector> callingSockets = [];
    private HoseConnector? blinkedConnector;
    private HoseConnector? nearestOfAllItem;

    public override void Initialize()
    {
        ConnectorType = ConnectorEffectType.Hose;
        areaCollider = Get<BoxCollider>() ?? GetBelow<BoxCollider>();
        if (areaCollider is not null && !isMovableConnector)
            JoinNeighbours(areaCollider);
        timeForDisconnect = DataHub.Instance.HoseData.TimerForDisconnect;
        IsInitialized = true;
    }

    public void TriggerEntered(Collider other)
    {
        if (IsInitialized && isMovableConnector && other.GetAbove<HoseConnector>() is { IsMovableConnector: false, IsConnected: false } socket)
            Offer(socket);
    }

    public void TriggerLeft(Collider other)
    {
        if (other.GetAbove<HoseConnector>(evenInactive: true) is not { IsMovableConnector: false } socket)
            return;
        if (isMovableConnector)
        {
            availableConnectors.Remove(socket);
            return;
        }
        IsConnected = false;
        RaiseDisconnected(socket);
    }

    /// <summary>The nearest of these that an end could plug into. If it is out of reach, there is none.</summary>
    public HoseConnector? GetNearestConnector(List<HoseConnector>? connectors)
    {
        HoseConnector? nearest = null;
        float best = float.MaxValue;
        foreach (var connector in connectors ?? [])
        {
            // One that was switched off or destroyed leaves without a word.
            if (!connector.IsRunning || connector.IsBlockedByObject || connector.IsLockedForConnection)
                continue;
            float distance = Vector3.Distance(Transform.Position, connector.Transform.Position);
            if (distance < best)
                (best, nearest) = (distance, connector);
        }
        return nearest is null || Vector3.Distance(StartTransformPosition, nearest.Transform.Position) > MaxAvailableLength ? null : nearest;
    }

    /// <summary>A free socket lies right before it.</summary>
    internal bool IsAtSocket =>
        GetNearestConnector(availableConnectors) is { } nearest && Vector2.Distance(nearest.Transform.Position.Flat, Transform.Position.Flat) < AtSocket;

    /// <summary>In the player's hand, an end is called by each free socket that it could reach.</summary>
    internal void CallSockets()
    {
        SpacePhysics.Overlap(StartTransformPosition, MaxAvailableLength, touched);
        foreach (var collider in touched)
            if (
                collider.Get<HoseConnector>() is { IsMovableConnector: false, IsConnected: false, IsLockedForConnection: false, IsBlockedByObject: false } socket
                && !callingSockets.Contains(socket)
            )
                callingSockets.Add(socket);
        foreach (var socket in callingSockets)
            socket.tweener?.StartCalling();
    }

    internal void LetSocketsRest()
    {
        foreach (var socket in callingSockets)
            if (socket.Exists())
                socket.tweener?.StopCalling();
        callingSockets.Clear();
    }

    protected override void Step()
    {
        timeLeftForDisconnect -= Time.Frame;
        if (IsConnected || IsLockedForDisconnection)
            return;
        if (OnNearestConnectorChanged is not null)
            LookAround();
        if (blinkedConnector is not null || availableConnectors.Count > 0)
            ShowCandidate();
    }

    private void Offer(HoseConnector socket)
    {
        if (!availableConnectors.Contains(socket))
            availableConnectors.Add(socket);
    }

    /// <summary>A fixed end lies in its socket when the segment begins. A free one that dangles near by is none of its business.</summary>
    private void JoinNeighbours(BoxCollider area)
    {
        var middle = Transform.Position + Transform.Up * area.Centre.Y + Transform.Right * area.Centre.X;
        SpacePhysics.Overlap(middle, Math.Max(area.Size.X, area.Size.Y) / 2, touched);
        around.Clear();
        foreach (var collider in touched)
            if (collider.GetAbove<HoseConnector>() is { IsMovableConnector: false } neighbour && neighbour != this)
                around.Add(neighbour);
        foreach (var neighbour in around)
        {
            IsConnected = true;
            connectedItem = ToPipeConnector = neighbour;
            RaiseConnected(this, neighbour);
        }
    }

    /// <summary>The head turns towards the nearest socket, long before it touches it.</summary>
    private void LookAround()
    {
        SpacePhysics.Overlap(Transform.Position, DataHub.Instance.HoseData.AutoRotateRadius, touched);
        around.Clear();
        foreach (var collider in touched)
            if (collider.Get<HoseConnector>() is { IsMovableConnector: false, IsConnected: false } socket && socket != this)
                around.Add(socket);
        var nearest = GetNearestConnector(around);
        if (nearest == nearestOfAllItem)
            return;
        OnNearestConnectorChanged.Raise(nearest?.Transform);
        nearestOfAllItem = nearest;
    }

    /// <summary>Plug and socket pulse together while letting go would join them.</summary>
    private void ShowCandidate()
    {
        var candidate = GetNearestConnector(availableConnectors);
        if (blinkedConnector is not null && candidate == blinkedConnector || candidate is { IsMovableConnector: true })
            return;
        blinkedConnector?.StopBlinkEffect();
        candidate?.StartBlinkEffect();
        blinkedConnector = candidate;
        if (candidate is not null)
            StartBlinkEffect();
        else
            StopBlinkEffect();
    }
}
