using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests.Kit.Promotion;

/// <summary>A server of promotions on this machine: a catalogue, and files with editions.</summary>
internal sealed class PromotionServer : IDisposable
{
    private readonly HttpListener listener = new();

    public PromotionServer()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>What lies where, and its edition.</summary>
    public ConcurrentDictionary<string, (string Body, string Edition)> Files { get; } = [];

    /// <summary>So many requests fail first.</summary>
    public int Failures { get; set; }

    /// <summary>Path and query of each, the code that answered it, and who asked.</summary>
    public ConcurrentQueue<(string Address, int Code, string? Credentials)> Requests { get; } = [];

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext visitor;
            try
            {
                visitor = await listener.GetContextAsync();
            }
            catch (Exception fault) when (fault is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            var (request, response) = (visitor.Request, visitor.Response);
            bool isKnown = Files.TryGetValue(request.Url!.AbsolutePath, out var file);
            response.StatusCode =
                Failures-- > 0 ? 500
                : !isKnown ? 404
                : request.Headers["If-None-Match"] == file.Edition ? 304
                : 200;
            if (isKnown)
                response.Headers["ETag"] = file.Edition;
            Requests.Enqueue((request.RawUrl!, response.StatusCode, request.Headers["Authorization"]));
            response.Close(response.StatusCode == 200 ? Encoding.UTF8.GetBytes(file.Body) : [], willBlock: true);
        }
    }
}
