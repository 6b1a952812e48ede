/*
 * Loads settings written as YAML into typed assets and compares the values, or the error lines
 * that the fixture collects in content.Lines. The nested classes at the end are the targets: maps
 * with unusual keys, records, an interface with two implementers, a type that reads itself and a
 * recipe that builds a mesh. Each test writes its files before loading, since settings may name
 * other assets. Faulty files must give null and a single line that starts with file, line number
 * and message.
 */
namespace Tests;

public sealed class SettingsTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void Settings_hold_maps_records_and_entries_of_different_classes()
    {
        content.Write("Texts/hello.txt", "Hello");
        content.Write("Prefabs/Coin.yaml", "at: [1, 2]");
        content.Write(
            "TestSettings.yaml",
            """
            !TestSettings
            colors:
              Sand: { base: [F00, 0F0], light: FFF }
              Sea: { base: 00F, light: FFF, variance: 0.5 }
            prices: { Two: { a: 1 }, One: { b: 2, c: 3 } }
            byGroup:
              [One, Two]: Prefabs/Coin
              [None]: ~
            byPlace: { { x: 1, y: 2 }: here }
            byText: { Texts/hello: 1 }
            rewards:
              - !TestCoins { amount: 500 }
              - !Tests.SettingsTest.TestSkin { name: Pirate }
            slope: [[0, 1], [1, 0.5]]
            curve: { 1: 3, 0: 1, 0.5: 2 }
            fade: { 0: FFF, 1: F000 }
            mesh: !TestBall { radius: 2 }
            limit: 7
            """
        );

        var settings = Assets.Load<TestSettings>()!;
        // Joining the lines into the message shows what went wrong if loading reported anything.
        Assert.True(content.Lines.Count == 0, string.Join("\n", content.Lines));
        Assert.Same(settings, Assets.Load("TestSettings"));
        Assert.Equal(["Sand", "Sea"], settings.Colors.Keys);
        Assert.Equal([new Color(1, 0, 0), new Color(0, 1, 0)], settings.Colors["Sand"].Base);
        // Sand leaves variance out and gets 1 from the default of the record's parameter; Sea
        // writes 0.5.
        Assert.Equal((1, 0.5f), (settings.Colors["Sand"].Variance, settings.Colors["Sea"].Variance));
        // Keys keep the order of the file, Two before One, not that of the enum.
        Assert.Equal([Count.Two, Count.One], settings.Prices.Keys);
        Assert.Equal(3, settings.Prices[Count.One]["c"]);
        Assert.Equal([Count.One, Count.Two], settings.ByGroup.First().Key);
        // A path in the place of a SceneObject gives the shared template, not a copy of it.
        Assert.Same(Assets.Load("Prefabs/Coin"), settings.ByGroup.First().Value);
        Assert.Null(settings.ByGroup.Last().Value);
        Assert.Equal("here", settings.ByPlace[new Spot(1, 2)]);
        Assert.Equal(1, settings.ByText[Assets.Load<TextAsset>("Texts/hello")!]);
        // The tag before each entry picks its class; the short name and the full name with
        // namespace both work.
        Assert.Equal(["500 coins", "Pirate"], settings.Rewards.Select(static reward => reward.Title));
        Assert.Equal(0.5f, settings.Slope.Last);
        // The points are written as 1, 0, 0.5, so the curve has to find its place among them
        // whatever their order.
        Assert.Equal(2, settings.Curve?.At(0.5f));
        // FFF is opaque white and F000 is red with alpha 0. Halfway, red stays FF while green,
        // blue and alpha come to 80.
        Assert.Equal("#FF808080", settings.Fade?.At(0.5f).ToString());
        Assert.Equal(2, settings.Mesh?.Bounds.High.X);
        Assert.Equal(7, settings.Limit);
        Assert.Equal("loaded with 2 rewards", settings.Story);
    }

    [Fact]
    public void One_line_of_a_map_stands_for_all_values_that_have_none()
    {
        content.Write("Basket.yaml", "!TestBasket { labels: { each: a fine $TestFruit, Pear: not yet ripe } }");
        // Pear is written out and comes first; 'each' then fills Apple and Plum in enum order,
        // with $TestFruit replaced by the name. None gets no entry.
        Assert.Equal(
            [(TestFruit.Pear, "not yet ripe"), (TestFruit.Apple, "a fine Apple"), (TestFruit.Plum, "a fine Plum")],
            Assets.Load<TestBasket>("Basket")!.Labels.Select(static label => (label.Key, label.Value))
        );
    }

    [Theory]
    [InlineData("!TestSetings { limit: 7 }", "There is no EngineObject of the class 'TestSetings'. Did you mean 'TestSettings'?")]
    [InlineData("!TestSettings { limit: 7, limit: 8 }", "'limit' is written twice")]
    [InlineData("!TestSettings { limit: 7.5 }", "'7.5' is no whole number")]
    [InlineData("!TestSettings { limit: }", "'' is no whole number")]
    [InlineData("!TestSettings { rewards: [{ amount: 3 }] }", "Say which ITestReward it is: '!ClassName' before its values. There is: TestCoins, TestSkin.")]
    [InlineData("!TestSettings { mesh: !TestBall { radius: -1 } }", "A ball needs a radius.")]
    [InlineData("!TestSettings { slope: 1 }", "A slope needs points.")]
    [InlineData("!TestSettings { mesh: TestSettings.txt }", "'TestSettings.txt' is no asset")]
    [InlineData("!TestSettings { byGroup: { One: { at: [1, 2] } } }", "A SceneObject is not written here but named")]
    [InlineData("!TestSettings { limit: [7 }", "This is no YAML")]
    [InlineData("!TestSettings { limit: 1000000000 }", "'limit' is 1000 at most")]
    [InlineData("!TestSettings { mesh: !TestBall { radius: NaN } }", "'NaN' is no number")]
    [MemberData(nameof(Brackets))]
    public void Faults_name_the_place(string text, string expected)
    {
        content.Write("TestSettings.yaml", text);
        Assert.Null(Assets.Load<TestSettings>());
        Assert.StartsWith("content/TestSettings.yaml:1: " + expected, Assert.Single(content.Lines));
    }

    /// <summary>
    /// Attribute arguments must be constants, which a string built at run time is not, hence the
    /// member. The 50,000 brackets must end in an ordinary error at a depth of 200 rather than
    /// exhaust the stack.
    /// </summary>
    public static TheoryData<string, string> Brackets => new() { { "!TestSettings { limit: " + new string('[', 50_000), "More than 200 things stand inside one another here" } };

    [Fact]
    public void A_bracket_that_stays_open_is_found()
    {
        content.Write("TestSettings.yaml", "!TestSettings\nlimit: {a: 7\nmesh: {ball: 1}\nslope: 1\n");
        Assert.Null(Assets.Load<TestSettings>());
        Assert.StartsWith("content/TestSettings.yaml:2: A bracket is opened here", Assert.Single(content.Lines));
    }

    internal enum Count
    {
        None,
        One,
        Two,
    }

    /// <summary>
    /// A value of this type needs a tag, and the error for a missing one lists the implementing
    /// classes.
    /// </summary>
    internal interface ITestReward
    {
        string Title { get; }
    }

    internal sealed record Shades(Color[] Base, Color Light, float Variance = 1);

    /// <summary>
    /// Equality by value lets a newly made Spot find its entry in the ByPlace map.
    /// </summary>
    internal readonly record struct Spot(int X, int Y);

    internal sealed class TestCoins : ITestReward
    {
        [Authored] private int amount;

        public string Title => $"{amount} coins";
    }

    internal sealed class TestSkin : ITestReward
    {
        public string Name { get; set; } = "";

        public string Title => Name;
    }

    /// <summary>
    /// Reads its own form from the content and keeps the height of the last point: [[0, 1], [1,
    /// 0.5]] gives 0.5. Anything but a list is thrown as a fault of that value, which carries its
    /// place in the file.
    /// </summary>
    internal sealed record Slope(float Last) : IContentForm<Slope>
    {
        public static Slope Read(ContentValue value) =>
            value.IsList ? new Slope(value.Items.Last().As<Vector2>().Y) : throw value.Fault("A slope needs points.");
    }

    /// <summary>
    /// Written where a Mesh is expected; the result of Make becomes the value. The exception's
    /// message turns up as a content error with file and line.
    /// </summary>
    internal sealed class TestBall : Recipe<Mesh>
    {
        [Authored] private float radius;

        protected internal override Mesh Make() =>
            radius > 0 ? new Mesh { Bounds = (new Vector3(-radius), new Vector3(radius)) } : throw new ArgumentException("A ball needs a radius.");
    }

    internal sealed class TestSettings : Asset
    {
        [field: Authored] public Dictionary<string, Shades> Colors { get; set; } = [];
        [field: Authored] public Dictionary<Count, Dictionary<string, int>> Prices { get; set; } = [];
        /// <summary>
        /// Lists compare by reference, so an equal list would not find an entry; the test walks the
        /// pairs instead.
        /// </summary>
        [field: Authored] public Dictionary<List<Count>, SceneObject?> ByGroup { get; set; } = [];
        [field: Authored] public Dictionary<Spot, string> ByPlace { get; set; } = [];
        [field: Authored] public Dictionary<TextAsset, int> ByText { get; set; } = [];
        [field: Authored] public List<ITestReward> Rewards { get; set; } = [];
        [field: Authored] public Slope Slope { get; set; } = new(0);
        [field: Authored] public Curve? Curve { get; set; }
        [field: Authored] public Gradient? Fade { get; set; }
        [field: Authored] public Mesh? Mesh { get; set; }
        /// <summary>
        /// A larger number is refused with an error, not cut down to 1000.
        /// </summary>
        [field: Authored(Most = 1000)] public int Limit { get; set; }

        public string Story { get; private set; } = "";

        /// <summary>
        /// Runs once the authored values are in place, which is why the story can count two
        /// rewards.
        /// </summary>
        public override void AfterLoading() => Story = $"loaded with {Rewards.Count} rewards";
    }

    private sealed class TestBasket : Asset
    {
        /// <summary>
        /// The attribute sits on the backing field, so the map is filled although the property has
        /// no setter.
        /// </summary>
        [field: Authored] public Dictionary<TestFruit, string> Labels { get; }
    }
}
