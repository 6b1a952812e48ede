using Quellan.Data;
using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>Lets liquid run through a hose: a band between two places of its length, 0 at the fixed end and 1 at the head.</summary>
public sealed class HoseFlowViewHandler : BaseFlowViewHandler
{
    /// <summary>Beyond both ends, so that the band's round front is out of sight.</summary>
    private const float WaveGap = 0.06f;

    private static readonly int WaterStartHash = Shader.Property("_WaterStart");
    private static readonly int WaterEndHash = Shader.Property("_WaterEnd");
    private static readonly int WaterColorHash = Shader.Property("_WaterColor");
    private static readonly int WaterBorderColorHash = Shader.Property("_WaterBorderColor");
    private static readonly int WaveColorHash = Shader.Property("_WaveColor");
    private static readonly int MultipleColorsHash = Shader.Property("_ShouldUseMultipleColors");
    private static readonly int WaterColorsHash = Shader.Property("_WaterColors");
    private static readonly int IsFillingHash = Shader.Property("_IsFilling");
    private static readonly int IsEmptyingHash = Shader.Property("_IsEmptying");

    private readonly List<HoseParticleSystem> particleSystems = [];
    private PropertySet values = null!;

    /// <summary>Where the liquid of a hose begins and ends.</summary>
    public static (float Start, float End) GetLimits(PropertySet values) => (values.GetFloat(WaterStartHash), values.GetFloat(WaterEndHash));

    /// <summary>The hose hands over its rope when it is created.</summary>
    public void SetupOnCreate(ElasticRopeController ropeController)
    {
        GetBelow(particleSystems);
        foreach (var system in particleSystems)
            system.Initialize(ropeController);
        values = ropeController.Material.Properties;
        values.Set(WaveColorHash, Color.White);
        CustomReset();
    }

    public override void FillPipe(BaseConnector connector, LiquidType liquidType, float duration)
    {
        bool isFromHead = IsHead(connector);
        // What still runs out would take the new liquid along.
        Tweens.Kill(this);
        values.Set(IsEmptyingHash, 0f);
        foreach (var system in particleSystems)
            system.Play(isFromHead);
        SetColorForLiquidType(liquidType);
        if (isFromHead)
            SetLiquidToEnd();
        else
            SetLiquidToStart();
        Run(isFromHead, isFromHead ? WaterStartHash : WaterEndHash, IsFillingHash, duration);
        base.FillPipe(connector, liquidType, duration);
    }

    /// <summary>The last drop follows the way that the liquid came.</summary>
    public override void ReleasePipe(BaseConnector connector, float duration)
    {
        bool isFromHead = IsHead(connector);
        foreach (var system in particleSystems)
            system.Stop();
        Run(isFromHead, isFromHead ? WaterEndHash : WaterStartHash, IsEmptyingHash, duration);
    }

    public override void CustomReset()
    {
        // A fill and a release may be on their way together.
        Tweens.Kill(this);
        SetLiquidToStart();
        values.Set(IsFillingHash, 0f);
        values.Set(IsEmptyingHash, 0f);
        foreach (var system in particleSystems)
            system.Reset();
    }

    private static bool IsHead(BaseConnector? connector) => connector is HoseConnector { IsMovableConnector: true };

    /// <summary>Takes one limit of the band through the hose; a switch of the shader is on meanwhile.</summary>
    private void Run(bool isFromHead, int limit, int during, float duration)
    {
        values.Set(during, 1f);
        var (from, to) = isFromHead ? (1 + WaveGap, -WaveGap) : (-WaveGap, 1 + WaveGap);
        Tween
            .Value(from, to, duration, place => values.Set(limit, place), Ease.Linear)
            .OnComplete(() => values.Set(during, 0f))
            .For(this)
            .EndsWith(this);
    }

    private void SetColorForLiquidType(LiquidType liquidType)
    {
        var colors = DataHub.Instance.PipesData.GetPipeLiquidColor(liquidType);
        values.Set(WaterColorHash, colors.coreColor);
        values.Set(WaterBorderColorHash, colors.borderColor);
        if (colors.coreColors is { Length: > 0 } several)
            values.Set(WaterColorsHash, Array.ConvertAll(several, static color => (Vector4)color));
        values.Set(MultipleColorsHash, colors.hasMultipleColors ? 1f : 0f);
    }

    private void SetLiquidToStart() => SetLimits(-WaveGap);

    private void SetLiquidToEnd() => SetLimits(1 + WaveGap);

    private void SetLimits(float place)
    {
        values.Set(WaterStartHash, place);
        values.Set(WaterEndHash, place);
    }
}
