using Modules.General;

namespace Tests.Kit;

public sealed class JsonTest : EngineTest
{
    [Theory]
    [InlineData(0.1f, "0.1")]
    [InlineData(1.0, "1")]
    [InlineData("é\t\"\u007f", "\"\\u00e9\\t\\\"\\u007f\"")]
    [InlineData(DayOfWeek.Friday, "5")]
    [InlineData(null, "null")]
    public void Values_have_one_form(object? value, string expected) => Assert.Equal(expected, JsonConvert.SerializeObject(value));

    [Fact]
    public void A_record_comes_back_as_it_was()
    {
        var record = new Record
        {
            Title = null,
            Day = DayOfWeek.Monday,
            Large = 3_000_000_000,
            Small = -7,
            Price = 2.5m,
            Best = 8,
            Initial = 'é',
            Places = [new Vector3(1, 2.5f, -3)],
            Colors = new() { ["sun"] = new Color(1, 0.5f, 0) },
            When = new DateTime(2026, 5, 1, 12, 30, 15, DateTimeKind.Utc),
            Swing = new Curve(new CurveKey(0, 1, 2, 3), new CurveKey(1, 4)),
            Grip = [new CurveKey(0, 1, 2, 3)],
        };
        string text = JsonConvert.SerializeObject(record);
        Assert.Contains("\"Places\":[{\"x\":1,\"y\":2.5,\"z\":-3}]", text);
        Assert.DoesNotContain("Title", text);

        var back = JsonConvert.DeserializeObject<Record>(text)!;
        Assert.Equal("untitled", back.Title);
        Assert.Equal((record.Day, record.Large, record.When), (back.Day, back.Large, back.When.ToUniversalTime()));
        Assert.Equal((record.Small, record.Price, record.Best, record.Initial), (back.Small, back.Price, back.Best, back.Initial));
        Assert.Equal(record.Places, back.Places);
        Assert.Equal(record.Colors, back.Colors);
        Assert.Equal(record.Swing.Keys, back.Swing!.Keys);
        Assert.Equal(record.Grip, back.Grip);
    }

    [Fact]
    public void Unknown_members_are_passed_over_and_untyped_values_keep_their_kind()
    {
        Assert.Equal(7, JsonConvert.DeserializeObject<Record>("""{"Nobody":{"a":[1,{"b":2}]},"When":null,"Large":7}""")!.Large);
        var map = JsonConvert.DeserializeObject<Dictionary<string, object>>("""{"a":1,"b":2.5,"c":[1,2],"d":3000000000}""")!;
        Assert.Equal(1, map["a"]);
        Assert.Equal(2.5f, map["b"]);
        Assert.Equal([1, 2], (object[])map["c"]);
        Assert.Equal(0, map["d"]);
    }

    [Theory]
    [InlineData("[1,:2]")]
    [InlineData("""{"Nobody":["a""")]
    [InlineData("""{"Large" 7}""")]
    [InlineData("""{"Large":7""")]
    [InlineData("""{"Large":seven}""")]
    [InlineData("")]
    public void Malformed_text_reads_as_nothing(string text) => Assert.Null(JsonConvert.DeserializeObject(text, text is ['[', ..] ? typeof(int[]) : typeof(Record)));

    [Fact]
    public void Endless_nesting_reads_as_nothing_and_is_not_written()
    {
        Assert.Null(JsonConvert.DeserializeObject<object>(new string('[', 1_000_000)));
        object[] ring = [0];
        ring[0] = ring;
        Assert.Throws<InvalidOperationException>(() => JsonConvert.SerializeObject(ring));
    }

    private sealed class Record
    {
        public string? Title = "untitled";
        public DayOfWeek Day;
        public long Large;
        public short Small;
        public decimal Price;
        public int? Best;
        public char Initial;
        public Vector3[] Places = [];
        public Dictionary<string, Color> Colors = [];
        public DateTime When;
        public Curve? Swing;
        public CurveKey[] Grip = [];
    }
}
