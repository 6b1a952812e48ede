using Modules.General;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Data;

/// <summary>How liquid looks in pipes, and how fast it runs.</summary>
public sealed class PipesData : Asset
{
    private Dictionary<LiquidType, LiquidColorSettings> liquidPipeColor = [];
    private Dictionary<LiquidType, Color> converterLiquidEffectColor = [];
    private Dictionary<LiquidType, AssetPath<Sprite>> liquidsImages = [];

    /// <summary>Units per second.</summary>
    [field: Authored] public float WaterSpeed { get; set; } = 2;

    [field: Authored] public Color KeyPipeLiquidEffectColor { get; }

    /// <summary>When a converter's drops still have the old colour, as parts of their life, and when they have the new one.</summary>
    [field: Authored] public List<float> StartColorValues { get; } = [];

    /// <inheritdoc cref="StartColorValues"/>
    [field: Authored] public List<float> EndColorValues { get; } = [];

    /// <summary>Drops at the inlet of a converter.</summary>
    [field: Authored] public AssetLinkWrapper? Effect { get; }

    [field: Authored] public float EffectOffset { get; }

    /// <summary>What pops up beside a tank that is glad.</summary>
    [field: Authored] public List<Sprite> FinalLabels { get; } = [];

    public override void AfterLoading()
    {
        liquidPipeColor = LiquidInfo.Map(static liquid => new LiquidColorSettings { coreColor = liquid.Body, borderColor = liquid.Edge });
        converterLiquidEffectColor = LiquidInfo.Map(static liquid => liquid.Body);
        liquidsImages = LiquidInfo.Map(static liquid => liquid.Sign);
    }

    /// <summary>A liquid without an entry looks like the first that has one.</summary>
    public LiquidColorSettings GetPipeLiquidColor(LiquidType liquid) =>
        Knows(liquidPipeColor, liquid, "color") ? liquidPipeColor[liquid] : liquidPipeColor.Values.First();

    /// <inheritdoc cref="GetPipeLiquidColor"/>
    public Color GetConverterLiquidEffectColor(LiquidType liquid) =>
        Knows(converterLiquidEffectColor, liquid, "converter color") ? converterLiquidEffectColor[liquid] : converterLiquidEffectColor.Values.First();

    public Sprite? GetLiquidSpriteByType(LiquidType liquid) => Knows(liquidsImages, liquid, "icon") ? liquidsImages[liquid].Load() : null;

    private static bool Knows<T>(Dictionary<LiquidType, T> table, LiquidType liquid, string what)
    {
        if (table.ContainsKey(liquid))
            return true;
        CustomDebug.LogWarning($"<color=red>No {what} for this Liquid </color>{liquid}");
        return false;
    }

    public struct LiquidColorSettings
    {
        public Color borderColor;
        public bool hasMultipleColors;
        public Color coreColor;
        public Color[]? coreColors;
    }
}
