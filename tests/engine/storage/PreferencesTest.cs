using System.Diagnostics;

namespace Tests.Storage;

public sealed class PreferencesTest : EngineTest
{
    private string File => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void Kinds_stay_apart_and_survive_a_restart()
    {
        Preferences.Set("coins", 7);
        Preferences.Set("share", 1f);
        Preferences.Set("name", "2026-01-01T00:00:00Z");
        Preferences.Set("odd", float.NaN);
        Restart();
        Assert.Equal(float.NaN, Preferences.GetFloat("odd"));
        Assert.Equal((7, 1f, "2026-01-01T00:00:00Z"), (Preferences.GetInt("coins"), Preferences.GetFloat("share"), Preferences.GetText("name")));
        Assert.Equal((5, 3f, "none"), (Preferences.GetInt("share", 5), Preferences.GetFloat("coins", 3), Preferences.GetText("coins", "none")));
        Preferences.Delete("coins");
        Assert.False(Preferences.Has("coins"));
    }

    [Fact]
    public void Changes_save_themselves_after_seconds_and_when_the_player_turns_away()
    {
        Preferences.Set("coins", 1);
        Frames(10, 0.25);
        Assert.False(System.IO.File.Exists(File));
        Frames(4, 0.25);
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), 5000));

        Preferences.Set("coins", 2);
        Application.ReportFocus(false);
        Frame();
        Assert.True(SpinWait.SpinUntil(static () => Preferences.Saving.IsCompleted, 5000));
        Assert.Contains("\"coins\": 2", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_the_last_copy_goes_on()
    {
        Preferences.Set("coins", 1);
        Preferences.Save();
        Preferences.Set("coins", 2);
        Preferences.Save();
        Restart();
        System.IO.File.WriteAllText(File, """{ "coins": 99, "sta""");
        Assert.Equal(1, Preferences.GetInt("coins"));
        Assert.Contains("99", System.IO.File.ReadAllText(Directory.GetFiles(Folder, "*.damaged-*").Single()));
    }

    [Theory]
    [InlineData("\"coins\": 7,", "\"co\0ns", "5, 0, Ann")]
    [InlineData("\"stars\"", "\"sta", "5, 7, Ann")]
    [InlineData("Ann\"\n}", "An", "5, 7, ")]
    public void What_stands_beside_the_damage_goes_on_where_there_is_no_copy(string whole, string damaged, string left)
    {
        Preferences.Set("keys", 5);
        Preferences.Set("coins", 7);
        Preferences.Set("stars", 3);
        Preferences.Set("name", "Ann");
        Preferences.Save();
        Restart();
        string text = System.IO.File.ReadAllText(File).ReplaceLineEndings("\n");
        Assert.Contains(whole, text, StringComparison.Ordinal);
        System.IO.File.WriteAllText(File, text.Replace(whole, damaged, StringComparison.Ordinal));
        Assert.Equal(left, $"{Preferences.GetInt("keys")}, {Preferences.GetInt("coins")}, {Preferences.GetText("name")}");
    }

    [Fact]
    public void Entries_of_unknown_kinds_are_passed_over_and_stay()
    {
        Directory.CreateDirectory(Folder);
        System.IO.File.WriteAllText(File, """{ "muted": true, "score": 5000000000, "list": [1, { "a": null }], "coins": 4 }""");
        Assert.Equal((4, 9, 8), (Preferences.GetInt("coins"), Preferences.GetInt("muted", 9), Preferences.GetInt("score", 8)));
        Preferences.Set("coins", 5);
        Preferences.Save();
        string stored = string.Concat(System.IO.File.ReadAllText(File).Where(static letter => !char.IsWhiteSpace(letter)));
        Assert.Equal("""{"muted":true,"score":5000000000,"list":[1,{"a":null}],"coins":5}""", stored);
    }

    /// <summary>Half a purchase: it is paid, and not yet received.</summary>
    [Fact]
    public void What_saves_itself_is_the_state_at_the_end_of_a_frame()
    {
        Preferences.Set("coins", 9);
        Frames(13, 0.25);
        Preferences.Set("coins", 0);
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), 5000));
        Assert.Contains("\"coins\": 9", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void What_is_to_be_saved_soon_does_not_wait_for_the_next_frame_when_the_disk_is_slow()
    {
        Preferences.Set("much", new string('x', 30_000_000));
        Preferences.SaveSoon();
        Frame();
        Preferences.Delete("much");
        Preferences.Set("coins", 5);
        Preferences.SaveSoon();
        Frame();
        Assert.True(SpinWait.SpinUntil(static () => Preferences.Saving.IsCompleted, 30_000));
        Assert.Contains("\"coins\": 5", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_told_and_nothing_is_lost()
    {
        System.IO.File.WriteAllText(Folder, "a file where the folder should be");
        int told = 0;
        Preferences.SavingFailed += () => told++;
        Preferences.Set("coins", 3);
        Assert.False(Preferences.Save());
        Assert.False(Preferences.Save());
        Frame();
        Assert.Equal(1, told);
        Assert.Contains("SKARNEL_DATA", Assert.Single(TakeErrors()));
        System.IO.File.Delete(Folder);
        Assert.True(Preferences.Save());
        Restart();
        Assert.Equal(3, Preferences.GetInt("coins"));
    }

    [Fact]
    public void A_file_that_is_out_of_reach_is_never_written_over()
    {
        Preferences.Set("coins", 1);
        Preferences.Save();
        Restart();
        using (new FileStream(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal(0, Preferences.GetInt("coins"));
        Preferences.Set("coins", 0);
        Assert.False(Preferences.Save());
        Assert.Contains("cannot be reached", Assert.Single(TakeErrors()));
        Restart();
        Assert.Equal(1, Preferences.GetInt("coins"));
    }

    /// <summary>A hundred times a program is killed while it writes; what it said to have saved is there, whole.</summary>
    [Fact]
    public void A_killed_program_leaves_a_whole_and_recent_state() =>
        Parallel.For(0, 10, new ParallelOptions { MaxDegreeOfParallelism = 5 }, row =>
        {
            string folder = Path.Combine(Folder, $"{row}");
            for (int i = 0; i < 10; i++)
            {
                int saved = WriteUntilKilled(folder, TimeSpan.FromMilliseconds((row * 10 + i) * 0.37));
                var stored = new PreferencesFile(folder).Read();
                Assert.Equal(stored["left"], stored["right"]);
                Assert.InRange((int)stored["left"], saved, saved + 1);
            }
        });

    private static int WriteUntilKilled(string folder, TimeSpan after)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Skarnel.Writer.dll");
        using var writer = Process.Start(new ProcessStartInfo("dotnet", [program, folder]) { RedirectStandardOutput = true })!;
        string? last = writer.StandardOutput.ReadLine();
        Thread.Sleep(after);
        writer.Kill();
        while (writer.StandardOutput.ReadLine() is { Length: > 0 } line)
            last = line;
        writer.WaitForExit();
        return int.Parse(last!, System.Globalization.CultureInfo.InvariantCulture);
    }

    private static void Restart()
    {
        string folder = Folders.PersistentData;
        Preferences.Reset();
        Folders.PersistentData = folder;
    }
}
