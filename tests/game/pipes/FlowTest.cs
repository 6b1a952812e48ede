using Quellan.Pipes;

namespace Tests.Game.Pipes;

/// <summary>Which pipe fills when, which end pours, what outlets report: networks in a few lines, and the story that they tell.</summary>
public sealed class FlowTest : EngineTest
{
    /// <summary>The stories below count at this pace, whatever the game is set to.</summary>
    public FlowTest() => Quellan.Data.DataHub.Instance.PipesData.WaterSpeed = 2;

    [Fact]
    public void Liquid_needs_time_for_its_way()
    {
        Tells(
            "Start (3, gives Water) - A (2, 1 open) - B (4, takes Water)",
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            1.00  B fills with Water
            1.00  A pours Water
            3.00  B reports Water
            3.00  B pours Water
            """
        );
        // The nearest pipes come first, but who was reached once keeps that way.
        Tells(
            """
            Start (1, gives Water) - Long (6) - Pool (2)
            Start - Short (1) - Pool
            """,
            """
            0.00  Start fills with Water
            0.00  Long fills with Water
            0.00  Short fills with Water
            3.00  Pool fills with Water
            """
        );
    }

    [Fact]
    public void Only_the_source_and_converters_fill_again() =>
        Tells(
            """
            Start (1, gives Water) - Flask (2, makes Acid) - Tub (2, takes Water)
            at 1.5: route
            at 5: route
            """,
            """
            0.00  Start fills with Water
            0.00  Flask fills with Acid
            1.00  Tub fills with Acid
            1.50  Start fills with Water
            1.50  Flask fills with Acid
            2.00  Tub reports Acid
            2.00  Tub pours Acid
            5.00  Start fills with Water
            5.00  Flask fills with Acid
            5.01  Tub reports Acid
            """
        );

    /// <summary>Others plug and unplug while it is on its way.</summary>
    [Fact]
    public void Nothing_overtakes_the_front() =>
        Tells(
            """
            Start (1, gives Water) - A (10, 1 open) | B (2)
            at 2: route
            at 3: A - B
            at 4: route
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            2.00  Start fills with Water
            4.00  Start fills with Water
            5.00  Start fills with Water
            5.00  B fills with Water
            5.00  A pours Water
            6.00  B pours Water
            """
        );

    [Fact]
    public void What_is_cut_off_runs_dry_and_fills_again()
    {
        Tells(
            """
            Start (1, gives Water) - A (4) - B (2, takes Water)
            at 4: Start | A
            at 9: Start - A
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            2.00  B fills with Water
            3.00  B reports Water
            3.00  B pours Water
            4.03  Start fills with Water
            4.03  A runs dry
            4.03  Start pours Water
            6.03  B runs dry
            7.03  B stops pouring
            9.02  Start fills with Water
            9.02  A fills with Water
            9.02  Start stops pouring
            11.02  B fills with Water
            12.02  B reports Water
            12.02  B pours Water
            """
        );
        // Where nothing had come yet there is nothing to be seen.
        Tells(
            """
            Start (1, gives Water) - A (8) - B (4) - C (2, takes Water)
            at 1: A | B
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            1.03  Start fills with Water
            4.00  A pours Water
            """
        );
        // However quickly it changes: what is on its way comes, and nothing comes after the last cut.
        Tells(
            """
            Start (1, gives Water) - A (2) - B (4)
            at 0.2: Start | A
            at 1.1: Start - A
            at 1.5: A | B
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            0.23  Start fills with Water
            0.23  A runs dry
            0.23  Start pours Water
            1.00  B fills with Water
            1.12  Start fills with Water
            1.12  A fills with Water
            1.12  Start stops pouring
            1.23  B runs dry
            1.53  Start fills with Water
            2.12  A pours Water
            """
        );
        // A mouth that was to pour on gives what is left in its pipe, and no more.
        Tells(
            """
            Start (1, gives Water) - Flask (2, makes Acid)
            at 4: route
            at 4.5: Start | Flask
            """,
            """
            0.00  Start fills with Water
            0.00  Flask fills with Acid
            1.00  Flask pours Acid
            4.00  Start fills with Water
            4.00  Flask fills with Acid
            4.52  Start fills with Water
            4.52  Flask runs dry
            4.52  Start pours Water
            5.52  Flask stops pouring
            """
        );
        // New liquid comes from near by and overtakes the last drop.
        Tells(
            """
            Start (1, gives Water) - Long (6) - Tub (2, 1 open)
            Start | Short (1) - Tub
            at 6: Start | Long
            at 6.5: Start - Short
            """,
            """
            0.00  Start fills with Water
            0.00  Long fills with Water
            0.00  Start pours Water
            3.00  Tub fills with Water
            4.00  Short fills with Water
            4.00  Tub pours Water
            4.50  Short pours Water
            6.02  Start fills with Water
            6.02  Long runs dry
            6.02  Start pours Water
            6.51  Start fills with Water
            6.51  Short fills with Water
            6.51  Start stops pouring
            6.51  Short stops pouring
            7.01  Tub fills with Water
            8.01  Long fills with Water
            11.01  Long pours Water
            """
        );
    }

    [Fact]
    public void Outlets_report()
    {
        // One is not enough; the shower opens with the last one's liquid.
        Tells(
            """
            Start (1, gives Water) - A (2, takes Water)
            Start | B (6, takes Water or Foam)
            Shower (1, shower)
            all outlets
            at 4: Start - B
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            0.00  Start pours Water
            1.00  A pours Water
            4.02  Start fills with Water
            4.02  B fills with Water
            4.02  Start stops pouring
            7.02  B reports Water
            7.02  B pours Water
            7.02  Shower pours Water
            """
        );
        // A wrong liquid needs no company.
        Tells(
            """
            Start (1, gives Water) - A (2, takes Water)
            Start - B (6, takes Foam)
            Shower (1, shower)
            all outlets
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            0.00  B fills with Water
            1.00  A pours Water
            3.00  B reports Water
            3.00  B pours Water
            3.00  Shower pours Water
            """
        );
    }

    [Fact]
    public void Nothing_of_the_old_run_reaches_the_new_one() =>
        Tells(
            """
            Start (1, gives Water) - A (2) - B (6, takes Water)
            at 2: restart
            """,
            """
            0.00  Start fills with Water
            0.00  A fills with Water
            1.00  B fills with Water
            2.00  Start is emptied
            2.00  A is emptied
            2.00  B is emptied
            2.00  Start fills with Water
            2.00  A fills with Water
            3.00  B fills with Water
            6.00  B reports Water
            6.00  B pours Water
            """
        );

    [Theory]
    [InlineData("Start (gives Lava)", "Line 1, 'Start (gives Lava)': 'Lava' is no liquid. There are None, Water, ")]
    [InlineData("A - B\nat 2: A | C", "Line 2, 'at 2: A | C': There is no pipe 'C' above.")]
    [InlineData("# nothing", "No pipe is written here. Begin with: Start (3, gives Water) - Tub (2)")]
    public void Mistakes_are_told(string network, string complaint) =>
        Assert.StartsWith(complaint, Assert.Throws<FormatException>(() => NetworkText.Read(network)).Message, StringComparison.Ordinal);

    private static void Tells(string network, string story) =>
        Assert.Equal(story.ReplaceLineEndings("\n"), FlowTimeline.Of(NetworkText.Read(network), 20));
}
