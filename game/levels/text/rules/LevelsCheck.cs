using Quellan.Data;

namespace Quellan.Plans;

/// <summary>The check of all content looks at every level, too: each segment is put together and won.</summary>
internal sealed class LevelsCheck : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        var paths = DataHub.Instance.Segments.TemplatePaths.Values.Select(static info => info.path);
        return LevelRules.Find().Concat(paths.SelectMany(static path => new SegmentReport(path, isThorough: false).Faults));
    }

    public override IEnumerable<string> FindGaps() => PlanGaps.MissingRooms();
}
