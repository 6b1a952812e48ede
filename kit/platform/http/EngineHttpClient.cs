using System.Net;
using System.Net.Http.Headers;
using Modules.General;

namespace Http;

/// <summary>
/// Speaks HTTP with one server. All clients share one pool of connections. A request that nobody answers is an answer, too:
/// its code is <see cref="HttpResponseCode.NoAnswer"/>.
/// </summary>
public sealed partial class EngineHttpClient(string endpoint) : IHttpClient
{
    private const string Authorization = "Authorization";

    private static readonly HttpClient connections = new(
        new SocketsHttpHandler
        {
            AutomaticDecompression = DecompressionMethods.All,
            ConnectTimeout = TimeSpan.FromSeconds(15),
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
            UseCookies = false,
        }
    );

    /// <summary>The server's address, without a slash at its end.</summary>
    public string Endpoint { get; } = endpoint.TrimEnd('/');

    /// <summary>Nobody reads along on the way: a key may go there.</summary>
    public bool IsPrivate => Uri.TryCreate(Endpoint, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.IsLoopback);

    public IDictionary<string, string> Headers { get; } = new Dictionary<string, string>();

    public IHttpGetRequest Get(string url) => new HttpGetRequest(this, GetCompleteUrl(url).Url);

    public IHttpPostRequest Post(string url, string postData) => new HttpPostRequest(this, GetCompleteUrl(url).Url, postData);

    public IHttpDownloadFileRequest DownloadFile(string url, string outputPath) => new HttpDownloadFileRequest(this, GetCompleteUrl(url).Url, outputPath);

    public (string Url, bool Completed) GetCompleteUrl(string url) => url[0] == '/' ? (Endpoint + url, true) : (url, false);

    /// <summary>A server that falls silent in the middle of its answer would hold the request, and all that wait behind it.</summary>
    public TimeSpan LongestSilence { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>Sends, and reads the answer to its end: one that breaks off was none.</summary>
    private async Task<(int Code, IReadOnlyDictionary<string, string> Headers)> SendWebRequestAsync(
        HttpRequestMessage message,
        IEnumerable<KeyValuePair<string, string>> headers,
        Stream body,
        int mostBytes,
        CancellationToken token
    )
    {
        if (headers.FirstOrDefault(static header => !CanBeSent(header.Value)).Key is { } unsendable)
        {
            // Not the value itself: it may be a secret.
            Log.Error($"Nothing was sent to {message.RequestUri}: the header '{unsendable}' has a line break or letters that no header can have. Escape its value.");
            return (HttpResponseCode.NoAnswer, GetResponseHeaders(null));
        }
        foreach (var (name, value) in headers)
            if (name != Authorization || value != this.GetHeader(name) || IsOwnServer(message.RequestUri))
                if (!message.Headers.TryAddWithoutValidation(name, value) && message.Content is { } content)
                {
                    content.Headers.Remove(name);
                    content.Headers.TryAddWithoutValidation(name, value);
                }
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        limit.CancelAfter(LongestSilence);
        try
        {
            using var answer = await connections.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            await Receive(answer.Content, body, mostBytes, limit);
            return ((int)answer.StatusCode, GetResponseHeaders(answer));
        }
        catch (Exception fault) when (IsNetworkFault(fault) && !token.IsCancellationRequested)
        {
            CustomDebug.Log($"{message.RequestUri}: {fault.Message}");
            Log.Error("Network exception");
            return (HttpResponseCode.NoAnswer, GetResponseHeaders(null));
        }
    }

    /// <summary>Each piece gives the next one time: a large file may take longer than any silence.</summary>
    private async Task Receive(HttpContent content, Stream body, int mostBytes, CancellationTokenSource limit)
    {
        // On the game's own thread every piece would wait for the next frame.
        var source = await content.ReadAsStreamAsync(limit.Token).ConfigureAwait(false);
        byte[] piece = new byte[65_536];
        int left = mostBytes;
        while (await source.ReadAsync(piece, limit.Token).ConfigureAwait(false) is > 0 and int size)
        {
            if ((left -= size) < 0)
                throw new InvalidDataException($"This answer has more than {mostBytes} bytes.");
            await body.WriteAsync(piece.AsMemory(0, size), limit.Token).ConfigureAwait(false);
            limit.CancelAfter(LongestSilence);
        }
    }

    private static bool CanBeSent(string value) => value.All(static letter => letter is '\t' or >= ' ' and <= '~');

    /// <summary>Credentials are nobody else's business.</summary>
    private bool IsOwnServer(Uri? address) =>
        Uri.TryCreate(Endpoint, UriKind.Absolute, out var own)
        && address is not null
        && Uri.Compare(own, address, UriComponents.SchemeAndServer, UriFormat.SafeUnescaped, StringComparison.OrdinalIgnoreCase) == 0;

    /// <summary>
    /// Time that runs out arrives as a cancellation; what is not packed as it says or never ends, as invalid data; an address that is none, as an operation that is
    /// invalid or not supported.
    /// </summary>
    private static bool IsNetworkFault(Exception fault) =>
        fault is HttpRequestException or HttpIOException or OperationCanceledException or InvalidDataException or InvalidOperationException or NotSupportedException
        || fault is IOException { InnerException: System.Net.Sockets.SocketException };

    private static Dictionary<string, string> GetResponseHeaders(HttpResponseMessage? answer)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var received in (HttpHeaders?[])[answer?.Headers, answer?.Content.Headers])
            foreach (var (name, values) in received?.NonValidated ?? default)
                headers[name] = values.ToString();
        if (headers.TryGetValue("ETag", out string? mark))
            headers["ETag"] = mark.Trim('"');
        return headers;
    }
}
