using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Server;

namespace Tests.Kit.Promotion;

/// <summary>A server of promotions on this machine: a catalogue, and files with editions.</summary>
internal sealed class PromotionServer : IDisposable
{
    private readonly LocalServer server = new();

    public PromotionServer() => server.Instead = Answer;

    public string Address => server.Address;

    /// <summary>What lies where, and its edition.</summary>
    public ConcurrentDictionary<string, (string Body, string Edition)> Files { get; } = [];

    /// <summary>So many requests fail first.</summary>
    public int Failures { get; set; }

    /// <summary>Path and query of each, the code that answered it, and who asked.</summary>
    public ConcurrentQueue<(string Address, int Code, string Credentials)> Requests { get; } = [];

    public void Dispose() => server.Dispose();

    private async Task Answer(HttpContext context, Func<Task> usual)
    {
        var (request, response) = (context.Request, context.Response);
        bool isKnown = Files.TryGetValue(request.Path, out var file);
        response.StatusCode =
            Failures-- > 0 ? 500
            : !isKnown ? 404
            : request.Headers.IfNoneMatch == file.Edition ? 304
            : 200;
        if (isKnown)
            response.Headers.ETag = file.Edition;
        Requests.Enqueue(($"{request.Path}{request.QueryString}", response.StatusCode, request.Headers.Authorization.ToString()));
        if (response.StatusCode == 200)
            await response.WriteAsync(file.Body);
    }
}
