using Kvor.Services;
using Modules.General;
using Tests.Kit;

namespace Tests.Game;

public sealed class AnalyticsControllerTest : EngineTest
{
    private readonly ContentFixture content = new();

    protected override void CleanUp() => content.Dispose();

    [Fact]
    public void The_statistics_hear_of_levels_while_the_controller_is_on()
    {
        LevelContent.Write(content);
        var heard = new Recorder();
        Services.CreateServiceSingleton<IAnalyticsManager, Recorder>(heard);
        var hub = ServicesHub.Instance;
        hub.LevelService.Initialize();
        var controller = new SceneObject("Controller").Add<AnalyticsController>();
        Frame();
        hub.LevelService.StartLevel();
        Frame(12.9);
        hub.GameEventService.LevelEvents.FinishSubLevel(CommonEvents.LevelResult.Reload);
        hub.GameEventService.LevelEvents.FinishLevel(CommonEvents.LevelResult.Fail);
        controller.IsEnabled = false;
        hub.GameEventService.LevelEvents.FinishLevel(CommonEvents.LevelResult.Fail);
        string level = $"session_id= level_id={hub.LevelService.CurrentLevelType}";
        Assert.Equal(
            [
                $"level_start level_number=1 {level}",
                $"sublevel_start sublevel_number=1 level_number=1 {level}",
                $"sublevel_finish sublevel_number=1 time=12 status=Reload level_number=1 {level}",
                $"level_finish level_number=1 time=12 status=Fail {level}",
            ],
            heard.Events
        );
    }
}
