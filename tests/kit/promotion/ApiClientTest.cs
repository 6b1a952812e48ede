using Modules.CrossPromo;
using Modules.General;

namespace Tests.Kit.Promotion;

public sealed class ApiClientTest : EngineTest
{
    private readonly PromotionServer server = new();

    public ApiClientTest()
    {
        Network.Pretended = true;
        Services.CreateServiceSingleton<IAdvertisingIdentifier, AdvertisingIdentifierService>();
        server.Files["/promotions/v2/grouped"] = ("""{ "xPromo_Window": [{ "Arts": [{ "ContentType": "VIDEO" }] }] }""", "1");
    }

    [Fact]
    public void It_asks_until_the_server_answers_and_tells_of_each_change()
    {
        server.Failures = 2;
        var client = new ApiClient(server.Address, "game", "key");
        var heard = new List<string>();
        client.Connecting += _ => heard.Add("connecting");
        client.Connected += _ => throw new InvalidOperationException("A listener that fails.");
        client.Connected += _ => heard.Add("connected");
        client.AdSourcesConfigurationReceived += catalogue => heard.Add(string.Join(' ', catalogue.AffectedAdTypes));
        client.Disconnected += _ => heard.Add("disconnected");
        double begun = Time.UnscaledNow;
        Finish(async () =>
        {
            client.Connect();
            client.Connect();
            while (heard.Count < 3)
                await Task.Yield();
        });
        // After one second, and after two more.
        Assert.InRange(Time.UnscaledNow - begun, 3, 10);
        client.Disconnect();
        Assert.Equal(["connecting", "connected", "InGameVideo", "disconnected"], heard);
        Assert.Equal([500, 500, 200], server.Requests.Select(static one => one.Code));
        Assert.Matches(
            "^/promotions/v2/grouped\\?countryCode=US&width=1080&height=1920&uaCampaignName=&idfv=&idKey=advertising_id&idValue=[^&]+&DeviceId=[^&]+$",
            server.Requests.First().Address
        );
        Assert.All(server.Requests, static one => Assert.Equal("Basic Z2FtZTprZXk=", one.Credentials));
    }

    /// <summary>The request may end in the same moment.</summary>
    [Fact]
    public void Whoever_leaves_while_it_asks_hears_each_change_once()
    {
        var client = new SilentClient();
        var heard = new List<string>();
        client.Disconnecting += _ => heard.Add("disconnecting");
        client.Disconnected += _ => heard.Add("disconnected");
        InGame(() =>
        {
            client.Connect();
            client.Disconnect();
            return true;
        });
        Frames(2);
        Assert.Equal(["disconnecting", "disconnected"], heard);
    }

    /// <summary>Whoever reads along on the way would have it.</summary>
    [Theory]
    [InlineData("https://promotions.example", true)]
    [InlineData("http://127.0.0.1:8080", true)]
    [InlineData("http://promotions.example", false)]
    public void The_key_does_not_travel_in_clear(string endpoint, bool isSent) => Assert.Equal(isSent, new OpenClient(endpoint).SendsKey);

    protected override void CleanUp() => server.Dispose();

    private sealed class OpenClient(string endpoint) : BaseApiClient(endpoint, "game", "key")
    {
        public bool SendsKey => HttpClient.Headers.Count > 0;

        public override Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token) => Task.FromResult<IAdSourcesConfigurationContext?>(null);
    }

    private sealed class SilentClient() : BaseApiClient("", "", "")
    {
        public override Task<IAdSourcesConfigurationContext?> GetAdSourcesConfigurationAsync(CancellationToken token)
        {
            var answer = new TaskCompletionSource<IAdSourcesConfigurationContext?>();
            token.Register(() => answer.TrySetCanceled(token));
            return answer.Task;
        }
    }
}
