namespace Tests;

public sealed class ContentCheckTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Every_fault_of_every_file_is_counted()
    {
        content.Write("A.yaml", "{ att: 1, bt: 2 }");
        // What is only wrong because of another file is no fault of its own.
        content.Write("B/C.yaml", "children: { D: { from: A } }");
        content.Write("E.yaml", "name: B/See");
        content.Write("Fine.yaml", "at: [1, 2]");
        content.Write("Toy.yaml", "ClipPlayer: { clip: { moves: { Arm: { y: { 0: 1 } } } } }");
        content.Write("Toys.yaml", "children: { One: { from: Toy } }");
        content.Write("notes.doc", "");
        content.Write("Streamed/raw.doc", "");
        content.Write("Streamed/guids", "{ \"a\": \"Assets/Resources/Fine.yaml\", \"b\": \"Assets/StreamingAssets/raw.doc\", \"c\": \"Assets/Resources/Fine\" }");
        TestRule.Fault = "The moon is missing.";
        var report = new StringWriter();
        Assert.Equal(7, ContentCheck.Run(report));
        TestRule.Fault = null;
        string[] lines = report.ToString().Split(Environment.NewLine);
        Assert.StartsWith("content/A.yaml:1: An object has no 'att'", lines[0]);
        Assert.StartsWith("content/A.yaml:1: An object has no 'bt'", lines[1]);
        Assert.StartsWith("content/notes.doc: nobody reads", lines[2]);
        Assert.StartsWith("content/Toy.yaml: AnimationClip '' cannot move 'Toy': nothing below it is called 'Arm'", lines[3]);
        Assert.Equal("content/E.yaml:1: There is no 'B/See'. There is: B/C.", lines[4]);
        Assert.Contains("'c' leads to 'Assets/Resources/Fine', which is no file", lines[5]);
        Assert.Equal("The moon is missing.", lines[6]);
        Assert.Equal("7 content files, 7 faults", lines[7]);
        Assert.Contains("content/B/C.yaml", lines[8], StringComparison.Ordinal);
        Assert.DoesNotContain("content/Toy.yaml", lines[8], StringComparison.Ordinal);
    }

    [Fact]
    public void A_name_that_is_on_no_list_is_told_once()
    {
        content.Write("Flag.yaml", "Flag: { color: gren, stripes: { top: { color: red }, low: { color: pink } }, motto: anything }");
        content.Write("Flags.yaml", "children: { One: { from: Flag }, Two: { from: Flag, Flag: { color: red } } }");
        var report = new StringWriter();
        Assert.Equal(2, ContentCheck.Run(report));
        string[] lines = report.ToString().Split(Environment.NewLine);
        Assert.Equal("content/Flag.yaml: Flag knows no color 'gren'. Did you mean 'green'?", lines[0]);
        Assert.Equal("content/Flag.yaml: Stripe knows no color 'pink'. There is: red, white.", lines[1]);
    }

    private sealed class Flag : Component
    {
        [field: Authored(Choices = nameof(Colors))] public string Color { get; } = "";
        [Authored] private Dictionary<string, Stripe> stripes = [];
        [field: Authored(Choices = nameof(Mottos))] public string Motto { get; } = "";

        private string[] Colors() => stripes.Count > 0 ? ["green", "red"] : [];

        private static string[]? Mottos => null;
    }

    private sealed class Stripe
    {
        [field: Authored(Choices = nameof(Colors))] public string Color { get; } = "";

        private static string[] Colors => ["red", "white"];
    }

    private sealed class TestRule : ContentRule
    {
        public static string? Fault { get; set; }

        public override IEnumerable<string> FindFaults() => Fault is null ? [] : [Fault];
    }
}
