using System.Globalization;
using System.Net.Http.Headers;
using System.Text;

namespace Http;

public sealed partial class EngineHttpClient
{
    private const string JsonType = "application/json";
    private const int MostTextBytes = 10_000_000;
    private const int MostFileBytes = 100_000_000;

    public abstract class HttpRequest(EngineHttpClient httpClient, string url)
    {
        // An own copy: what is set here must not go with the client's next request.
        private readonly Dictionary<string, string> headers = new(httpClient.Headers);
        private OrderedDictionary<string, string>? parameters;

        public IHttpClient HttpClient => httpClient;

        public IDictionary<string, string> Headers => headers;

        public IDictionary<string, string> Parameters => parameters ??= [];

        public string Url => url;

        private protected async Task<(int Code, IReadOnlyDictionary<string, string> Headers)> Send(
            HttpMethod method,
            HttpContent? content,
            Stream body,
            int mostBytes,
            CancellationToken token
        )
        {
            using var message = new HttpRequestMessage(method, Uri.TryCreate(BuildUrl(), UriKind.Absolute, out var address) ? address : null) { Content = content };
            return await httpClient.SendWebRequestAsync(message, headers, body, mostBytes, token);
        }

        private protected async Task<(int Code, IReadOnlyDictionary<string, string> Headers, string? Body)> SendForText(
            HttpMethod method,
            HttpContent? content,
            CancellationToken token
        )
        {
            using var body = new MemoryStream();
            var (code, received) = await Send(method, content, body, MostTextBytes, token);
            body.Position = 0;
            using var reader = new StreamReader(body, EncodingOf(received));
            return (code, received, code == HttpResponseCode.NoAnswer ? null : reader.ReadToEnd());
        }

        private string BuildUrl()
        {
            if (parameters is not { Count: > 0 })
                return url;
            var text = new StringBuilder(url, url.Length * 2);
            char joint = '?';
            foreach (var (name, value) in parameters)
            {
                Append(text.Append(joint), name);
                Append(text.Append('='), value);
                joint = '&';
            }
            return text.ToString();
        }

        /// <summary>Escapes only what would end a value or cannot stand in an address: callers may have escaped the rest.</summary>
        private static void Append(StringBuilder text, string words)
        {
            foreach (var rune in words.EnumerateRunes())
                if (rune.Value is '&' or '#' or ' ' || !rune.IsAscii || Rune.IsControl(rune))
                    text.Append(Uri.EscapeDataString(rune.ToString()));
                else
                    text.Append((char)rune.Value);
        }
    }

    public sealed class HttpGetRequest(EngineHttpClient httpClient, string url) : HttpRequest(httpClient, url), IHttpGetRequest
    {
        public async Task<IHttpGetResponse> SendAsync(CancellationToken cancellationToken)
        {
            var (code, headers, body) = await SendForText(HttpMethod.Get, null, cancellationToken);
            return new HttpGetResponse(code, headers, body);
        }
    }

    public sealed class HttpPostRequest(EngineHttpClient httpClient, string url, string postData) : HttpRequest(httpClient, url), IHttpPostRequest
    {
        public string PostData { get; set; } = postData;

        public async Task<IHttpPostResponse> SendAsync(CancellationToken cancellationToken)
        {
            var content = new ByteArrayContent(Encoding.UTF8.GetBytes(PostData));
            content.Headers.ContentType = new MediaTypeHeaderValue(JsonType);
            var (code, headers, body) = await SendForText(HttpMethod.Post, content, cancellationToken);
            return new HttpPostResponse(code, headers, body);
        }
    }

    public sealed class HttpDownloadFileRequest(EngineHttpClient httpClient, string url, string outputPath)
        : HttpRequest(httpClient, url),
            IHttpDownloadFileRequest
    {
        public string OutputPath => outputPath;

        public async Task<IHttpDownloadFileResponse> SendAsync(CancellationToken cancellationToken)
        {
            int code = HttpResponseCode.NoAnswer;
            try
            {
                // Without a buffer: a disk that is full must not be noticed only when the file is closed.
                await using var file = File.Create(outputPath, bufferSize: 0);
                (code, var headers) = await Send(HttpMethod.Get, null, file, MostFileBytes, cancellationToken);
                return new HttpDownloadFileResponse(code, headers, outputPath);
            }
            finally
            {
                // There is no new content, or not the one that was asked for.
                if (code is < 0 or HttpResponseCode.NotModified or >= HttpResponseCode.BadRequest)
                    File.Delete(outputPath);
            }
        }
    }

    private static Encoding EncodingOf(IReadOnlyDictionary<string, string> headers)
    {
        try
        {
            string? name = MediaTypeHeaderValue.TryParse(headers.GetValueOrDefault("Content-Type"), out var type) ? type.CharSet : null;
            return Encoding.GetEncoding(name?.Trim('"') ?? "utf-8");
        }
        catch (ArgumentException)
        {
            return Encoding.UTF8;
        }
    }

    private sealed record HttpGetResponse(int ResponseCode, IReadOnlyDictionary<string, string> Headers, string? Body) : IHttpGetResponse
    {
        public string? ETag => this.GetHeader("ETag");
    }

    private sealed record HttpPostResponse(int ResponseCode, IReadOnlyDictionary<string, string> Headers, string? Body) : IHttpPostResponse
    {
        public string? ETag => this.GetHeader("ETag");
    }

    private sealed record HttpDownloadFileResponse(int ResponseCode, IReadOnlyDictionary<string, string> Headers, string OutputPath)
        : IHttpDownloadFileResponse
    {
        public string? ETag => this.GetHeader("ETag");
    }
}
