using Kvor.Services;

namespace Quellan.Data;

/// <summary>How the end of a hose follows the finger, and when it plugs in. Remote tests may put other values in place of some.</summary>
public sealed class HoseData : Asset
{
    [Authored] private HoseMovementType movementType;
    [Authored] private float baseFingerOffset;
    [Authored] private Vector2 hoseMovementOffset;

    // Of remote tests.
    private HoseMovementType? cachedMovementType;
    private Vector2? hoseOffset;
    private float? hoseDirectMovementOffset;

    /// <summary>How a hose end moves by itself.</summary>
    [field: Authored] public HoseTweenSettings HoseTweenSettings { get; }

    /// <summary>How far a hose end stands off before it plugs in.</summary>
    [field: Authored] public float OffsetBeforeConnect { get; } = 4;

    /// <summary>Of a hose end, where its mesh says nothing else.</summary>
    [field: Authored] public float ConnectorDefaultHeight { get; } = 0.4f;

    /// <summary>A near socket pulls the hose towards it.</summary>
    [field: Authored] public bool IsAutoRotateEnabled { get; }

    /// <summary>How near that is, and how hard it pulls. Free sockets are sought within it, too.</summary>
    [field: Authored] public float AutoRotateRadius { get; } = 3;

    [field: Authored] public float TimerForDisconnect { get; } = 1;

    /// <summary>What a connector wears that cannot be unplugged.</summary>
    [field: Authored] public Texture? AtlassForConnected { get; }

    public HoseMovementType MovementType => cachedMovementType ?? movementType;

    public Vector2 HoseMovementOffset => hoseOffset ?? hoseMovementOffset;

    /// <summary>Distance of the hose end from the finger.</summary>
    public float FingerOffset => hoseDirectMovementOffset ?? baseFingerOffset;

    /// <summary>From now on the values of the tests hold.</summary>
    public void UpdateAbTestValues(AbTestData data) =>
        (cachedMovementType, hoseOffset, hoseDirectMovementOffset) = (data.hoseMovementType, data.hoseMovementOffset, data.hoseDirectMovementOffset);

    public void UpdateFingerOffset(float offset) => baseFingerOffset = offset;
}
