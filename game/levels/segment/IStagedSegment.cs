/// <summary>A segment that shows stages of its own, such as carts that are to be filled, in place of the level's segments.</summary>
public interface IStagedSegment
{
    int StagesCount { get; }

    /// <summary>The stage that is being played.</summary>
    int StageIndex { get; }
}
