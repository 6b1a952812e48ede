using System.Runtime.CompilerServices;
using Kvor.Tuning;
using Quellan.Pipes;

// A tester's colours, and his switch for shadows.
public sealed partial class ThemeInfluencedObject
{
    private const float UsualRange = 1;

    private static readonly int wallColorId = Shader.Property("_Color_2_t");
    private static readonly int shadowRangeId = Shader.Property("_ShadowRange");

    /// <summary>Ranges of shared materials whose shadow is off. The second hose that shares one would otherwise take the 0 of the first for its own.</summary>
    private static readonly ConditionalWeakTable<Material, StrongBox<float>> rangesOfMaterials = [];

    /// <summary>The renderer's own range while its shadow is off.</summary>
    private float? baseShadowYPos;

    private void Colors_OnUpdated(IColors colors)
    {
        // What he has switched off is the theme's again.
        if (info is { } theme)
        {
            if (type == ThemeInfluencedObjectType.BackWall)
                Paint(theme.backMaterial);
            else if (type == ThemeInfluencedObjectType.Hose)
                PaintHose(theme);
            else
                TuneShadow(theme.pipeShadowColor);
        }
        Tune(colors);
    }

    private void Tune(IColors colors)
    {
        if (type == ThemeInfluencedObjectType.BackWall)
            TuneWall(colors);
        else if (type == ThemeInfluencedObjectType.Hose)
            TuneHose(colors);
        else if (colors.TryGetUaShadowColor(out var shadow))
            TuneShadow(shadow);
    }

    private void TuneWall(IColors colors)
    {
        if (meshRenderer?.SharedMaterial is not { } wall || !colors.TryGetUaBackColor(out var color))
            return;
        var own = new Material(wall);
        own.Properties.Set(wallColorId, color);
        meshRenderer.SharedMaterial = own;
    }

    private void TuneHose(IColors colors)
    {
        if (meshRenderer?.SharedMaterial?.Properties is not { } hose)
            return;
        if (colors.TryGetUaHoseFirstColor(out var first))
            hose.Set(hoseMainColorId, first);
        if (colors.TryGetUaHoseSecondColor(out var second))
            hose.Set(hoseSecondMainColorId, second);
        if (colors.TryGetUaHoseThirdColor(out var outline))
            hose.Set(hoseOutlineColorId, outline);
        if (colors.TryGetUaShadowColor(out var shadow))
            hose.Set(hoseShadowColorId, shadow);
    }

    private void TuneShadow(Color color)
    {
        switch (type)
        {
            case ThemeInfluencedObjectType.Connector:
                Get<HoseConnectorTweener>()?.SetMaterial(null, color, pipeShadowColorId);
                break;
            case ThemeInfluencedObjectType.Pipe:
                GetAbove<PipeFlowViewHandler>()?.SetShadowColor(color);
                PaintShadow(color);
                break;
            case ThemeInfluencedObjectType.PipeConnector:
                PaintShadow(color);
                break;
            case ThemeInfluencedObjectType.SpecialPipeShadow:
                SetValue(hoseShadowColorId, color);
                PaintShadow(color);
                break;
        }
    }

    private void OnShadowClick(bool isShadowOff)
    {
        if (meshRenderer?.SharedMaterial is not { } material)
            return;
        switch (type)
        {
            case ThemeInfluencedObjectType.Hose:
                SwitchShadow(material, isShadowOff);
                break;
            case ThemeInfluencedObjectType.Connector:
                Get<HoseConnectorTweener>()?.SetShadowYPos(TakeRange(pipeShadowOffsetId, isShadowOff));
                break;
            case ThemeInfluencedObjectType.Pipe:
            case ThemeInfluencedObjectType.PipeConnector:
                SetValue(pipeShadowOffsetId, TakeRange(pipeShadowOffsetId, isShadowOff));
                break;
            case ThemeInfluencedObjectType.SpecialPipeShadow:
                SetValue(shadowRangeId, TakeRange(shadowRangeId, isShadowOff));
                break;
        }
    }

    private static void SwitchShadow(Material shared, bool isShadowOff)
    {
        bool isOff = rangesOfMaterials.TryGetValue(shared, out var range);
        if (isShadowOff == isOff)
            return;
        if (isShadowOff)
            rangesOfMaterials.Add(shared, new StrongBox<float>(RangeIn(shared.Properties, shadowRangeId) ?? UsualRange));
        else
            rangesOfMaterials.Remove(shared);
        shared.Properties.Set(shadowRangeId, range?.Value ?? 0);
    }

    /// <summary>0 while shadows are off, and what stood there before when they come back.</summary>
    private float TakeRange(int property, bool isShadowOff)
    {
        meshRenderer!.ReadBlock(block!);
        float range = baseShadowYPos ?? RangeIn(block!, property) ?? RangeIn(meshRenderer.SharedMaterial!.Properties, property) ?? UsualRange;
        baseShadowYPos = isShadowOff ? range : null;
        return isShadowOff ? 0 : range;
    }

    private static float? RangeIn(PropertySet values, int property) => values.Has(property) ? values.GetFloat(property) : null;
}
