namespace Quellan.Plans;

/// <summary>The check of all content looks at every level, too: each segment is put together and won. Content without levels is of no game.</summary>
internal sealed class LevelsCheck : ContentRule
{
    public override IEnumerable<string> FindFaults() =>
        PlanFolder.HasLevels
            ? LevelRules.Find().Concat(PlanFolder.Paths.SelectMany(static path => new SegmentReport(path, isThorough: false).Faults))
            : [];

    public override IEnumerable<string> FindGaps() => PlanFolder.HasLevels ? PlanGaps.MissingRooms() : [];
}
