/// <summary>Where the template of each kind of segment is.</summary>
public sealed class LevelSegmentsData : Asset
{
    [Authored]
    private Dictionary<LevelSegmentType, LevelSegmentInfo> levelSegmentTemplatePaths = [];

    public struct LevelSegmentInfo
    {
        [Authored]
        public string path;

        public readonly string RemoveExtension() => ResourcePath.WithoutExtension(path);
    }

    public string? GetLevelSegmentTemplatePath(LevelSegmentType type) =>
        levelSegmentTemplatePaths.TryGetValue(type, out var info) ? info.path : null;
}
