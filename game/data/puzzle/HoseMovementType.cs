namespace Quellan.Data;

/// <summary>Where a dragged hose end is in relation to the finger.</summary>
public enum HoseMovementType
{
    None = 0,

    /// <summary>Ahead of the finger, where it is going.</summary>
    MovementDirection = 1,

    /// <summary>Aside, in the hose's own directions.</summary>
    FixedLocalOffset = 2,

    /// <summary>Aside, the same way for all hoses.</summary>
    WorldOffset = 3,
}
