/// <summary>A thing that looks as the current theme wants it.</summary>
public sealed class ThemeInfluencedObject : Component
{
    [Authored]
    private ThemeInfluencedObjectType type;

    /// <summary>A hose end keeps its own material and takes only the colour.</summary>
    [Authored]
    private bool isNoMaterial;

    private MeshRenderer? meshRenderer;

    /// <summary>Which part of a theme a thing takes.</summary>
    public enum ThemeInfluencedObjectType
    {
        None = 0,
        BackWall = 1,
        WallBricks = 2,
        Floor = 3,
        Bathroom = 4,
        Hose = 5,
        Connector = 6,
        Pipe = 7,
        SpecialRoom = 8,
        UniversalShadowItem = 9,
        PipeConnector = 10,
        Valve = 11,
        SpecialPipeShadow = 12,
        GeneralAtlasItem = 13,
        SandObstacle = 14,
        SandObstacleWall = 15,
        MetaBack = 16,
        MetaGeneralAtlasItem = 17,
        ChangeableItem = 18,
    }

    public ThemeInfluencedObjectType Type
    {
        get => type;
        set => type = value;
    }

    /// <summary>Call it on things made while a segment runs, before their first theme.</summary>
    public void UpdateComponents() => meshRenderer = Get<MeshRenderer>();

    public void UpdateTheme(ThemeType themeType) => SetThemeValues(themeType);

    public void UaSetTheme(ThemeType themeType) => SetThemeValues(themeType);

    public void SetThemeValues(ThemeType themeType) => UpdateComponents();
}
