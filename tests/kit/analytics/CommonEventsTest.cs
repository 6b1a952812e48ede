using Modules.Analytics;
using Modules.General;
using static Modules.General.CommonEvents;

namespace Tests.Kit;

/// <summary>What the statistics are told, and when.</summary>
public sealed class CommonEventsTest : EngineTest
{
    private const string Day = "2030-05-06 10:00:00";

    private readonly Recorder heard = new();

    public CommonEventsTest()
    {
        Services.CreateServiceSingleton<IAnalyticsManager, Recorder>(heard);
        Time.Calendar = new Clock(Day);
    }

    [Fact]
    public void Events_have_the_names_and_parameters_that_the_statistics_know()
    {
        SendLevelFinish(12, 95, LevelResult.Fail, "");
        SendSessionStart();
        SendLevelStart(3, "LevelS1", new Dictionary<string, string> { ["day"] = "2", ["level_number"] = "9" });
        SendSubLevelStart(3, 2, "LevelS1");
        SendSubLevelFinish(3, 2, 7, LevelResult.Skip, "LevelS1");
        SendSessionFinish(90);
        SendUnlockContent(3, UnlockType.Roulette, "pet", "Owl");
        SendAdRequest("max", "interstitial", "u");
        SendAdRespond("max", "video", 120, "Error", "no fill", "u");
        SendAdShow("max", "banner", "Success", 5, "", "u", "Default");
        SendAdClick("max", "banner", "u", "Default");
        SendAdExpire("max", "video", 6, "u");
        SendImpressionData("max", "{}", "u", 0.5f);
        SendAdAvailabilityCheck("max", "video", true, "Chest", "");
        Assert.Equal(
            [
                "level_finish level_number=12 time=95 status=Fail session_id=",
                "session_start session_id=S",
                "level_start level_number=3 session_id=S level_id=LevelS1 day=2",
                "sublevel_start sublevel_number=2 level_number=3 session_id=S level_id=LevelS1",
                "sublevel_finish sublevel_number=2 time=7 status=Skip level_number=3 session_id=S level_id=LevelS1",
                "session_finish time=90 session_id=S",
                "unlock_content level_number=3 unlock_type=Roulette category=pet name=Owl session_id=S",
                "max_interstitial_request unit_id=u session_id=S",
                "max_video_answer delay=120 unit_id=u status=Error error_description=no fill session_id=S",
                "max_banner_show delay=5 placement=Default unit_id=u status=Success error_description= session_id=S",
                "max_banner_click placement=Default unit_id=u session_id=S",
                "max_video_expire unit_id=u delay=6 session_id=S",
                "af_max_ilrd_revenue unit_id=u af_revenue=0.50000000000000000 impression_json_data={} session_id=S",
                "max_video_availability_check ad_availability_status=True session_id=S placement=Chest error_description= eventId=0",
            ],
            heard.Events.Select(static one => one.Replace("64039888800000.00000000000000000", "S"))
        );
    }

    /// <summary>He comes back on the calendar's next day, if he has been away at all.</summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData("2030-05-05 23:00:00", "retention_1")]
    [InlineData("2030-05-06 01:00:00", null)]
    [InlineData("2030-05-04 23:59:00", "retention_2")]
    [InlineData("2030-05-03 10:00:00", null)]
    public void Whoever_comes_back_is_counted_once_a_day(string? firstLaunch, string? expected)
    {
        if (firstLaunch is not null)
            CustomPrefs.SetDateTime("first_launch", DateTime.Parse(firstLaunch));
        CommonGameAnalyticsTracker.TrySendRetentionEvent();
        CommonGameAnalyticsTracker.TrySendRetentionEvent();
        Assert.Equal(expected is null ? [] : [expected], heard.Events);
        Assert.Equal(DateTime.Parse(firstLaunch ?? Day), CommonGameAnalyticsTracker.FirstLaunchDate);
    }

    [Fact]
    public void A_session_lasts_as_long_as_the_game_is_seen()
    {
        CommonGameAnalyticsTracker.Initialize();
        Frame(90.8);
        Leave(true);
        Frame(1000);
        Leave(false);
        Frame(30.2);
        Application.End();
        string[] told = [.. heard.Events.Select(static one => one[..one.IndexOf(" session_id", StringComparison.Ordinal)])];
        Assert.Equal(["session_start", "session_finish time=90", "session_start", "session_finish time=30"], told);

        static void Leave(bool isAway)
        {
            Application.ReportBackground(isAway);
            Frame(0);
        }
    }
}
