namespace Http;

/// <summary>Makes requests to one server.</summary>
public interface IHttpClient
{
    /// <summary>They go with every request that is made from now on.</summary>
    IDictionary<string, string> Headers { get; }

    /// <param name="url">What begins with "/" stands below the server's address.</param>
    IHttpGetRequest Get(string url);

    /// <inheritdoc cref="Get"/>
    IHttpPostRequest Post(string url, string postData);

    /// <inheritdoc cref="Get"/>
    IHttpDownloadFileRequest DownloadFile(string url, string outputPath);
}

public static class HttpClientExtensions
{
    public static string? GetHeader(this IHttpClient client, string key) => client.Headers.TryGetValue(key, out string? value) ? value : null;

    public static void SetHeader(this IHttpClient client, string key, string value) => client.Headers[key] = value;

    /// <param name="token">Name and key, already in Base64.</param>
    public static void SetBasicAuthorizationToken(this IHttpClient client, string token) => client.SetHeader("Authorization", "Basic " + token);
}
