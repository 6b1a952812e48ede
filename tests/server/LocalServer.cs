using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// All servers of the game in one, on this machine alone: the file of the remote tests below "/v2", the time, and below "/api" the privacy server.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private readonly WebApplication web;
    private readonly ConcurrentDictionary<string, Player> players = new();

    /// <param name="port">0 is any that is free.</param>
    public LocalServer(int port = 0)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, OwnersLifetime>();
        web = builder.Build();
        web.Urls.Add($"http://127.0.0.1:{port}");
        web.Use(Pass);
        web.MapGet("/v1/info/time", () => Results.Json((DateTime.UtcNow + Ahead).ToString("yyyy-MM-ddTHH:mm:ss.fffZ")));
        web.MapGet("/v2/{store}/{file}", SendManifest);
        web.MapGet("/v2/test/{store}/{file}", SendManifest);
        MapPlayers(web.MapGroup("/api/user"));
        // Whoever starts it may be the game's own thread.
        Task.Run(() => web.StartAsync()).Wait();
    }

    /// <summary>One line for each request, as it came.</summary>
    public event Action<string>? Asked;

    public string Address => web.Urls.First();

    /// <summary>Every request in turn.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    /// <summary>The file of the remote tests. It is read for each request.</summary>
    public Func<string> Manifest { get; set; } = static () => "{}";

    /// <summary>How far this clock is ahead of the computer's own.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>Stands in for all answers where it is set: for servers that do not keep their word.</summary>
    public Func<HttpContext, Func<Task>, Task>? Instead { get; set; }

    /// <summary>What the server knows of players, by the names that it gave them.</summary>
    public IReadOnlyDictionary<string, Player> Players => players;

    /// <summary>Who was asked about last; also one whom an earlier server has named.</summary>
    public string? LastPlayer { get; private set; }

    /// <summary>From the next question on this player's data counts as deleted.</summary>
    public void Delete(string id) => players[id] = Find(id) with { Status = "DELETED" };

    /// <summary>Somebody has changed the player's answer elsewhere.</summary>
    public void SetTargeting(string id, bool isAllowed) => players[id] = Find(id) with { Targeting = isAllowed };

    public void Dispose() => Task.Run(() => web.DisposeAsync().AsTask()).Wait();

    private Player Find(string id) => players.GetValueOrDefault(id) ?? new Player("", "", Targeting: true, "ACTIVE");

    private async Task Pass(HttpContext context, Func<Task> answer)
    {
        string line = $"{context.Request.Method} {context.Request.Path}{context.Request.QueryString}";
        Requests.Enqueue(line);
        Asked?.Invoke(line);
        await (Instead is { } other ? other(context, answer) : answer());
    }

    private IResult SendManifest(HttpContext context, string file)
    {
        string text = Manifest();
        string edition = $"\"{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..12]}\"";
        context.Response.Headers.ETag = edition;
        return context.Request.Headers.IfNoneMatch == edition ? Results.StatusCode(StatusCodes.Status304NotModified) : Results.Text(text, "application/json");
    }

    private void MapPlayers(RouteGroupBuilder user)
    {
        user.AddEndpointFilter(
            static async (call, next) =>
                call.HttpContext.Request.Headers.Authorization.ToString().StartsWith("Basic ", StringComparison.Ordinal) ? await next(call) : Results.Unauthorized()
        );
        user.MapPost(
            "",
            (Agreement agreement) =>
            {
                string id = $"player {players.Count + 1}";
                players[LastPlayer = id] = new Player(agreement.DeviceId, agreement.Idfa, agreement.Targeting, "ACTIVE");
                return Results.Json(new { appId = agreement.AppId, id, status = "ACTIVE", targeting = agreement.Targeting });
            }
        );
        user.MapPost(
            "/idfa",
            (NewIds ids) =>
            {
                if (!players.TryGetValue(ids.UserId, out var player))
                    return Results.NotFound();
                players[ids.UserId] = player with { AdvertisingId = ids.Idfa, DeviceId = ids.DeviceId };
                return Results.Ok();
            }
        );
        user.MapGet("/token/{id}", (string id) => players.ContainsKey(id) ? Results.Text(Convert.ToHexStringLower(Encoding.UTF8.GetBytes(id))) : Results.NotFound());
        user.MapGet("/{id}", (string id) => players.TryGetValue(LastPlayer = id, out var player) ? Results.Json(new { targeting = player.Targeting, userStatus = player.Status }) : Results.NotFound());
    }

    public sealed record Player(string DeviceId, string AdvertisingId, bool Targeting, string Status);

    private sealed record Agreement(string AppId, string Idfa, string Idfv, string OsType, bool Targeting, string DeviceId);

    private sealed record NewIds(string AppId, string Idfa, string UserId, string DeviceId);

    /// <summary>It ends with its owner. The usual one takes Ctrl+C for itself, and the program would run on.</summary>
    private sealed class OwnersLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
