using Modules.General;
using Quellan.Data;

public sealed partial class LevelService
{
    public Task ReadAhead()
    {
        if (levelGroupCache.levelsInfoCache is null)
            Initialize();
        var next = ActiveLevel is { } level ? level.NextSegmentType : FindLevel(CurrentLevelType)?.LevelSegments[0].segmentType;
        return next is { } type && DataHub.Instance.Segments.GetLevelSegmentTemplatePath(type) is { } path
            ? Assets.LoadInBackground<LevelSegmentBase>(path)
            : Task.CompletedTask;
    }
}
