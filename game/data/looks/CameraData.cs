/*
 * Holds a background gradient that content sets and code only reads.
 */
namespace Quellan.Data;

/// <summary>Settings of cameras.</summary>
public sealed class CameraData : Asset
{
    [field: Authored] public Gradient FunFairBackgroundGradient { get; }
}
