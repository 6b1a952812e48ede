namespace Quellan.Plans;

/// <summary>The check of all content looks at every level, too: each segment is put together and won.</summary>
internal sealed class LevelsCheck : ContentRule
{
    public override IEnumerable<string> FindFaults() =>
        HasLevels
            ? LevelRules.Find().Concat(PlanFolder.Paths.SelectMany(static path => new SegmentReport(path, isThorough: false).Faults))
            : [];

    public override IEnumerable<string> FindGaps() => HasLevels ? PlanGaps.MissingRooms() : [];

    /// <summary>Content without them is of no game.</summary>
    private static bool HasLevels => Assets.Load<LevelSegmentsData>("Data/LevelSegments/Data_LevelSegments") is not null;
}
