using Quellan.Data;
using Quellan.Pipes;

/// <summary>One level: its segments in the order of play, and what kind it is.</summary>
public sealed class LevelData : Asset
{
    [Authored] private List<Segment> levelSegments = [];
    [Authored] private bool isSpecialLevelTheme;
    [Authored] private LevelContentType levelSpecialType = LevelContentType.Bathroom;
    [Authored] private SpecialMechanicsType specialMechanicType;
    [Authored] private List<BaseConnector.LiquidType> liquidsOnLevel = [];
    [Authored] private ThemeType themeType;
    [Authored] private SpeciallRoomSkinType specialSkin;

    /// <summary>Level designers write the path of its template.</summary>
    public struct Segment : IContentForm<Segment>
    {
        public LevelSegmentType segmentType;

        public static Segment Read(ContentValue value)
        {
            string path = value.As<string>();
            foreach (var (type, info) in DataHub.Instance.Segments.TemplatePaths)
                if (info.path == path)
                    return new Segment { segmentType = type };
            throw value.Fault($"'{path}' has no name that it keeps for ever. Give it one of LevelSegmentType in Data/LevelSegments/Data_LevelSegments.");
        }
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
