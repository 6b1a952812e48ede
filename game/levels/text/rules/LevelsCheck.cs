namespace Quellan.Plans;

/// <summary>The check of all content looks at every level, too: each segment is put together and won. Content without levels is of no game.</summary>
internal sealed class LevelsCheck : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        if (!PlanFolder.HasLevels)
            return [];
        // What does not load has been told already.
        var plans = PlanFolder.Paths.Where(static path => Assets.Load<LevelSegmentBase>(path) is not null);
        return LevelRules.Find().Concat(plans.SelectMany(static path => new SegmentReport(path, isThorough: false).Faults));
    }
}
