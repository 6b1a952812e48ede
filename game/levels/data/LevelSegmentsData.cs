/// <summary>Where the template of each kind of segment is.</summary>
public sealed class LevelSegmentsData : Asset
{
    [Authored]
    private Dictionary<LevelSegmentType, LevelSegmentInfo> levelSegmentTemplatePaths = [];

    /// <summary>Written as the path alone.</summary>
    public struct LevelSegmentInfo : IContentForm<LevelSegmentInfo>
    {
        public string path;

        public static LevelSegmentInfo Read(ContentValue value) => new() { path = value.As<string>() };

        public readonly string RemoveExtension() => ResourcePath.WithoutExtension(path);
    }

    /// <summary>All kinds that have a template.</summary>
    public IReadOnlyDictionary<LevelSegmentType, LevelSegmentInfo> TemplatePaths => levelSegmentTemplatePaths;

    public string? GetLevelSegmentTemplatePath(LevelSegmentType type) =>
        levelSegmentTemplatePaths.TryGetValue(type, out var info) ? info.path : null;
}
