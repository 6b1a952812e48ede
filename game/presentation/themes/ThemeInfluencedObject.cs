using Kvor.Services;
using Kvor.Tuning;

/// <summary>A thing that looks as the theme of its segment wants it.</summary>
public sealed partial class ThemeInfluencedObject : Component
{
    [Service] private IPlayground playground;
    [Service] private IUaService uaService;

    [Authored] private ThemeInfluencedObjectType type;

    /// <summary>A hose end keeps its own material and takes only the colour.</summary>
    [Authored] private bool isNoMaterial;

    /// <summary>The first entry that names the theme is shown. The one for "None" serves all themes that nobody names.</summary>
    [Authored] private Dictionary<List<ThemeType>, SceneObject> changeableItemsByThemes = [];

    private MeshRenderer? meshRenderer;
    private PropertySet? block;

    /// <summary>The theme that is on.</summary>
    private ThemeInfo? info;

    /// <summary>Which part of a theme a thing takes.</summary>
    public enum ThemeInfluencedObjectType
    {
        None = 0,
        BackWall = 1,

        /// <summary>What sticks to the wall: clamps, ledges.</summary>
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

    protected override void Created()
    {
        UpdateComponents();
        playground.OnThemeChanged += SetThemeValues;
    }

    protected override void Started()
    {
        var colors = uaService.Colors;
        colors.OnUpdated += Colors_OnUpdated;
        colors.OnShadowClick += OnShadowClick;
        if (colors.IsShadowsDisabled)
            OnShadowClick(true);
    }

    protected override void Destroyed()
    {
        playground.OnThemeChanged -= SetThemeValues;
        uaService.Colors.OnUpdated -= Colors_OnUpdated;
        uaService.Colors.OnShadowClick -= OnShadowClick;
    }

    /// <summary>Call it on things made while a segment runs, before their first theme.</summary>
    public void UpdateComponents()
    {
        block ??= new PropertySet();
        meshRenderer = Get<MeshRenderer>();
    }

    public void UpdateTheme(ThemeType themeType) => SetThemeValues(themeType);

    public void UaSetTheme(ThemeType themeType) => SetThemeValues(themeType);
}
