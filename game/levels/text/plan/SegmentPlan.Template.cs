namespace Quellan.Plans;

public sealed partial class SegmentPlan
{
    public ContentMap WriteTemplate() => new SegmentWriter(this).Write();
}
