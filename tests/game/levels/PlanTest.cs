using Quellan.Plans;

namespace Tests.Game.Levels;

/// <summary>What a level designer writes, and what he is told.</summary>
public sealed class PlanTest : EngineTest
{
    private const string Good = """
        room: Bathroom
        people: -5 4
        pipes:
          tap: Water -5 20 > hose -5 14
          shower: mouth 4 6 > goal 4 -7
        hoses: {a: -5 14 down}
        wants: {goal: Water}
        solution: [a in shower]
        """;

    private readonly PlanFixture content = new();

    [Fact]
    public void A_good_plan_has_no_faults()
    {
        var report = content.Report(Good);
        Assert.Empty(report.Faults);
        Assert.Equal("a in shower", Assert.Single(report.Win!).ToString());
        Assert.Empty(report.Losses);
    }

    [Fact]
    public void Whoever_could_be_stuck_is_told_how()
    {
        var report = content.Report(
            """
            room: Bathroom
            people: -5 5
            pipes:
              drain: funnel -5 0.5 > -5 -3 > wall -12 -3
              shower: funnel 5 0.5 > goal 5 -7
            sand: {area: -8.8 1 8.8 14.6, pools: {pond: Water 0 11.5}}
            wants: {goal: Water}
            solution: [dig pond to shower]
            """
        );
        Assert.Contains("is stuck: [dig pond to drain]", Assert.Single(report.Faults), StringComparison.Ordinal);
    }

    /// <summary>One word is changed, and the line is named in which it stands.</summary>
    [Theory]
    [InlineData("room: Bathroom", "room: Bathrom", ":2: There is no room 'Bathrom'. Did you mean 'Bathroom'?")]
    [InlineData("room: Bathroom\n", "", ":1: A segment needs a 'room'")]
    [InlineData("mouth 4 6", "mouth 4", ":6: 'mouth 4': y is missing.")]
    [InlineData("Water -5 20", "Wine -5 20", ":5: Nothing else is called 'Wine'")]
    [InlineData("-5 14 down", "-5 14 below", ":7: '-5 14 below': the way is one of down, up, left, right.")]
    [InlineData("{goal: Water}", "{goal: Water and Foam}", ":8: 'Water and Foam': liquids are joined by 'or'.")]
    [InlineData("{goal: Water}", "{gaol: Water}", ": wants: no pipe ends in gaol.")]
    [InlineData("Water -5 20", "wall -5 20", ":4: pipes: none of them brings a liquid.")]
    [InlineData("a in shower", "b in shower", ":9: solution: 'b in shower' is nothing that can be done here.")]
    [InlineData("{a: -5 14 down}", "{a: -5 13 down}", ":7: No pipe ends in 'hose -5 13'")]
    [InlineData("mouth 4 6", "mouth -4 6", "Hose a hides the mouth of shower")]
    [InlineData("mouth 4 6", "mouth -5 3 > -5 0 > 4 0", "Hose a pours into the mouth of shower")]
    [InlineData("mouth 4 6", "mouth 4 4.2", "Nobody can tell whether hose a reaches shower")]
    [InlineData("mouth 4 6 > goal 4 -7", "mouth 8 0 > goal 8 -7", ":9: solution: 'a in shower' cannot be done: 19.1 units are between them")]
    [InlineData("mouth 4 6", "mouth 5 6", ":6: shower has a slanted piece")]
    [InlineData("{goal: Water}", "{goal: Acid}", ": solution: it does not win but ends with Water.")]
    [InlineData("people: -5 4", "people: 3 4", ":3: people: nobody stands beside the closing picture")]
    [InlineData("people: -5 4", "people: -5 2", ":3: people: the client sits in a tub")]
    [InlineData("room: Bathroom", "room: Kitchen", ":3: people: the client stands in what waits at")]
    [InlineData("{goal: Water}", "{goal: nothing}", ":6: shower: goal is meant for the plumber, who stands at -5.")]
    [InlineData("hose -5 14\n", "goal -5 -7\n", ":7: No pipe ends in 'hose -5 14'")]
    public void Faults_are_told_with_their_place(string written, string instead, string fault)
    {
        var faults = content
            .Report(Good.Replace(written, instead, StringComparison.Ordinal), isThorough: false)
            .Faults.Concat(TakeErrors());
        Assert.Contains(faults, told =>
            told.StartsWith("content/Levels/Test.yaml", StringComparison.Ordinal) && told.Contains(fault, StringComparison.Ordinal)
        );
    }

    [Theory]
    [InlineData("levelSegments: []\nisSpecialLevelTheme: yes\nthemeType: First", ":2: levelSegments: a level needs one at least.")]
    [InlineData("levelSegments: []\nisSpecialLevelTheme: yes\nthemeType: None", ":4: themeType: a level needs a theme")]
    [InlineData("levelSegments: []\nthemeType: First", ":3: themeType: a level needs a theme")]
    [InlineData("levelSpecialType: Fire\nlevelSegments: [Levels/Bathroom1/first-shower]", ":2: levelSpecialType: Bathroom1/first-shower plays in the room Bathroom")]
    public void A_level_is_told_what_it_lacks(string level, string fault)
    {
        content.Write("Bathroom1/first-shower", Good);
        content.Write("LevelFebruaryBathroom1", level, "LevelData");
        Assert.Contains(LevelRules.Find(), told => told.StartsWith("content/Levels/LevelFebruaryBathroom1.yaml" + fault, StringComparison.Ordinal));
    }

    /// <summary>Levels ask for the table while they are read, and cannot be read without it.</summary>
    [Fact]
    public void A_slip_in_the_table_of_segments_is_told_once()
    {
        using var small = new ContentFixture();
        LevelContent.Write(small);
        small.Write("Data/LevelSegments/Data_LevelSegments.yaml", "!LevelSegmentsData\nlevelSegmentTemplatePaths: { SegmentS38: First, SegmentS38: Second }");
        Assert.Equal(1, ContentCheck.Run(TextWriter.Null));
        Assert.Contains("'SegmentS38' is written twice", Assert.Single(TakeErrors()), StringComparison.Ordinal);
    }

    [Fact]
    public void A_segment_may_say_only_what_differs_from_another()
    {
        content.Write("Old", Good + "\ncoins: [1 11]\n");
        var report = content.Report(
            "idea: Another one.\nlike: Levels/Old\nmirror: yes\nswap: {Water: Acid}\npipes: {hat: mouth 0 5 > 0 1 > 5 1 > oops 5 -7}\nwants: {oops: nothing}"
        );
        var plan = report.Plan!;
        Assert.Empty(report.Faults);
        Assert.Equal([5, -4], plan.People);
        Assert.Empty(plan.Coins);
        Assert.Equal(["tap", "shower", "hat"], plan.Pipes.Keys);
        Assert.Equal("Acid", plan.Wants["goal"].Liquids[0].ToString());
        Assert.Equal("oops by a in hat", string.Join(", ", report.Losses.Select(static loss => $"{loss.Key} by {loss.Value[0]}")));
        // The same one again, as in a mirror.
        content.Write("Again", "like: Levels/Old\nmirror: yes");
        Assert.Equal(new Vector2(-1, 11), Assert.Single(Assets.Load<SegmentPlan>("Levels/Again")!.Coins).Place);
    }

    protected override void CleanUp() => content.Dispose();
}
