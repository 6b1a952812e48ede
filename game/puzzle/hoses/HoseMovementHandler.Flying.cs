namespace Quellan.Pipes;

/// <summary>By itself: into sockets, aside and home.</summary>
public sealed partial class HoseMovementHandler
{
    private static readonly int flies = Animator.Parameter("flies");

    private float offsetBeforeConnect;

    /// <summary>On the head, as it was made.</summary>
    private Vector3 plugPlace;

    /// <summary>Sends it home, where it dangles.</summary>
    public void CreateReturnSequence() => tweener.CreateReturnSequence(returnTime, startPosition, ComeToRest);

    /// <summary>What a head does that nobody holds, now that liquid runs through its hose or no more.</summary>
    public void SetConnectedTweenState(bool hasWaterFlow)
    {
        if (connector.IsBlockedByObject || isDragging || connector.IsLockedForDisconnection)
            return;
        if (hasWaterFlow)
            tweener.SetWaterPressureTween();
        else if (!connector.IsConnected)
            CreateReturnSequence();
        else
            tweener.StopAllTweens();
    }

    /// <summary>The flight has ended early: the plug is free, and so is the socket that waited for it.</summary>
    internal void GiveUpFlight()
    {
        CanCollectCoin = false;
        connector.GiveUpSocket();
    }

    /// <summary>It plugs in by itself only where it hangs right at a socket. One that is merely near is left to the player.</summary>
    private void ComeToRest()
    {
        if (!connector.IsBlockedByObject && !(connector.IsAtSocket && connector.TryConnect()))
            Dangle();
    }

    private void Dangle()
    {
        if (connector.IsBlockedByObject)
            return;
        tweener.LaunchDangleTween();
        // On its way home nothing could push it.
        if (hoseToHoseHandler?.IsKeptFrom(startPosition) == true)
            hoseToHoseHandler.GiveWayAgain();
    }

    private void FlyIntoSocket(HoseConnector socket, Action plugIn)
    {
        // Its hose has drawn the free plug to its own depth, and water has shaken it: after a quick throw it would miss the socket by far.
        HoseConnectorLocalPosition = plugPlace;
        float plugLength = plugPlace.Length() + connector.ConnectorHeight;
        var (place, outwards) = (socket.Transform.Position, socket.Transform.Up);
        connector.Get<Animator>()?.SetTrigger(flies);
        var seat = place + outwards * (2 * plugLength);
        tweener.CreateConnectionTween(seat + outwards * offsetBeforeConnect, seat, -outwards, plugIn);
    }

    private void TurnTo(Transform? socket) => node.TargetConnector = socket;

    private void GiveWay(Vector3 direction, Action? begun)
    {
        if (tweener.TryPlayHitTween(direction, SwingBack))
            begun?.Invoke();
    }

    /// <summary>It waits aside until its place is free. There it dangles: a push is no reason to plug in.</summary>
    private void SwingBack()
    {
        if (hoseToHoseHandler?.IsKeptFrom(startPosition) == true)
            tweener.TryPlayHitTween(Vector3.Zero, SwingBack);
        else
            tweener.CreateReturnSequence(returnTime, startPosition, Dangle);
    }
}
