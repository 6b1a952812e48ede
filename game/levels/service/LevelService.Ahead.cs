using Modules.General;
using Quellan.Data;

public sealed partial class LevelService
{
    public Task ReadAhead()
    {
        Initialize();
        var first = LoadLevel(CurrentLevelType).LevelSegments[0].segmentType;
        return DataHub.Instance.Segments.GetLevelSegmentTemplatePath(first) is { } path
            ? Assets.LoadInBackground<LevelSegmentBase>(path)
            : Task.CompletedTask;
    }
}
