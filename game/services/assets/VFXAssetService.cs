using Quellan.Data;
using Quellan.Pipes;
using LiquidType = Quellan.Pipes.BaseConnector.LiquidType;

namespace Kvor.Services;

/// <summary>Effects: what pours, splashes, burns and smiles.</summary>
public sealed class VFXAssetService : AssetServiceBase
{
    private const string InGamePrefix = "VFX/InGame/VFX_";
    private const string InGameOtherPrefix = "VFX/InGame/Other/VFX_";
    private const string UiPrefix = "VFX/Ui/VFX_";
    private const string InGameLiquidIconPrefix = "VFX/InGame/LiquidIcons/Icon_";
    private const string InGameConnectPrefix = "VFX/InGame/ConnectEffects/VFX_";

    private static readonly Dictionary<ConnectorEffectType, string> typeToItemType = new()
    {
        [ConnectorEffectType.Pipe] = "Pipe",
        [ConnectorEffectType.Hose] = "Hose",
        [ConnectorEffectType.Shower] = "Shower",
    };

    /// <summary>What pours out of an open end. Nothing where there is no liquid.</summary>
    public SceneObject? LoadWaterEffect(LiquidType liquid, ConnectorEffectType connectorEffectType) =>
        liquid == LiquidType.None ? null : LoadTemplate($"{TemplatesRoot}{InGamePrefix}{typeToItemType[connectorEffectType]}_{liquid}");

    /// <summary>What comes over the character at the end.</summary>
    public SceneObject? LoadFinalCharacterEffect(LiquidType finalLiquid) =>
        LoadTemplate($"{TemplatesRoot}{InGamePrefix}Final_{(finalLiquid == LiquidType.None ? "Bubbles" : finalLiquid)}");

    public SceneObject? LoadConnectEffect(LiquidType finalLiquid) =>
        LoadTemplate($"{TemplatesRoot}{InGameConnectPrefix}PipeConnect_{(finalLiquid == LiquidType.None ? "Empty" : finalLiquid)}");

    /// <summary>Joy takes turns: every other segment sends hearts.</summary>
    /// <param name="segmentIndex">Of the segment in its level.</param>
    public SceneObject? LoadSegemntScreenEffect(LiquidType finalLiquid, int segmentIndex)
    {
        var effect = finalLiquid == LiquidType.None ? VFXEffectType.Emotion_Fire : (VFXEffectType)LiquidInfo.Of(finalLiquid).Feeling;
        if (effect == VFXEffectType.Emotion_Smile && segmentIndex % 2 != 0)
            effect = VFXEffectType.Emotion_Heart;
        return LoadVFXEffect(effect);
    }

    public SceneObject? LoadVFXEffect(VFXEffectType effect) => LoadTemplate(TemplatesRoot + InGameOtherPrefix + effect);

    public SceneObject? LoadUiVFXEffect(VFXEffectType effect) => LoadTemplate(TemplatesRoot + UiPrefix + effect);

    /// <summary>Nothing where there is no liquid.</summary>
    public SceneObject? LoadLiquidIcon(LiquidType liquid) =>
        liquid == LiquidType.None ? null : LoadTemplate(TemplatesRoot + InGameLiquidIconPrefix + liquid);

    public SceneObject? LoadVFXLiquidContainer() => LoadTemplate(TemplatesRoot + InGamePrefix + "Liquid_Container");
}
