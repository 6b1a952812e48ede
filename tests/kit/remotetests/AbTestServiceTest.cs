using Modules.AbTest;
using Modules.CrossPromo;
using Modules.General;
using Server;

namespace Tests.Kit;

/// <summary>Values that a server changes, from one start of the game to the next.</summary>
public sealed class AbTestServiceTest : EngineTest
{
    private readonly LocalServer server = new();
    private readonly Recorder told = new();

    public AbTestServiceTest() => Network.Pretended = true;

    [Fact]
    public void What_the_server_says_holds_over_the_records_and_the_players_group_stays()
    {
        const string Manifest =
            """{"config":{"version":"1","data":{"price":100,"unknown":1}},"ab_test":{"percent":100,"data":{"b":{"distributionPercent":100,"COLOR":"blue"}}}}""";
        Assert.Equal((100, "blue"), Start(Manifest));
        Assert.Equal("ab_test_join af_param_test= af_param_group=b af_param_hc=0 af_error_description=", told.Events.Single());
        // The same file is not sent twice.
        string same = server.Manifest();
        Assert.Equal((100, "blue"), Start(same));
        // What holds for everybody changes; what the player was promised does not.
        Assert.Equal((200, "blue"), Start(same.Replace("100,\"unknown", "200,\"unknown").Replace("\"1\"", "\"2\"").Replace("blue", "red")));
        Assert.Equal("config_change version=2_default", told.Events[^1]);
        // Neither silence nor nonsense takes anything away.
        Assert.Equal((200, "blue"), Start("<html>"));
        server.Instead = static (context, _) =>
        {
            context.Response.StatusCode = 500;
            return Task.CompletedTask;
        };
        Assert.Equal((200, "blue"), Start(""));
        Network.Pretended = false;
        NativeHost.CatchUp();
        int asked = server.Requests.Count;
        Assert.Equal((200, "blue"), Start(""));
        Assert.Equal(asked, server.Requests.Count);
        (Network.Pretended, server.Instead) = (true, null);
        NativeHost.CatchUp();
        // His test is over, and he joins no other.
        Assert.Equal((300, "grey"), Start("""{"config":{"version":"3","data":{"price":300}},"ab_test":{"percent":100,"data":{"c":{"distributionPercent":100,"COLOR":"red"}}}}"""));
        Assert.Equal(["ab_test_exit", "config_change version=3_default"], told.Events.TakeLast(2));
        TakeErrors();
    }

    /// <summary>The record that the server spoils keeps its own values; the others take theirs.</summary>
    [Theory]
    [InlineData("""{"config":{"data":{"price":"much","count":7}}}""", 7)]
    [InlineData("""{"config":{"data":{"price":null,"count":7}}}""", 7)]
    [InlineData("""{"config":{"data":[]}}""", 1)]
    [InlineData("""{"ab_test":{"percent":100,"data":{"a":5}}}""", 1)]
    [InlineData("null", 1)]
    public void Wrong_values_never_end_the_start(string manifest, int count)
    {
        var other = new Other();
        Assert.Equal((50, "grey"), Start(manifest, other));
        Assert.Equal(count, other.Count);
    }

    /// <summary>Content writes the same class in another way than code does.</summary>
    [Fact]
    public void A_record_that_modules_need_is_listed_once()
    {
        var storage = RequiredAbDataStorage.Instance;
        storage.AddTestData(typeof(ModulesSamplingAbTestData));
        Assert.Equal([typeof(ModulesSamplingAbTestData)], storage.GetAllTestDataTypes());
        storage.RemoveTestData(typeof(ModulesSamplingAbTestData));
        Assert.Empty(storage.GetAllTestDataTypes());
    }

    [Fact]
    public void A_part_of_a_look_leaves_the_rest_of_it()
    {
        var look = new CrossPromoAbTestData();
        Start("""{"config":{"data":{"crossPromoInGameSettings":{"InGame":{"header":{"text":"MORE"}}}}}}""", look);
        var header = look.crossPromoInGameSettings[Placement.InGame].header;
        Assert.Equal(("MORE", TextAlignment.MiddleCenter), (header.text, header.alignment));
    }

    [Fact]
    public void A_form_for_tests_can_be_sent_as_it_is()
    {
        string form = Path.Combine(Directory.CreateDirectory(Folder).FullName, "form.json");
        AbTestService.DumpTestsData(form, [new CrossPromoAbTestData()]);
        var look = new CrossPromoAbTestData { xPromoInterstitialAppNameColor = Color.Black };
        Start("""{"config":{"data":FORM}}""".Replace("FORM", File.ReadAllText(form)), look);
        Assert.Equal(Color.White, look.xPromoInterstitialAppNameColor);
    }

    [Theory]
    [InlineData("100", "blue")]
    [InlineData("100.0", "blue")]
    [InlineData("\"100\"", "blue")]
    [InlineData("\"all\"", "grey")]
    [InlineData("null", "grey")]
    public void A_group_has_its_share_however_that_is_written(string share, string color) =>
        Assert.Equal((50, color), Start("""{"ab_test":{"percent":100,"data":{"b":{"distributionPercent":SHARE,"color":"blue"}}}}""".Replace("SHARE", share)));

    [Fact]
    public void Damaged_memory_of_an_earlier_start_counts_as_none()
    {
        Start("""{"config":{"data":{"price":100}}}""");
        foreach (string damage in (string[])["{", "[1,2]", "{\"ManifestVersion\":\"2.0\",\"ManifestData\":{\"AbTestData\":5}}"])
        {
            DataStateService.Forget();
            Preferences.Set("ab_service_data_storage", damage);
            Assert.Equal((100, "grey"), Start("""{"config":{"data":{"price":100}}}"""));
        }
    }

    protected override void CleanUp() => server.Dispose();

    /// <summary>One start of the game.</summary>
    private (int Price, string Color) Start(string manifest, params IAbTestData[] others)
    {
        server.Manifest = () => manifest;
        var prices = new Prices();
        var settings = new AbTestServiceSettings { Endpoint = server.Address + "/v2", ProjectName = "skarnel", EventLogger = told, TestData = [prices, .. others] };
        var service = new AbTestService();
        Finish(() =>
        {
            var done = new TaskCompletionSource();
            service.Initialize(settings, done.SetResult);
            return done.Task;
        });
        Assert.Same(prices, service.GetTestData<Prices>());
        return (prices.Price, prices.Color);
    }

    private sealed class Prices : IAbTestData
    {
        public int Price { get; set; } = 50;

        public string Color { get; set; } = "grey";
    }

    private sealed class Other : IAbTestData
    {
        public int Count { get; set; } = 1;
    }
}
