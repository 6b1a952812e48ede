namespace Modules.Builder;

/// <summary>How the town moves under the finger.</summary>
public sealed class BuilderScrollData
{
    /// <summary>World units for a drag over the whole width.</summary>
    public float WidthSensitivity { get; init; }

    /// <summary>What a second leaves of the speed.</summary>
    public float Inertia { get; init; }

    /// <summary>Widths of the picture in a second: what is slower stands.</summary>
    public float InertiaStopSpeed { get; init; }
}
