using Kvor.Services;
using Modules.General;
using Modules.UiKit;
using Quellan.Data;
using Quellan.Game;
using static LevelContentType;
using static LevelType;

namespace Tests.Game;

public sealed class LevelServiceTest : EngineTest
{
    private readonly ContentFixture content = new();

    public LevelServiceTest() => LevelContent.Write(content);

    private static LevelService Levels => (LevelService)ServicesHub.Instance.LevelService;

    private static IPlayerDataService Player => ServicesHub.Instance.PlayerDataService;

    protected override void CleanUp() => content.Dispose();

    [Theory]
    [InlineData(-3, 0, 0, false, Bathroom, BBQ)]
    [InlineData(1, 0, 0, false, Bathroom, BBQ)]
    [InlineData(5, 1, 1, false, BBQ, Pig)]
    [InlineData(6, 2, 0, false, Pig, Bathroom)]
    [InlineData(10, 3, 0, true, Bathroom, BBQ)]
    [InlineData(14, 4, 1, true, BBQ, Pig)]
    [InlineData(9 * 1000 + 9, 3002, 3, true, Pig, Bathroom)]
    public void The_level_number_walks_through_the_groups(int number, int group, int place, bool isOnRepeat, LevelContentType kind, LevelContentType nextKind)
    {
        Player.CurrentLevel = number;
        Levels.Initialize();
        Levels.GetGroupLevelsProgress(out int current, out _);
        Assert.Equal((group, place, isOnRepeat), (Levels.CurrentGroupIndex, current, Levels.AreLevelsOnRepeat));
        Assert.Equal((kind, nextKind), (Levels.CurrentGroupContentType, Levels.NextGroupContentType));
    }

    [Fact]
    public void Later_passes_are_mixed_and_stay_so()
    {
        var orders = new HashSet<string>();
        for (int pass = 0; pass < 8; pass++)
        {
            Player.CurrentLevel = 9 * pass + 6;
            string order = Order();
            Assert.Equal(order, Order());
            orders.Add(order);
        }
        Assert.InRange(orders.Count, 3, 8);
        // The first pass is the authors' own, also when later ones were played before it.
        Player.CurrentLevel = 6;
        Assert.Equal("Pig Lab Dungeon Bathroom", Order());
        Assert.True(Levels.GetIsBonusLevel(2) && Levels.GetIsBonusLevel(3) && !Levels.GetIsBonusLevel(1));

        static string Order()
        {
            Levels.Initialize();
            return string.Join(' ', Levels.LevelsInfoCache.Select(static info => info.levelSpecialType));
        }
    }

