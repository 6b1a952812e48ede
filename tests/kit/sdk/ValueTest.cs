using Modules.General;

namespace Tests.Kit;

public sealed class ValueTest : EngineTest
{
    [Theory]
    [InlineData("999", "999")]
    [InlineData("1000", "1k")]
    [InlineData("1034", "1k")]
    [InlineData("1999", "1.9k")]
    [InlineData("12345", "12.3k")]
    [InlineData("123456", "123k")]
    [InlineData("1050000", "1M")]
    [InlineData("1234567890", "1234M")]
    [InlineData("x15000 coins and -1234", "x15k coins and -1.2k")]
    public void Long_numbers_are_cut_short(string text, string expected) => Assert.Equal(expected, text.GetShortNumberForm());

    [Theory]
    [InlineData("LevelStart", "level_start")]
    [InlineData("ABC", "a_b_c")]
    [InlineData("already_snake", "already_snake")]
    public void Pascal_becomes_snake(string text, string expected) => Assert.Equal(expected, text.PascalToSnakeCase());

    [Fact]
    public void Texts_that_are_no_numbers_give_the_default()
    {
        Assert.Equal((5, 42, 5), ("12a".ParseInt(5), " 42 ".ParseInt(5), ((string?)null).ParseInt(5)));
        Assert.Equal((1200.5f, 3f), ("1,200.5".ParseFloat(0), "three".ParseFloat(3)));
        Assert.Equal((65535, 7), ("65535".ParseUShort(7), "65536".ParseUShort(7)));
    }

    [Fact]
    public void Only_what_cannot_be_seen_leaves_a_text()
    {
        Assert.Equal("a\nb c", "a\t\r\nb c".RemoveCharsControl());
        Assert.Equal("a.b-c", "a.b.c".ReplaceLastOccurrence(".", "-"));
        Assert.Equal((1, 3), ("a1b2".IndexOf(char.IsDigit), "a1b2".LastIndexOf(char.IsDigit)));
    }

    [Fact]
    public void Countdowns()
    {
        var day = new TimeSpan(1, 2, 3, 4);
        Assert.Equal(("02:03:04", "02:03", "03:04", "26:03:04"), (day.ToHHMMSS(), day.ToHHMM(), day.ToMMSS(), day.ToShortTimeString()));
        Assert.Equal(("00:00:00", "100:05"), (TimeSpan.FromSeconds(-5).ToHHMMSS(), new TimeSpan(1, 40, 5).ToTimerString()));
        Assert.Equal("-62:-03", new TimeSpan(-1, -2, -3).ToTimerString());
    }

    [Fact]
    public void Numbers()
    {
        Assert.Equal((1.2f, -1.2f), (1.29f.Cut(1), (-1.29f).Cut(1)));
        Assert.True((-3).IsOdd());
        Assert.Equal((9, 3), (1.Clamp(9, 3), 12.Clamp(9, 3)));
    }
}
