using Quellan.Pipes;

/// <summary>One level: its segments in the order of play, and what kind it is.</summary>
public sealed class LevelData : Asset
{
    [Authored]
    private List<Segment> levelSegments = [];

    [Authored]
    private bool isSpecialLevelTheme;

    [Authored]
    private LevelContentType levelSpecialType = LevelContentType.Bathroom;

    [Authored]
    private SpecialMechanicsType specialMechanicType;

    [Authored]
    private List<BaseConnector.LiquidType> liquidsOnLevel = [];

    [Authored]
    private ThemeType themeType;

    [Authored]
    private SpeciallRoomSkinType specialSkin;

    public struct Segment
    {
        [Authored]
        public LevelSegmentType segmentType;
    }

    public List<Segment> LevelSegments => levelSegments;

    /// <summary>The level brings its own theme instead of the player's current one.</summary>
    public bool IsSpecialLevelTheme => isSpecialLevelTheme;

    public ThemeType ThemeType => themeType;

    public LevelContentType LevelSpecialType => levelSpecialType;

    public SpecialMechanicsType SpecialMechanicType => specialMechanicType;

    public List<BaseConnector.LiquidType> LiquidsOnLevel => liquidsOnLevel;

    /// <summary>Special look of the room's people.</summary>
    public SpeciallRoomSkinType SpecialSkin
    {
        get => specialSkin;
        set => specialSkin = value;
    }
}