    [Theory]
    [InlineData("Farm1", "!LevelData { levelSegments: [First", LevelFebruaryLab1)]
    [InlineData("Farm1", "!LevelData { levelSegments: [] }", LevelFebruaryLab1)]
    [InlineData("First", "LevelSegmentBase: {", LevelFebruaryFarm1)]
    [InlineData("Group2", "!GroupLevelsData {", LevelFebruaryDungeon1)]
    public void What_is_damaged_is_left_out(string file, string text, LevelType played)
    {
        content.Write(file + ".yaml", text);
        Player.CurrentLevel = 6;
        Levels.Initialize();
        Levels.StartLevel();
        Assert.Equal((played, true), (Levels.CurrentLevelType, Levels.ActiveLevel!.ActiveSegment.Exists()));
        Levels.GetGroupLevelsProgress(out _, out int all);
        Assert.Equal(4, all);
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void A_segment_that_a_level_has_not_got_leaves_it_whole()
    {
        Levels.Initialize();
        Assert.Throws<ArgumentOutOfRangeException>(static () => Levels.PreloadLevel(2));
        Levels.StartLevel();
        Assert.Equal((LevelFebruaryBathroom1, true), (Levels.CurrentLevelType, Levels.ActiveLevel!.ActiveSegment.Exists()));
    }

    [Fact]
    public void Groups_of_a_remote_test_take_the_place_of_all_others()
    {
        DataHub.Instance.Levels.UpdateAbTestValues(new AbTestData { levelsGroupsInfos = [new() { levels = [LevelMarchGas1, LevelFebruaryLab1] }] });
        Levels.Initialize();
        Assert.Equal((LevelFebruaryLab1, Lab), (Levels.CurrentLevelType, Levels.NextGroupContentType));
        // Nothing that this version could play.
        foreach (var sent in new List<LevelsGroupInfo>[] { [], [new() { levels = [LevelMarchGas1] }, default] })
        {
            DataHub.Instance.Levels.UpdateAbTestValues(new AbTestData { levelsGroupsInfos = sent });
            Levels.Initialize();
            Assert.Equal(LevelFebruaryBathroom1, Levels.CurrentLevelType);
        }
    }

    [Theory]
    [InlineData(0, 2, 0, 3)]
    [InlineData(0, 2, 1, 2)]
    [InlineData(0, 2, 2, 1)]
    [InlineData(0, 2, 9, 1)]
    [InlineData(1, 2, 0, 2)]
    [InlineData(1, 2, 1, 3)]
    public void Mistakes_cost_stars(int forThree, int forOne, int mistakes, int stars)
    {
        content.Write("Limits.yaml", $"!LevelsData\nmistakesForThreeStars: {forThree}\nmistakesForOneStar: {forOne}");
        var counter = new LevelMistakesController(Assets.Load<LevelsData>("Limits")!);
        for (int i = 0; i < mistakes; i++)
            counter.AddMistake(isWin: false);
        counter.AddMistake(isWin: true);
        Assert.Equal(stars, counter.GetStarsCountForLevel());
    }

    [Theory]
    [InlineData(1, "to_result", 50, 3)]
    [InlineData(5, "ResultBonus", 100, 4)]
    public void A_won_level_pays_and_leads_to_the_next(int number, string transition, int coinsPerStar, int multiplier)
    {
        Player.CurrentLevel = number;
        var flow = new FlowSequencer();
        var level = flow.CreateState(State.Game, null, null);
        var reached = flow.CreateState(transition == Transition.ToResult ? State.ResultWin : transition, null, null);
        level.GoesTo(reached, transition);
        flow.SetState(level, suspendCurrent: false, StateExitType.Exit);
        Assets.Load<GameManager>("Game")!.Copy().Sequencer = flow;
        Levels.Initialize();
        Levels.StartLevel();
        Levels.LevelMistakes!.AddMistake(isWin: false);
        Levels.StopAndFinishLevel(isWin: true, 1);
        Assert.Equal((number + 1, CommonEvents.LevelResult.Complete), (Player.CurrentLevel, Levels.LastLevelResult));
        var result = (ResultUnlockSettings)reached.Settings!;
        Assert.Equal((2, 2 * coinsPerStar, multiplier), (result.StarsReward, result.CoinsReward, result.CoinsRewardMultiplier));
        // Whoever closes the window now is paid at the next start, and whoever takes the coins is not paid twice.
        Assert.EndsWith($":{2 * coinsPerStar}", CustomPrefs.GetString("owed_rewards"));
        result.OnGetCoins!(result.CoinsReward);
        ServicesHub.Instance.OwedRewards.PayAll();
        Assert.Equal(2 * coinsPerStar, ServicesHub.Instance.CurrencyService.GetMoney());

        // A lost one is tried again.
        var next = Levels.CurrentLevelType;
        Levels.StartLevel();
        Assert.Null(Levels.LastLevelResult);
        Levels.StopAndFinishLevel(isWin: false, 0);
        Assert.Equal((next, number + 1, CommonEvents.LevelResult.Fail), (Levels.CurrentLevelType, Player.CurrentLevel, Levels.LastLevelResult));
        Assert.Null(Levels.ActiveLevel);
    }
}
