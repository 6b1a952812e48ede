namespace Quellan.Plans;

/// <summary>What can be told from a plan alone, before anybody plays it.</summary>
internal static class PlanRules
{
    public static IEnumerable<PlanFault> Find(SegmentPlan plan)
    {
        var names = NameRules.Find(plan).ToList();
        // What has no place cannot be measured.
        return names.Count > 0
            ? names
            : PipeRules.Find(plan).Concat(HoseRules.Find(plan)).Concat(StageRules.Find(plan)).Concat(ThingRules.Find(plan));
    }
}
