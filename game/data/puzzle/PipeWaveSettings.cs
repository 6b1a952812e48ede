namespace Quellan.Data;

/// <summary>The wave that runs along a pipe.</summary>
public sealed class PipeWaveSettings : Asset
{
    [field: Authored] public Texture? GradientTex { get; }
    [field: Authored] public float Speed { get; } = 300;
    [field: Authored] public float Frequency { get; } = 18;
}
