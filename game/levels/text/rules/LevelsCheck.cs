namespace Quellan.Plans;

/// <summary>The check of all content looks at every level, too: each segment is put together and won. Content without levels is of no game.</summary>
internal sealed class LevelsCheck : ContentRule
{
    public override IEnumerable<string> FindFaults() =>
        PlanFolder.HasLevels
            // What does not load has been told already.
            ? LevelRules.Find().Concat(PlanFolder.Paths.Where(static path => Assets.Load<LevelSegmentBase>(path) is not null).SelectMany(static path => new SegmentReport(path, isThorough: false).Faults))
            : [];
}
