using Kvor.Services;

/// <summary>A hose end that is only shown, and not played with. It throws no shadow on what lies behind it.</summary>
public sealed class ConnectorPreviewHandler : Component
{
    private const float EffectSeconds = 2;

    private static readonly int[] outlines = [Shader.Property("_OutlineRange"), Shader.Property("_OutlineRange_Z")];

    [Service] private IAssetServices assets;

    [Authored] private Transform effectRoot;

    /// <summary>Called by clips.</summary>
    public void PlayConnectionEffect()
    {
        if (assets.VFXService.LoadVFXEffect(VFXEffectType.Connector_Preview_Connection) is not { } template)
            return;
        var effect = template.Copy(effectRoot);
        effect.GetBelow<ParticleEffect>()?.Play();
        effect.Destroy(EffectSeconds);
    }

    protected override void Created()
    {
        var renderers = new List<MeshRenderer>();
        GetBelow(renderers);
        foreach (var renderer in renderers)
        {
            var block = new PropertySet();
            renderer.ReadBlock(block);
            foreach (int outline in outlines)
                block.Set(outline, 0f);
            renderer.WriteBlock(block);
        }
    }
}
