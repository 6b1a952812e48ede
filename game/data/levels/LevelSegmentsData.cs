/// <summary>Where the template of each kind of segment is.</summary>
public sealed class LevelSegmentsData : Asset
{
    private readonly Dictionary<LevelSegmentType, string> tried = [];

    [Authored] private Dictionary<LevelSegmentType, LevelSegmentInfo> levelSegmentTemplatePaths = [];

    /// <summary>Written as the path alone.</summary>
    public struct LevelSegmentInfo : IContentForm<LevelSegmentInfo>
    {
        public string path;

        public static LevelSegmentInfo Read(ContentValue value) => new() { path = value.As<string>() };

        public readonly string RemoveExtension() => ResourcePath.WithoutExtension(path);
    }

    /// <summary>All kinds that have a template.</summary>
    public IReadOnlyDictionary<LevelSegmentType, LevelSegmentInfo> TemplatePaths => levelSegmentTemplatePaths;

    /// <summary>For this run, another template takes the place of a kind's own: so a plan can be tried before it is in any level.</summary>
    public void PutInPlace(LevelSegmentType type, string path) => tried[type] = path;

    public string? GetLevelSegmentTemplatePath(LevelSegmentType type) =>
        tried.GetValueOrDefault(type) ?? (levelSegmentTemplatePaths.TryGetValue(type, out var info) ? info.path : null);
}
