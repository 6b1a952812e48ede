using Kvor.Services;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Data;

/// <summary>The colours of loose liquid.</summary>
public sealed class LiquidData : Asset
{
    [Authored]
    private Dictionary<LiquidType, LiquidColorInfo> liquidColors = [];

    /// <summary>Before sand other colours are easier to see.</summary>
    [Authored]
    private Dictionary<LiquidType, LiquidColorInfo> sandLiquidColors = [];

    public LiquidColorInfo GetLiquidInfo(LiquidType liquid) =>
        (ServicesHub.Instance.LevelService.ActiveLevel?.SpecialMechanicType == SpecialMechanicsType.Sand ? sandLiquidColors : liquidColors)[liquid];

    public struct LiquidColorInfo
    {
        public List<Color> baseColors;
        public Color lightColor;

        /// <summary>How much drops may differ in brightness.</summary>
        public float colorVariance;
    }
}
