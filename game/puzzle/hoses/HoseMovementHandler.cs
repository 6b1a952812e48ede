using Kvor.Services;
using Kvor.Tuning;
using Quellan.Data;

namespace Quellan.Pipes;

/// <summary>The head of a hose: it follows the finger, flies into sockets and swings home.</summary>
public sealed partial class HoseMovementHandler : Component
{
    [Service] private ISoundsService sounds;
    [Service] private IVibrationService vibration;
    [Service] private IUaService tuning;

    /// <summary>How far round the hose may be bent, beyond straight to the side. In degrees.</summary>
    [Authored] private float boundAngle = 45;

    /// <summary>Seconds that it needs for its way home.</summary>
    [Authored] private float returnTime = 0.6f;

    private HoseConnector connector = null!;
    private HoseTweener tweener = null!;
    private HoseToHoseCollisionHandler? hoseToHoseHandler;
    private HoseSoundHandler? hoseSoundHandler;
    private HoseTensionController? tensionController;
    private FollowingNode node = null!;

    private Vector3 startPosition;
    private Vector3 hoseStartRootPosition;
    private Vector2 minMaxDragDistance;
    private Vector2 hoseUpVector;
    private Vector2 hoseRightVector;

    /// <summary>The player pulls (true), or has let go (false).</summary>
    public event Action<bool>? OnDragAttempt;

    public bool IsDragging => isDragging;

    /// <summary>It flies into a socket: what lies on its way is collected.</summary>
    public bool CanCollectCoin { get; set; }

    /// <summary>Mud holds it.</summary>
    public bool IsMaskedForInteraction => connector.IsBlockedByObject;

    /// <summary>Of the plug in front of the head.</summary>
    public Vector3 HoseConnectorPosition
    {
        get => connector.Transform.Position;
        set => connector.Transform.Position = value;
    }

    /// <inheritdoc cref="HoseConnectorPosition"/>
    public Vector3 HoseConnectorLocalPosition
    {
        get => connector.Transform.LocalPosition;
        set => connector.Transform.LocalPosition = value;
    }

    /// <summary>The hose hands over what belongs to it.</summary>
    /// <param name="startOffset">How far from the root it rests.</param>
    /// <param name="hoseStartRight">Points away from where the hose leaves its socket.</param>
    public void Initialize(
        HoseTweener tweener,
        HoseConnector hoseConnector,
        float minDragDistance,
        float startOffset,
        float maxDragDistance,
        Vector3 hoseStartRoot,
        Vector3 hoseStartUp,
        Vector3 hoseStartRight
    )
    {
        Forget();
        var data = DataHub.Instance.HoseData;
        minMaxDragDistance = new Vector2(minDragDistance, maxDragDistance);
        hoseStartRootPosition = hoseStartRoot;
        (hoseUpVector, hoseRightVector) = (hoseStartUp.Flat, hoseStartRight.Flat);
        SetStartPosition(startOffset);
        (fingerOffset, offsetBeforeConnect, movementType) = (data.FingerOffset, data.OffsetBeforeConnect, data.MovementType);

        connector = hoseConnector;
        connector.OnConnectionAttempt += FlyIntoSocket;
        connector.OnNearestConnectorChanged += TurnTo;
        plugPlace = HoseConnectorLocalPosition;
        float plugLength = Vector3.Distance(connector.Transform.Position, Transform.Position);
        (connector.MaxAvailableLength, connector.StartTransformPosition) = (maxDragDistance + 5 * plugLength + 1, hoseStartRoot);

        hoseToHoseHandler = GetBelow<HoseToHoseCollisionHandler>();
        if (hoseToHoseHandler is not null)
            hoseToHoseHandler.OnContactWithAnotherHose += GiveWay;
        this.tweener = tweener;
        tweener.Initialize(this, node, data.HoseTweenSettings);
        if (!connector.IsBlockedByObject)
            tweener.LaunchDangleTween();

        hoseSoundHandler = GetBelow<HoseSoundHandler>();
        if (hoseSoundHandler is not null && GetAbove<ElasticRopeController>() is { } rope)
            tensionController = new HoseTensionController(hoseSoundHandler, rope, maxDragDistance, sounds);
    }

    /// <summary>The place where it rests.</summary>
    public void SetStartPosition(float startOffset)
    {
        var away = -hoseRightVector.WithZ(0);
        Transform.Position = startPosition = hoseStartRootPosition + away * startOffset;
        node = GetBelow<FollowingNode>() ?? throw new InvalidOperationException($"{this} has no {nameof(FollowingNode)} below it.");
        node.Initialize(away, away, hoseStartRootPosition, Math.Clamp((startOffset - 3) / 2, 0, 1));
    }

    /// <summary>Out of its socket, whatever holds it, and home.</summary>
    public void Reset()
    {
        if (isDragging)
            EndDrag();
        connector.TryDisconnect(isForce: true);
        CreateReturnSequence();
        connector.CustomReset();
    }

    protected override void Destroyed() => Forget();

    /// <summary>The hose may set it up again with other distances.</summary>
    private void Forget()
    {
        if (connector is null)
            return;
        connector.OnConnectionAttempt -= FlyIntoSocket;
        connector.OnNearestConnectorChanged -= TurnTo;
        if (hoseToHoseHandler is not null)
            hoseToHoseHandler.OnContactWithAnotherHose -= GiveWay;
        tensionController = null;
    }
}
