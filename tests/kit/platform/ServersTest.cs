using Http;
using Microsoft.AspNetCore.Http;
using Modules.General;
using Server;

namespace Tests.Kit.Platform;

/// <summary>What the game does with the answers of a real server, good and bad.</summary>
public sealed class ServersTest : EngineTest
{
    private readonly LocalServer server = new();
    private readonly EngineHttpClient client;

    public ServersTest() => client = new EngineHttpClient(server.Address + "//");

    /// <summary>Errors of the server are worth another try; all else is an answer.</summary>
    [Theory]
    [InlineData("503 503 503 200", 503, 3)]
    [InlineData("500 200", 200, 2)]
    [InlineData("400 404 302", 302, 3)]
    [InlineData("304", 304, 1)]
    public void A_server_in_trouble_is_asked_again(string codes, int expected, int times)
    {
        Answer(codes);
        Finish(async () => Assert.Equal(expected, (await client.Get("/any").AddIncrementalRepeater().SetBaseDelay(1).SendAsync()).ResponseCode));
        Assert.Equal(times, server.Requests.Count);
    }

    [Fact]
    public void Waits_grow_up_to_their_limit_and_a_cancellation_ends_them()
    {
        Answer("500 500 500 500 500");
        var pauses = new List<string>();
        Log.Written += line => pauses.Add(line.Text);
        Finish(() => client.Get("/any").AddIncrementalRepeater().SetBaseDelay(2).SetMaxDelay(5).SetMaxAttempts(5).SendAsync());
        Assert.Equal([2, 4, 5, 5], pauses.Select(static text => int.Parse(text.Split(' ')[^2])));
        Answer("500 500 500");
        using var soon = new CancellationTokenSource(200);
        Finish(() => Assert.ThrowsAnyAsync<OperationCanceledException>(() => client.Get("/any").AddUniformRepeater().SetDelay(60_000).MakeInfinity().SendAsync(soon.Token)));
    }

    [Fact]
    public void Files_come_one_after_another_and_only_new_ones_stay()
    {
        Directory.CreateDirectory(Folder);
        server.Instead = static async (context, _) =>
        {
            string path = context.Request.Path;
            await Task.Delay(20);
            context.Response.Headers.ETag = "\"second\"";
            context.Response.StatusCode = path == "/missing" ? 404 : context.Request.Headers.IfNoneMatch == "second" ? 304 : 200;
            if (context.Response.StatusCode == 200)
                await context.Response.WriteAsync(path);
        };
        var queue = new DownloadingQueue(client);
        DownloadFileRequest Want(string path, string? eTag = null) => new(path, Path.Combine(Folder, path[1..]), eTag, default);
        DownloadFileRequest[] wanted = [Want("/first"), Want("/known", "second"), Want("/missing"), Want("/last", "first")];
        Finish(async () =>
        {
            foreach (var one in wanted)
                queue.Enqueue(one);
            await Task.WhenAll(wanted.Select(static one => one.Task));
        });
        Assert.Equal(["GET /first", "GET /known", "GET /missing", "GET /missing", "GET /last"], server.Requests);
        Assert.Equal([(200, "second"), (304, "second"), (404, null), (200, "second")], wanted.Select(static one => (one.Task.Result.ResponseCode, one.Task.Result.ETag)));
        Assert.Equal(["first", "last"], Directory.GetFiles(Folder).Select(Path.GetFileName).Order());
        Assert.False(queue.InProgress);

        // Whoever ends the run ends all that waits.
        using var end = new CancellationTokenSource();
        queue.SetExecutionCancellationToken(end.Token);
        server.Instead = (_, _) => end.CancelAsync();
        DownloadFileRequest[] late = [Want("/a"), Want("/b")];
        Finish(async () =>
        {
            foreach (var one in late)
                queue.Enqueue(one);
            await Task.WhenAny(Task.WhenAll(late.Select(static one => one.Task)));
        });
        Assert.All(late, static one => Assert.True(one.Task.IsCanceled));
    }

    /// <summary>The player may turn his clock; the server's goes on.</summary>
    [Theory]
    [InlineData(null, -60, false)]
    [InlineData("\"2030-01-01T00:00:00.00Z\"", 0, true)]
    [InlineData("{\"time\":1}", 0, true)]
    [InlineData("", 0, true)]
    public void The_time_is_the_servers(string? body, int minutes, bool isTold)
    {
        ServerSettings.Instance.UseOne(server.Address);
        server.Ahead = TimeSpan.FromHours(-1);
        if (body is not null)
            server.Instead = (context, _) => context.Response.WriteAsync(body);
        var service = new CheckServerTimeService();
        Finish(service.CheckServerTime);
        Assert.Equal(minutes, Math.Round((service.RealUtcTime - DateTime.UtcNow).TotalMinutes));
        Assert.Equal(isTold, TakeErrors() is ["Check time: Data cannot be handled"]);
        Assert.StartsWith("GET /v1/info/time?build=game", server.Requests.Single());

        // Without an answer the last known time still holds a clock that was turned back.
        CustomPrefs.SetDateTime("last_real_utc_time", DateTime.UtcNow.AddDays(2));
        Assert.Equal(2, Math.Round((new CheckServerTimeService().CheckedDate - DateTime.UtcNow).TotalDays));
    }

    [Theory]
    [InlineData("gzip")]
    [InlineData("deflate")]
    [InlineData("br")]
    public void What_is_not_packed_as_it_says_is_no_answer(string packing)
    {
        server.Instead = (context, _) =>
        {
            context.Response.Headers.ContentEncoding = packing;
            return context.Response.WriteAsync("as it is, as it is");
        };
        Finish(async () => Assert.Equal(HttpResponseCode.NoAnswer, (await client.Get("/any").SendAsync()).ResponseCode));
        Assert.Single(TakeErrors());
    }

    protected override void CleanUp() => server.Dispose();

    private void Answer(string codes)
    {
        var left = new Queue<int>(codes.Split(' ').Select(int.Parse));
        server.Instead = (context, _) =>
        {
            context.Response.StatusCode = left.Dequeue();
            return Task.CompletedTask;
        };
    }
}
