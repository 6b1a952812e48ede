using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Lets liquid run through the sight glass of a rigid pipe, from the end at which it comes in.</summary>
public sealed partial class PipeFlowViewHandler : BaseFlowViewHandler
{
    private static readonly int MaskOffsetHash = Shader.Property("_CutOff");
    private static readonly int LeadHash = Shader.Property("_Lead");
    private static readonly int TailHash = Shader.Property("_Tail");
    private static readonly int PushHash = Shader.Property("_Push");
    private static readonly int MaskTextureHash = Shader.Property("_MaskTexture");
    private static readonly int FillingModeHash = Shader.Property("_IsFilling");
    private static readonly int CoreColorHash = Shader.Property("_CoreColor");
    private static readonly int RestCoreHash = Shader.Property("_RestCoreColor");
    private static readonly int RestBorderHash = Shader.Property("_RestBorderColor");
    private static readonly int BorderColorHash = Shader.Property("_BorderColor");
    private static readonly int ColorArrayHash = Shader.Property("_Colors");
    private static readonly int MultipleColorsHash = Shader.Property("_ShouldUseMultipleColors");
    private static readonly int ShadowColorHash = Shader.Property("_ShadowColor");
    private static readonly int PipeShadowColorId = Shader.Property("_OutlineColor");
    private static readonly int SideGradientTextureId = Shader.Property("_SideGradTex");
    private static readonly int WaveSpeedId = Shader.Property("_Speed");
    private static readonly int WaveFrequencyId = Shader.Property("_Freq");

    [Authored] private List<PipeMaskInfo> pipesInfos = [];
    [Authored] private MeshRenderer pipeCoreRenderer;
    [Authored] private PipeWaveSettings pipeWaveSettings;

    private readonly PropertySet propertyBlock = new();

    public override void Initialize()
    {
        pipeCoreRenderer.ReadBlock(propertyBlock);
        propertyBlock.Set(SideGradientTextureId, pipeWaveSettings.GradientTex);
        propertyBlock.Set(WaveSpeedId, pipeWaveSettings.Speed);
        propertyBlock.Set(WaveFrequencyId, pipeWaveSettings.Frequency);
        if (pipesInfos.Count == 0 && Get<Pipe>() is { } pipe)
            Get<PipeWay>()?.Describe(pipe, pipesInfos);
        for (int i = 0; i < pipesInfos.Count; i++)
            if (pipesInfos[i].effect is { Transform.Parent: null } template)
                pipesInfos[i] = pipesInfos[i] with { effect = template.Copy(Transform) };
        CustomReset();
    }

    public override void CustomReset()
    {
        StopFronts();
        propertyBlock.Set(FillingModeHash, 1f);
        propertyBlock.Set(MaskOffsetHash, 0f);
        propertyBlock.Set(TailHash, Full);
        pipeCoreRenderer.WriteBlock(propertyBlock);
        StopEffects();
    }

    /// <summary>Writes a liquid's colours into a block. They show when the block is written back.</summary>
    public static void SetColorForLiquidType(LiquidType liquidType, PropertySet block)
    {
        var colors = DataHub.Instance.PipesData.GetPipeLiquidColor(liquidType);
        block.Set(CoreColorHash, colors.coreColor);
        block.Set(BorderColorHash, colors.borderColor);
        if (colors.coreColors is { Length: > 0 } several)
            block.Set(ColorArrayHash, Array.ConvertAll(several, static color => (Vector4)color));
        block.Set(MultipleColorsHash, colors.hasMultipleColors ? 1f : 0f);
    }

    /// <summary>A theme paints the shadow.</summary>
    public void SetShadowColor(Color color)
    {
        propertyBlock.Set(ShadowColorHash, color);
        propertyBlock.Set(PipeShadowColorId, color);
        pipeCoreRenderer.WriteBlock(propertyBlock);
    }

    private PipeMaskInfo Find(BaseConnector connector)
    {
        foreach (var entry in pipesInfos)
            if (entry.connectors?.Contains(connector) == true)
                return entry;
        return default;
    }

    private void StopEffects()
    {
        foreach (var entry in pipesInfos)
            entry.effect?.Stop();
    }

    /// <summary>What belongs to some of the pipe's ends.</summary>
    public struct PipeMaskInfo
    {
        public List<BaseConnector>? connectors;

        /// <summary>How far each place of the pipe is from these ends, 0 to 1. Without one the way begins where the mesh does.</summary>
        public Texture? maskTex;

        /// <summary>Plays while liquid comes in here: a part of the pipe, or a template.</summary>
        public ParticleEffect? effect;
    }
}
