using Modules.General;
using Quellan.Game;

namespace Kvor.Services;

/// <summary>Tells the statistics how the player fares in levels and their segments.</summary>
public sealed class AnalyticsController : Component
{
    [Service] private IPlayerDataService playerDataService;
    [Service] private ITimeService timeService;
    [Service] private ILevelService levelService;
    [Service] private IGameEventService gameEvents;

    private float levelStartTime;
    private float subLevelStartTime;

    private int LevelNumber => playerDataService.CurrentLevel;

    private string LevelId => $"{levelService.CurrentLevelType}";

    private int SubLevelNumber => (levelService.ActiveLevel?.CurrentSegmentIndex ?? 0) + 1;

    protected override void Enabled()
    {
        gameEvents.LevelEvents.LevelStarted += LevelEvents_LevelStarted;
        gameEvents.LevelEvents.SubLevelStarted += LevelEvents_SubLevelStarted;
        gameEvents.LevelEvents.SubLevelFinished += LevelEvents_SubLevelFinished;
        gameEvents.LevelEvents.LevelFinished += LevelEvents_LevelFinished;
    }

    protected override void Disabled()
    {
        gameEvents.LevelEvents.LevelStarted -= LevelEvents_LevelStarted;
        gameEvents.LevelEvents.SubLevelStarted -= LevelEvents_SubLevelStarted;
        gameEvents.LevelEvents.SubLevelFinished -= LevelEvents_SubLevelFinished;
        gameEvents.LevelEvents.LevelFinished -= LevelEvents_LevelFinished;
    }

    private void LevelEvents_LevelStarted()
    {
        levelStartTime = timeService.GameTime();
        CommonEvents.SendLevelStart(LevelNumber, LevelId);
    }

    private void LevelEvents_SubLevelStarted()
    {
        subLevelStartTime = timeService.GameTime();
        CommonEvents.SendSubLevelStart(LevelNumber, SubLevelNumber, LevelId);
    }

    private void LevelEvents_SubLevelFinished(CommonEvents.LevelResult result) =>
        CommonEvents.SendSubLevelFinish(LevelNumber, SubLevelNumber, (int)(timeService.GameTime() - subLevelStartTime), result, LevelId);

    private void LevelEvents_LevelFinished(CommonEvents.LevelResult result) =>
        CommonEvents.SendLevelFinish(LevelNumber, (int)(timeService.GameTime() - levelStartTime), result, LevelId);
}
