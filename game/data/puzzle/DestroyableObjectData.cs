namespace Quellan.Data;

/// <summary>What breaks: mud, bottles, tanks.</summary>
public sealed class DestroyableObjectData : Asset
{
    /// <summary>Seconds until the pieces begin to vanish.</summary>
    [field: Authored] public float ScaleDownDelay { get; } = 1.2f;

    [field: Authored] public float ScaleDownDuration { get; } = 0.5f;

    /// <summary>How near a tap must be to break mud.</summary>
    [field: Authored] public float MudByTapDestroyRadius { get; } = 0.5f;
}
