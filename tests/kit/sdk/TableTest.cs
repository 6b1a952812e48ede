using Modules.General;

namespace Tests.Kit;

public sealed class TableTest : EngineTest
{
    [Theory]
    [InlineData("a,b,c", "a|b|c")]
    [InlineData("a,,b", "a||b")]
    [InlineData(",a", "|a")]
    [InlineData("a,b,", "a|b,")]
    [InlineData(",", ",")]
    [InlineData("", null)]
    [InlineData("\"a,b\",c", "\"a|b\",c")]
    [InlineData("he said \"\"hi\"\",ok", "he said \"hi\",ok")]
    [InlineData("a,b\r", "a|b\r")]
    public void A_line_falls_into_its_fields(string line, string? fields) => Assert.Equal(fields?.Split('|') ?? [], CSVReader.SplitCsvLine(line));

    [Theory]
    [InlineData("""{"a":"x, y","b":[1,2]}""")]
    [InlineData("""["a",",b",",,","","\"","a,"]""")]
    [InlineData(",,")]
    [InlineData("\"\"")]
    public void What_was_written_as_a_field_reads_back_as_it_was(string text) =>
        Assert.Equal(["key", text], CSVReader.SplitCsvLine("key," + CSVReader.GetJsonStringWithCsvFormat(text)));

    [Fact]
    public void A_grid_leaves_out_comments()
    {
        string?[,] grid = CSVReader.SplitCsvGrid("a,b\nnot this [@comment]\nc");
        Assert.Equal(new string?[,] { { "a", "c", null }, { "b", null, null }, { null, null, null } }, grid);
        CSVReader.DebugOutputGrid(grid);
        CSVReader.DebugOutputGrid(CSVReader.SplitCsvGrid("[@comment]"));
    }

    [Fact]
    public void A_table_is_written_line_by_line()
    {
        Directory.CreateDirectory(Folder);
        string path = Path.Combine(Folder, "table.csv");
        CSVReader.SaveCSV(new Dictionary<string, string> { ["é"] = "1", ["b"] = "2" }, path);
        Assert.Equal("é,1\nb,2\n", File.ReadAllText(path).ReplaceLineEndings("\n"));
        Assert.Equal(0xC3, File.ReadAllBytes(path)[0]);
    }
}
