using System.Net;
using System.Net.Sockets;
using System.Text;
using Http;

namespace Tests.Kit.Platform;

/// <summary>A real server on this machine, which does not always keep its word.</summary>
public sealed class HttpTest : EngineTest
{
    private readonly TcpListener server = new(IPAddress.Loopback, 0);
    private readonly TcpListener stranger = new(IPAddress.Loopback, 0);
    private readonly List<string> requests = [];
    private readonly EngineHttpClient client;

    public HttpTest() => client = new EngineHttpClient(Start(server));

    /// <summary>An answer counts when its last byte is there.</summary>
    [Theory]
    [InlineData("/whole", 200)]
    [InlineData("/missing", 404)]
    [InlineData("/breaks-off", HttpResponseCode.NoAnswer)]
    [InlineData("/falls-silent", HttpResponseCode.NoAnswer)]
    public void Half_an_answer_is_none(string path, int code)
    {
        // Only who waits for nothing may be impatient: a busy computer answers late.
        if (path == "/falls-silent")
            client.LongestAnswer = TimeSpan.FromSeconds(0.5);
        string file = Path.Combine(Directory.CreateDirectory(Folder).FullName, "download");
        Finish(async () => Assert.Equal(code, (await client.DownloadFile(path, file).SendAsync()).ResponseCode));
        Assert.Equal(code == 200, File.Exists(file));
        Finish(async () =>
        {
            var answer = await client.Get(path).SendAsync();
            Assert.Equal((code, code > 0), (answer.ResponseCode, answer.Body == "hello"));
        });
        if (code == HttpResponseCode.NoAnswer)
            TakeErrors();
    }

    [Fact]
    public void Credentials_stay_at_home_and_no_value_adds_another()
    {
        client.SetBasicAuthorizationToken("c2VjcmV0");
        var request = client.Get("/whole");
        request.SetParameter("campaign", "a&admin=1#x");
        Finish(() => request.SendAsync());
        // By its number: "localhost" may be looked up for long, and leads first to an address at which another program may listen.
        Finish(() => client.Get(Start(stranger) + "/whole").SendAsync());
        Assert.StartsWith("GET /api/whole?campaign=a%26admin=1%23x HTTP", requests[0]);
        Assert.Equal([true, false], requests.Select(static text => text.Contains("c2VjcmV0")));
    }

    [Fact]
    public void What_is_said_of_a_body_goes_with_it()
    {
        var request = client.Post("/whole", "hallo");
        request.SetHeader("Content-Type", "text/plain").SetHeader("Content-Language", "de");
        Finish(() => request.SendAsync());
        Assert.Contains("Content-Type: text/plain\r\n", requests[0]);
        Assert.Contains("Content-Language: de\r\n", requests[0]);
    }

    protected override void CleanUp()
    {
        server.Stop();
        stranger.Stop();
    }

    private string Start(TcpListener listener)
    {
        listener.Start();
        _ = Task.Run(() => Serve(listener));
        return $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/api";
    }

    private async Task Serve(TcpListener listener)
    {
        while (true)
        {
            var visitor = await listener.AcceptTcpClientAsync();
            _ = Answer(visitor);
        }
    }

    private async Task Answer(TcpClient visitor)
    {
        var stream = visitor.GetStream();
        byte[] buffer = new byte[4096];
        string request = Encoding.ASCII.GetString(buffer, 0, await stream.ReadAsync(buffer));
        lock (requests)
            requests.Add(request);
        bool isWhole = !request.Contains("breaks-off") && !request.Contains("falls-silent");
        string status = request.Contains("missing") ? "404 Not Found" : "200 OK";
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {(isWhole ? 5 : 50)}\r\nConnection: close\r\n\r\nhello"));
        if (request.Contains("falls-silent"))
            await Task.Delay(5000);
        visitor.Dispose();
    }
}
