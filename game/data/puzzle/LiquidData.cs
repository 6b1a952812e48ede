using static Quellan.Pipes.BaseConnector;

namespace Quellan.Data;

/// <summary>The colours of loose liquid, and its sound.</summary>
public sealed class LiquidData : Asset
{
    private Dictionary<LiquidType, LiquidColorInfo> liquidColors = [];
    private Dictionary<LiquidType, string> sounds = [];

    /// <summary>Where other colours are easier to see before sand.</summary>
    [Authored] private Dictionary<LiquidType, LiquidColorInfo> sandLiquidColors = [];

    public override void AfterLoading()
    {
        liquidColors = LiquidInfo.Map(static liquid => new LiquidColorInfo { baseColors = liquid.Drops, lightColor = liquid.Light, colorVariance = liquid.Variance });
        sounds = LiquidInfo.Map(static liquid => liquid.Sound);
    }

    public LiquidColorInfo GetLiquidInfo(LiquidType liquid, bool isBeforeSand = false) =>
        isBeforeSand && sandLiquidColors.TryGetValue(liquid, out var before)
            ? before
            : liquidColors[liquid];

    /// <summary>The loop of a liquid that runs, in pipes and outside. What is none yet sounds like water.</summary>
    public string GetSound(LiquidType liquid) => sounds[liquid == LiquidType.None ? LiquidType.Water : liquid];

    public struct LiquidColorInfo
    {
        public List<Color> baseColors;
        public Color lightColor;

        /// <summary>How much drops may differ in brightness.</summary>
        public float colorVariance;
    }
}
