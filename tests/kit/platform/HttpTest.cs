using System.IO.Compression;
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
            client.LongestSilence = TimeSpan.FromSeconds(0.5);
        string file = Path.Combine(Directory.CreateDirectory(Folder).FullName, "download");
        Finish(async () => Assert.Equal(code, (await client.DownloadFile(path, file).SendAsync()).ResponseCode));
        Assert.Equal(code == 200, File.Exists(file));
        Finish(async () =>
        {
            var answer = await client.Get(path).SendAsync();
            Assert.Equal((code, code > 0), (answer.ResponseCode, answer.Body == "hello"));
            Assert.Equal(code > 0 ? "text/plain" : null, answer.GetHeader("content-type"));
        });
        if (code == HttpResponseCode.NoAnswer)
            TakeErrors();
    }

    /// <summary>A server that is slow or far away sends little at a time, and one that never ends must not fill the memory.</summary>
    [Theory]
    [InlineData("/trickles", 200)]
    [InlineData("/endless", HttpResponseCode.NoAnswer)]
    [InlineData("/packed", HttpResponseCode.NoAnswer)]
    public void An_answer_may_take_long_but_not_grow_for_ever(string path, int code)
    {
        client.LongestSilence = TimeSpan.FromSeconds(1.3);
        Finish(async () => Assert.Equal(code, (await client.Get(path).SendAsync()).ResponseCode));
        if (code == HttpResponseCode.NoAnswer)
            TakeErrors();
    }

    [Theory]
    [InlineData("a\r\nX-Admin: 1")]
    [InlineData("Käthe")]
    public void A_header_that_cannot_be_sent_is_named(string value)
    {
        var request = client.Get("/whole");
        request.SetHeader("X-Player", value);
        Finish(async () => Assert.Equal(HttpResponseCode.NoAnswer, (await request.SendAsync()).ResponseCode));
        Assert.Contains("'X-Player'", Assert.Single(TakeErrors()));
        Assert.Empty(requests);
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
        using (visitor)
        {
            if (request.Contains("trickles") || request.Contains("endless") || request.Contains("packed"))
            {
                await AnswerAtLength(stream, request);
                return;
            }
            string answer = $"HTTP/1.1 {status}\r\nContent-Type: text/plain\r\nContent-Length: {(isWhole ? 5 : 50)}\r\nConnection: close\r\n\r\nhello";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(answer));
            if (request.Contains("falls-silent"))
                await Task.Delay(5000);
        }
    }

    private static async Task AnswerAtLength(Stream stream, string request)
    {
        bool isPacked = request.Contains("packed");
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\n{(isPacked ? "Content-Encoding: gzip\r\n" : "")}Connection: close\r\n\r\n"));
        if (request.Contains("trickles"))
            for (int i = 0; i < 10; i++)
            {
                await Task.Delay(150);
                await stream.WriteAsync(new byte[1]);
            }
        else
            // Far less than this comes over the line where it is packed.
            await using (var body = isPacked ? new GZipStream(stream, CompressionLevel.Fastest) : stream)
                for (int i = 0; i < 20; i++)
                    await body.WriteAsync(new byte[1_000_000]);
    }
}
