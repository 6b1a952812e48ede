using Kvor.Services;

namespace Quellan.Pipes;

/// <summary>The free end of a hose, which the player drags, or a socket that takes one.</summary>
public sealed partial class HoseConnector : BaseConnector, ITriggerListener
{
    [Service] private IAssetServices assets;

    [Authored] private bool isMovableConnector;

    /// <summary>Of its model: see <see cref="Renderer.Lift"/>.</summary>
    [Authored] private float lift;

    private HoseConnectorTweener? tweener;
    private HoseConnectorMesh? hoseMesh;
    private BoxCollider? areaCollider;
    private float timeLeftForDisconnect;
    private float timeForDisconnect;

    /// <summary>
    /// A free end is about to plug into a socket. The listener takes it there and then runs the action. Without a listener it is plugged in at once.
    /// </summary>
    public event Action<HoseConnector, Action>? OnConnectionAttempt;

    /// <summary>Another socket is the nearest one around this end now, or none is.</summary>
    public event Action<Transform?>? OnNearestConnectorChanged;

    public event Action? OnReleasedFromBlockingObject;

    public event Action? OnBlockedByBlockingObject;

    public bool IsMovableConnector => isMovableConnector;

    /// <summary>The player has it in hand.</summary>
    public bool IsMoving { get; set; }

    /// <summary>It is on its way into a socket and cannot be taken back.</summary>
    public bool IsLockedForDisconnection { get; set; }

    /// <summary>Another hose is coming to this socket, or sits in it.</summary>
    public bool IsLockedForConnection { get; set; }

    /// <summary>How far from its hose's root an end may plug in.</summary>
    public float MaxAvailableLength { get; set; } = 0.2f;

    /// <summary>The root of the hose.</summary>
    public Vector3 StartTransformPosition { get; set; }

    /// <summary>The connector that a fixed one was found on when the segment began.</summary>
    public HoseConnector? ToPipeConnector { get; private set; }

    /// <summary>How much of a hose end stands out of its socket.</summary>
    public float ConnectorHeight => hoseMesh.Exists() ? hoseMesh.ConnectorHeight : 0;

    public override bool IsBlockedByObject
    {
        get => base.IsBlockedByObject;
        set
        {
            if (base.IsBlockedByObject == value)
                return;
            base.IsBlockedByObject = value;
            (value ? OnBlockedByBlockingObject : OnReleasedFromBlockingObject)?.Invoke();
        }
    }

    public void CustomReset() => timeLeftForDisconnect = timeForDisconnect;

    public void StartBlinkEffect() => tweener?.StartBlinkEffect();

    public void StopBlinkEffect() => tweener?.StopBlinkEffect();

    public static bool IsMaskedForConnection(HoseConnector connector) => connector.IsBlockedByObject;

    /// <summary>Puts on what is seen of it.</summary>
    public void SetMeshTransform(Transform connectorTransform, HoseConnectorTweener? connectorTweener)
    {
        LeaveTweener();
        hoseMesh = connectorTransform.GetBelow<HoseConnectorMesh>();
        tweener = connectorTweener;
        ConnectorTransform = connectorTransform;
        var model = new List<Renderer>();
        connectorTransform.GetBelow(model);
        foreach (var part in model)
            part.Lift = lift;
        if (tweener is not null)
            tweener.OnMaterialSet += SetLockedConnectorState;
    }

    protected override void Disabled() => LeaveTweener();

    private void LeaveTweener()
    {
        if (tweener is not null)
            tweener.OnMaterialSet -= SetLockedConnectorState;
    }
}
