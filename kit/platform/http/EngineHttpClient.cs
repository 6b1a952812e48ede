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

    public IDictionary<string, string> Headers { get; } = new Dictionary<string, string>();

    public IHttpGetRequest Get(string url) => new HttpGetRequest(this, GetCompleteUrl(url).Url);

    public IHttpPostRequest Post(string url, string postData) => new HttpPostRequest(this, GetCompleteUrl(url).Url, postData);

    public IHttpDownloadFileRequest DownloadFile(string url, string outputPath) => new HttpDownloadFileRequest(this, GetCompleteUrl(url).Url, outputPath);

    public (string Url, bool Completed) GetCompleteUrl(string url) => url[0] == '/' ? (Endpoint + url, true) : (url, false);

    /// <summary>A server that falls silent in the middle of its answer would hold the request, and all that wait behind it.</summary>
    public TimeSpan LongestAnswer { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>Sends, and reads the answer to its end: one that breaks off was none.</summary>
    private async Task<(int Code, IReadOnlyDictionary<string, string> Headers)> SendWebRequestAsync(
        HttpRequestMessage message,
        IEnumerable<KeyValuePair<string, string>> headers,
        Func<HttpContent, CancellationToken, Task> read,
        CancellationToken token
    )
    {
        foreach (var (name, value) in headers)
            if (name != Authorization || value != this.GetHeader(name) || IsOwnServer(message.RequestUri))
                if (!message.Headers.TryAddWithoutValidation(name, value) && message.Content is { } body)
                {
                    body.Headers.Remove(name);
                    body.Headers.TryAddWithoutValidation(name, value);
                }
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        limit.CancelAfter(LongestAnswer);
        try
        {
            using var answer = await connections.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            await read(answer.Content, limit.Token);
            return ((int)answer.StatusCode, GetResponseHeaders(answer.Headers));
        }
        catch (Exception fault) when (IsNetworkFault(fault) && !token.IsCancellationRequested)
        {
            Log.Error("Network exception");
            return (HttpResponseCode.NoAnswer, GetResponseHeaders(null));
        }
    }

    /// <summary>Credentials are nobody else's business.</summary>
    private bool IsOwnServer(Uri? address) =>
        Uri.TryCreate(Endpoint, UriKind.Absolute, out var own)
        && address is not null
        && Uri.Compare(own, address, UriComponents.SchemeAndServer, UriFormat.SafeUnescaped, StringComparison.OrdinalIgnoreCase) == 0;

    /// <summary>Time that runs out arrives as a cancellation; what is not packed as it says, as invalid data; an address that is none, as one of the last two.</summary>
    private static bool IsNetworkFault(Exception fault) =>
        fault is HttpRequestException or HttpIOException or OperationCanceledException or InvalidDataException or InvalidOperationException or NotSupportedException
        || fault is IOException { InnerException: System.Net.Sockets.SocketException };

    private static Dictionary<string, string> GetResponseHeaders(HttpResponseHeaders? received)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in received?.NonValidated ?? default)
            headers[name] = values.ToString();
        if (headers.TryGetValue("ETag", out string? mark))
            headers["ETag"] = mark.Trim('"');
        return headers;
    }
}
