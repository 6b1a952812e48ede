using System.Diagnostics;
using Modules.General;

namespace Tests.Kit;

public sealed class CustomPrefsTest : EngineTest
{
    [Theory]
    [InlineData(0.1, "0.10000000000000001")]
    [InlineData(-1e300, "-1.0000000000000001E+300")]
    [InlineData(1 / 3.0, "0.33333333333333331")]
    public void Numbers_keep_every_digit(double number, string stored)
    {
        CustomPrefs.SetDouble("number", number);
        Assert.Equal((stored, number), (Preferences.GetText("number"), CustomPrefs.GetDouble("number")));
    }

    [Fact]
    public void Moments_keep_their_kind_and_broken_ones_are_told()
    {
        Assert.Equal(DateTime.MinValue, CustomPrefs.GetDateTime("none"));
        foreach (var kind in Enum.GetValues<DateTimeKind>())
        {
            var moment = new DateTime(2026, 5, 1, 12, 30, 15, 250, kind);
            CustomPrefs.SetDateTime("moment", moment);
            var back = CustomPrefs.GetDateTime("moment");
            Assert.Equal((moment, kind), (back, back.Kind));
        }
        CustomPrefs.SetDateTime("moment", new DateTime(77));
        Assert.Equal("77", Preferences.GetText("moment"));
        CustomPrefs.SetString("moment", "yesterday");
        Assert.Throws<FormatException>(() => CustomPrefs.GetDateTime("moment"));
    }

    [Fact]
    public void Whoever_saves_in_the_middle_of_a_purchase_saves_all_of_it()
    {
        string file = Path.Combine(Folders.PersistentData, "preferences.json");
        CustomPrefs.SetInt("coins", 0, isSaveImmediately: true);
        Assert.False(File.Exists(file));
        CustomPrefs.SetString("bought", "hat");
        Frame();
        Assert.True(SpinWait.SpinUntil(() => File.Exists(file), 5000));
        Assert.Contains("hat", File.ReadAllText(file));
    }

    [Fact]
    public void Objects_are_read_in_both_ways_of_writing()
    {
        var when = new DateTime(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        var record = new Record { Title = "é, \"two\"", Place = new Vector3(1, 2, 3), When = when };
        CustomPrefs.SetObjectValue("record", record);
        Assert.Contains("\"Place\":{\"x\":1.0,\"y\":2.0,\"z\":3.0}", CustomPrefs.GetString("record"));
        Assert.Equivalent(record, CustomPrefs.GetObjectValue<Record>("record"));

        CustomPrefs.SetString("record", JsonConvert.SerializeObject(record));
        Assert.Equal(record.When, CustomPrefs.GetObjectValue<Record>("record")!.When.ToUniversalTime());

        CustomPrefs.SetObjectValue<Record>("record", null);
        Assert.Same(record, CustomPrefs.GetObjectValue("record", record));
        CustomPrefs.SetString("record", "{ \"Title\": ");
        Assert.Same(record, CustomPrefs.GetObjectValue("record", record));
        Assert.Equal("{ \"Title\": ", CustomPrefs.GetString("record.damaged"));
    }

    /// <summary>The game is killed as soon as it has saved; the next run knows everything.</summary>
    [Fact]
    public void The_next_run_reads_what_a_killed_one_saved()
    {
        using (var first = Run("play"))
        {
            Assert.Equal("saved", first.StandardOutput.ReadLine());
            first.Kill();
            first.WaitForExit();
        }
        using var second = Run("tell");
        Assert.Equal(
            ["level 7, music False", "0.1", "2026-05-01T12:30:00.0000000Z", "red blue", "run 3"],
            second.StandardOutput.ReadToEnd().Trim().ReplaceLineEndings("\n").Split('\n')
        );
    }

    private Process Run(string what) =>
        Process.Start(
            new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Skarnel.Writer.dll"), Folder, what]) { RedirectStandardOutput = true }
        )!;

    private sealed class Record
    {
        public string Title = "";
        public Vector3 Place;
        public DateTime When;
        public List<int> Sizes = [1, 2];
    }
}
