/*
 * Hangs at most one sign on the pipe: showing a liquid first takes the old sign away, then copies
 * the template for the new one.
 */
using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>A sign over the pipe that names its liquid.</summary>
public partial class Pipe
{
    private static readonly Vector3 inFront = new(0, 0, -5);

    private SceneObject? liquidIcon;

    public virtual void SetLiquidVisuial() => ShowIcon(LiquidInPipe);

    public virtual void RemoveLiquidVisual()
    {
        liquidIcon.Destroy();
        liquidIcon = null;
    }

    private protected void ShowIcon(LiquidType liquid)
    {
        RemoveLiquidVisual();
        var template = assets.VFXService.LoadLiquidIcon(liquid);
        // The offset follows the world's axes, however the pipe is turned; without a template it
        // stays bare.
        liquidIcon = template?.Copy(Transform.Position + inFront, Quaternion.Identity, Transform);
    }
}
