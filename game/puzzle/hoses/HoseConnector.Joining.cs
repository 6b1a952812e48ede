using Kvor.Services;
using Modules.General;

namespace Quellan.Pipes;

/// <summary>How an end joins a socket and leaves it.</summary>
public partial class HoseConnector
{
    private const float EffectSeconds = 2;

    private static readonly int sits = Animator.Parameter("sits");

    /// <summary>Whoever clicks on a plug so soon after it has come to sit has clicked once too often, and does not want it out.</summary>
    private const float Hasty = 0.4f;

    private HoseConnector? connectedItem;
    private float satSince;
    private bool wasHasty;

    /// <summary>Plugs a free end into the nearest socket that it touches. False when there is none, or it was pulled out a moment ago.</summary>
    public bool TryConnect()
    {
        if (!isMovableConnector || availableConnectors.Count == 0)
            return false;
        var nearest = GetNearestConnector(availableConnectors);
        if (timeLeftForDisconnect > 0 && nearest == connectedItem && !wasHasty)
            return false;
        connectedItem = nearest;
        availableConnectors.Clear();
        if (connectedItem is not { IsMovableConnector: false } socket)
            return false;
        if (OnConnectionAttempt is { } attempt)
        {
            IsLockedForDisconnection = socket.IsLockedForConnection = true;
            attempt(socket, () => Join(socket, hasFlown: true));
        }
        else
            Join(socket, hasFlown: false);
        return true;
    }

    /// <summary>Pulls a free end out of its socket. One that is on its way into a socket only obeys force.</summary>
    public bool TryDisconnect(bool isForce)
    {
        if (!isMovableConnector || IsLockedForDisconnection && !isForce)
            return false;
        GiveUpSocket();
        if (!IsConnected || connectedItem is not { } socket)
            return true;
        IsConnected = false;
        // It broke, and took the plug's hold with it.
        if (!socket.Exists())
            return true;
        socket.IsLockedForConnection = false;
        socket.InvokeDisconnection(this);
        timeLeftForDisconnect = timeForDisconnect;
        wasHasty = Time.Now - satSince < Hasty;
        StartBlinkEffect();
        socket.StartBlinkEffect();
        RaiseDisconnected(socket);
        Offer(socket);
        return true;
    }

    /// <summary>The way into a socket has ended early: both are free for others.</summary>
    public void GiveUpSocket()
    {
        if (!IsLockedForDisconnection)
            return;
        IsLockedForDisconnection = false;
        if (connectedItem.Exists())
            connectedItem.IsLockedForConnection = false;
    }

    /// <summary>An end has come to this socket.</summary>
    public void InvokeConnection(HoseConnector connector)
    {
        IsConnected = true;
        if (!isMovableConnector)
        {
            connector.StopBlinkEffect();
            StopBlinkEffect();
        }
        RaiseConnected(this, connector);
    }

    /// <summary>An end has left this socket.</summary>
    public void InvokeDisconnection(HoseConnector connector)
    {
        IsConnected = false;
        if (!isMovableConnector)
        {
            connector.StartBlinkEffect();
            StartBlinkEffect();
        }
        RaiseDisconnected(connector);
    }

    private void Join(HoseConnector socket, bool hasFlown)
    {
        bool pours = IsPouring || socket.IsPouring;
        var liquid = Liquid != LiquidType.None ? Liquid : socket.Liquid;
        // A dry plug gives a puff of its own, but only where the player sees it coming.
        if (pours ? liquid != LiquidType.None : hasFlown)
            ShowConnecting(pours ? liquid : LiquidType.None, socket.Transform.Position);
        IsConnected = true;
        satSince = Time.Now;
        IsLockedForDisconnection = false;
        Get<Animator>()?.SetTrigger(sits);
        socket.Get<Animator>()?.SetTrigger(sits);
        socket.InvokeConnection(this);
        RaiseConnected(this, socket);
    }

    private void ShowConnecting(LiquidType liquid, Vector3 place)
    {
        if (assets.VFXService.LoadConnectEffect(liquid) is not { } template)
            return;
        var effect = template.Copy(Transform.Parent);
        effect.Transform.Position = place;
        effect.PlayFX();
        Tween.After(EffectSeconds, () => effect.Destroy()).EndsWith(effect);
    }
}
