using static Quellan.Pipes.BaseConnector;

namespace Quellan.Pipes;

/// <summary>The liquid's front, its last drop, and what comes in behind it. All go through at the same pace.</summary>
public sealed partial class PipeFlowViewHandler
{
    /// <summary>A little more than the whole way: the shader's front has a width.</summary>
    private const float Full = 1.01f;

    private Tween? fill;
    private Tween? release;

    public override void FillPipe(BaseConnector connector, LiquidType liquidType, float duration)
    {
        var entry = Find(connector);
        // What still runs out goes on before the new front.
        bool isMore = release.IsActive && propertyBlock.GetTexture(MaskTextureHash) == entry.maskTex;
        var (tail, lead) = isMore ? (Place(MaskOffsetHash), Place(LeadHash)) : (Full, Full);
        StopFronts();
        propertyBlock.Set(RestCoreHash, propertyBlock.GetColor(CoreColorHash));
        propertyBlock.Set(RestBorderHash, propertyBlock.GetColor(BorderColorHash));
        propertyBlock.Set(MaskTextureHash, entry.maskTex);
        propertyBlock.Set(FillingModeHash, 1f);
        SetColorForLiquidType(liquidType, propertyBlock);
        if (entry.effect is { } effect)
        {
            effect.Owner.IsActive = true;
            effect.Play();
        }
        Run(TailHash, tail, duration);
        Run(LeadHash, lead, duration);
        fill = Run(MaskOffsetHash, 0, duration);
        base.FillPipe(connector, liquidType, duration);
    }

    public override void ReleasePipe(BaseConnector connector, float duration)
    {
        // How far it has come when the tap is shut: no more than that runs out.
        var (tail, lead) =
            release.IsActive ? (Place(MaskOffsetHash), Place(LeadHash))
            : fill.IsActive ? (0, Place(MaskOffsetHash))
            : (0, Full);
        StopFronts();
        propertyBlock.Set(MaskTextureHash, Find(connector).maskTex);
        propertyBlock.Set(FillingModeHash, 0f);
        StopEffects();
        Run(LeadHash, lead, duration);
        release = Run(MaskOffsetHash, tail, duration);
    }

    /// <summary>For as long as the eye needs to see it, and not killed by the fill that follows.</summary>
    public override void Swell() => Tween.Value(3.5f, 1, 0.45f, push => Show(PushHash, push), Ease.InQuad).For(pipeCoreRenderer).EndsWith(this);

    private float Place(int front) => propertyBlock.GetFloat(front);

    /// <summary>Lets something go through to the other end, at the pace at which the whole way takes so many seconds.</summary>
    private Tween Run(int front, float from, float duration) =>
        Tween.Value(from, Full, duration * (1 - from / Full), way => Show(front, way), Ease.Linear).For(this).EndsWith(this);

    private void Show(int front, float way)
    {
        propertyBlock.Set(front, way);
        pipeCoreRenderer.WriteBlock(propertyBlock);
    }

    private void StopFronts()
    {
        Tweens.Kill(this);
        (fill, release) = (null, null);
    }
}
