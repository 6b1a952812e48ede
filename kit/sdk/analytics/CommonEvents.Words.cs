namespace Modules.General;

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

    /// <summary>How the player came by something new. The statistics know the names.</summary>
    public enum UnlockType
    {
        Free = 0,
        InApp = 1,
        Ads = 2,
        Progress = 3,
        Roulette = 4,
        DailyGift = 5,
        Other = 6,
    }
}
