using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The liquid that is seen through the glass of a tank: one of its materials can show a level.</summary>
internal sealed class TankLevel
{
    private static readonly int maskOffset = Shader.Property("_Mask_Offset");

    private readonly Material material;
    private readonly float empty;
    private readonly float full;

    private TankLevel(Material material, float empty, float full)
    {
        (this.material, this.empty, this.full) = (material, empty, full);
        material.Properties.Set(maskOffset, empty);
    }

    /// <summary>Begins empty. None where the tank has no such material.</summary>
    public static TankLevel? Of(MeshRenderer? tank, float empty, float full)
    {
        if (tank is null)
            return null;
        foreach (var material in tank.Materials)
            if (material.Shader.Has(maskOffset))
                return new TankLevel(material, empty, full);
        return null;
    }

    public void Paint(LiquidType liquid)
    {
        if (liquid != LiquidType.None)
            PipeFlowViewHandler.SetColorForLiquidType(liquid, material.Properties);
    }

    public void Move(bool isFull, float seconds, Easing easing, Component owner)
    {
        Tweens.Kill(material);
        material.FloatTo(maskOffset, isFull ? full : empty, seconds, easing).EndsWith(owner);
    }
}
