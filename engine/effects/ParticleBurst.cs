namespace Engine;

/// <summary>Many particles at one moment.</summary>
public sealed class ParticleBurst
{
    /// <summary>Seconds from the beginning of the effect's cycle.</summary>
    [field: Authored] public float At { get; private set; }

    [field: Authored] public Spread Count { get; private set; } = 10;
}
