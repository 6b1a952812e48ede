using Quellan.Data;
using Quellan.Pipes;

// How each kind of thing takes its part of a theme.
public sealed partial class ThemeInfluencedObject
{
    private const float WallDepth = 50;

    /// <summary>Walls inside the sand are lighter than its obstacles.</summary>
    private const float ObstacleWallLight = 1.6f;

    private static readonly int hoseMainColorId = Shader.Property("_Color1");
    private static readonly int hoseSecondMainColorId = Shader.Property("_Color2");
    private static readonly int hoseOutlineColorId = Shader.Property("_OutlineColor");
    private static readonly int hoseShadowColorId = Shader.Property("_ShadowColor");
    private static readonly int pipeShadowColorId = Shader.Property("_OutlineColor");
    private static readonly int pipeShadowOffsetId = Shader.Property("_OutlineRange");
    private static readonly int sandObstacleColorId = Shader.Property("_TintColor");
    private static readonly int bathroomTextureId = Shader.Property("_MainTex");

    /// <summary>Without such a theme everything stays as it is.</summary>
    public void SetThemeValues(ThemeType themeType)
    {
        if (DataHub.Instance.ThemesData.GetThemeInfoByType(themeType) is not { } theme)
            return;
        info = theme;
        switch (type)
        {
            case ThemeInfluencedObjectType.BackWall:
                Transform.Position = Transform.Position with { Z = WallDepth };
                Paint(theme.backMaterial);
                PaintShadow(theme.pipeShadowColor);
                Screen.Surroundings = theme.liquidBackColor;
                break;
            case ThemeInfluencedObjectType.WallBricks:
                Paint(theme.bricksMaterial);
                break;
            case ThemeInfluencedObjectType.Floor:
                Paint(theme.floorMaterial);
                PaintShadow(theme.pipeShadowColor);
                SetValue(pipeShadowOffsetId, 0f);
                break;
            case ThemeInfluencedObjectType.Bathroom:
                PaintRoom(theme, theme.bathroomTexture);
                break;
            case ThemeInfluencedObjectType.SpecialRoom:
                PaintRoom(theme, theme.specialTexture);
                break;
            case ThemeInfluencedObjectType.Hose:
                PaintHose(theme);
                break;
            case ThemeInfluencedObjectType.Connector:
                Get<HoseConnectorTweener>()?.SetMaterial(isNoMaterial ? null : theme.connectorsMaterial, theme.pipeShadowColor, pipeShadowColorId);
                break;
            case ThemeInfluencedObjectType.Pipe:
                GetAbove<PipeFlowViewHandler>()?.SetShadowColor(theme.pipeShadowColor);
                PaintShadow(theme.pipeShadowColor);
                break;
            case ThemeInfluencedObjectType.Valve when GetAbove<BlinkTweener>() is { } blinking:
                blinking.SetPropertyColor(theme.pipeShadowColor, pipeShadowColorId);
                break;
            case ThemeInfluencedObjectType.Valve:
            case ThemeInfluencedObjectType.UniversalShadowItem:
            case ThemeInfluencedObjectType.PipeConnector:
                PaintShadow(theme.pipeShadowColor);
                break;
            case ThemeInfluencedObjectType.SpecialPipeShadow:
                SetValue(hoseShadowColorId, theme.pipeShadowColor);
                PaintShadow(theme.pipeShadowColor);
                break;
            case ThemeInfluencedObjectType.GeneralAtlasItem:
                Paint(theme.floorMaterial);
                break;
            case ThemeInfluencedObjectType.SandObstacle:
                SetValue(sandObstacleColorId, theme.sandLevelWallColor);
                break;
            case ThemeInfluencedObjectType.SandObstacleWall:
                SetValue(sandObstacleColorId, (Vector4)theme.sandLevelWallColor * ObstacleWallLight);
                break;
            case ThemeInfluencedObjectType.MetaBack:
                Paint(theme.metaBackMaterial);
                break;
            case ThemeInfluencedObjectType.MetaGeneralAtlasItem:
                Paint(theme.metaFloorMaterial);
                break;
            case ThemeInfluencedObjectType.ChangeableItem:
                Exchange(themeType);
                break;
        }
        Tune(uaService.Colors);
    }

    private void Paint(Material material)
    {
        if (meshRenderer.Exists())
            meshRenderer.SharedMaterial = material;
    }

    private void PaintShadow(Color color) => SetValue(pipeShadowColorId, color);

    private void SetValue(int property, Vector4 value)
    {
        if (!meshRenderer.Exists())
            return;
        meshRenderer.ReadBlock(block!);
        block!.Set(property, value);
        meshRenderer.WriteBlock(block);
    }

    private void SetValue(int property, float value)
    {
        if (!meshRenderer.Exists())
            return;
        meshRenderer.ReadBlock(block!);
        block!.Set(property, value);
        meshRenderer.WriteBlock(block);
    }

    /// <summary>The first material is the tiles', the second one the wallpaper's.</summary>
    private void PaintRoom(ThemeInfo theme, Texture? wallpaper)
    {
        if (!meshRenderer.Exists())
            return;
        Material[] materials = [.. meshRenderer.SharedMaterials];
        materials[0] = theme.bathroomMaterial;
        materials[1].Properties.Set(bathroomTextureId, wallpaper);
        meshRenderer.SharedMaterials = materials;
        PaintShadow(theme.pipeShadowColor);
    }

    /// <summary>All hoses share their material.</summary>
    private void PaintHose(ThemeInfo theme)
    {
        if (meshRenderer?.SharedMaterial?.Properties is not { } colors)
            return;
        colors.Set(hoseMainColorId, theme.hoseColor);
        colors.Set(hoseSecondMainColorId, theme.hoseSecondColor);
        colors.Set(hoseOutlineColorId, theme.hoseOutlineColor);
        colors.Set(hoseShadowColorId, theme.hoseShadowColor);
    }

    /// <summary>Puts the theme's own thing here.</summary>
    private void Exchange(ThemeType themeType)
    {
        while (Transform.ChildCount > 0)
        {
            var old = Transform.Child(0);
            old.SetParent(null);
            old.Owner.Destroy();
        }
        if (ItemFor(themeType) is not { } template)
            return;
        var item = template.Copy(Transform);
        item.Transform.LocalPosition = Vector3.Zero;
        var themed = new List<ThemeInfluencedObject>();
        item.GetBelow(themed);
        foreach (var one in themed)
        {
            one.UpdateComponents();
            one.SetThemeValues(themeType);
        }
    }

    /// <summary>An entry that names nothing leaves the place empty in its themes.</summary>
    private SceneObject? ItemFor(ThemeType themeType)
    {
        foreach (var (themes, template) in changeableItemsByThemes)
            if (themes.Contains(themeType))
                return template;
        return themeType == ThemeType.None ? null : ItemFor(ThemeType.None);
    }
}
