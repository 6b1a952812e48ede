namespace Modules.General;

/// <summary>Events that every game of the maker reports in the same way.</summary>
public static partial class CommonEvents
{
    /// <summary>How a level ended. The statistics know the names.</summary>
    public enum LevelResult
    {
        Complete = 0,
        Fail = 1,
        Exit = 2,
        Reload = 3,
        Skip = 4,
    }
}
